#include "QuestionTextInput.h"

#include "GetText.h"

using namespace Qt::StringLiterals;

QuestionTextInput::QuestionTextInput(QQuickItem *parent) : TextField(parent)
{
    setDeviceKeyboard(false);
    setInputMethodHints(Qt::ImhFormattedNumbersOnly);
}

QString QuestionTextInput::accessibleRemark() const
{
    if (!showFeedback())
        return {};
    return getText(answeredCorrect() ? u"Access.Right"_s : u"Access.Wrong"_s);
}

#include "moc_QuestionTextInput.cpp"
