#include "FeedbackTextInput.h"

#include "Texts.h"

using namespace Qt::StringLiterals;

FeedbackTextInput::FeedbackTextInput(QQuickItem *parent) : TextField(parent)
{
    setEditable(false);
}

QString FeedbackTextInput::accessibleRemark() const
{
    return Texts::instance().lookUp(u"Access.Right"_s);
}

#include "moc_FeedbackTextInput.cpp"
