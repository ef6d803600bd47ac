#include "PerceptionStateButton.h"

#include "Texts.h"

using namespace Qt::StringLiterals;

QString PerceptionStateButton::accessibleRemark() const
{
    return result().isEmpty()
               ? QString()
               : Texts::instance().lookUp(result() == "correct"_L1 ? u"Access.Right"_s : u"Access.Wrong"_s);
}

#include "moc_PerceptionStateButton.cpp"
