/*
 * A read-only field whose remark for screen readers says "right", since it holds the expected
 * number.
 */
#include "FeedbackTextInput.h"

#include "GetText.h"

using namespace Qt::StringLiterals;

FeedbackTextInput::FeedbackTextInput(QQuickItem *parent) : TextField(parent)
{
    setEditable(false);
}

QString FeedbackTextInput::accessibleRemark() const
{
    return getText(u"Access.Right"_s);
}

#include "moc_FeedbackTextInput.cpp"
