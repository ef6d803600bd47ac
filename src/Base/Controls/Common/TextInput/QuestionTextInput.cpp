/*
 * Sets up a number field without the device's keyboard, and words its verdict for screen readers.
 */
#include "QuestionTextInput.h"

#include "GetText.h"

using namespace Qt::StringLiterals;

QuestionTextInput::QuestionTextInput(QQuickItem *parent) : TextField(parent)
{
    setDeviceKeyboard(false);
    setInputMethodHints(Qt::ImhFormattedNumbersOnly);
    // Tab leads to the verdict on a locked number, too.
    connect(this, &QuestionTextInput::enabledChanged, this, [this] { setActiveFocusOnTab(true); });
}

QString QuestionTextInput::accessibleRemark() const
{
    // Until the answer is judged the remark stays empty, so that answeredCorrect gives nothing
    // away.
    if (!showFeedback())
        return {};
    return getText(answeredCorrect() ? u"Access.Right"_s : u"Access.Wrong"_s);
}

#include "moc_QuestionTextInput.cpp"
