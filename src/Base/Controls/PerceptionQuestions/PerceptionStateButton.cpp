/*
 * Turns the result of the button into a spoken remark; any result that is neither empty nor
 * "correct" reads as wrong.
 */
#include "PerceptionStateButton.h"

#include "GetText.h"

using namespace Qt::StringLiterals;

QString PerceptionStateButton::accessibleRemark() const
{
    return result().isEmpty() ? QString()
                              : getText(result() == "correct"_L1 ? u"Access.Right"_s : u"Access.Wrong"_s);
}

#include "moc_PerceptionStateButton.cpp"
