/*
 * Adds the behaviour of a choice answer to a touch button: a tap flips the selection until
 * feedback is shown, and the verdict is derived from selection and correctness. Hover events track
 * whether the pointer is on the text, which changes the state the skin is given. The accessible
 * role, remark and properties follow the same fields.
 */
#include "MultipleChoiceAnswer.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "GetText.h"
#include "ReadAloud.h"

#include <QFont>

using namespace Qt::StringLiterals;

namespace {
constexpr int PresentedTextSize = 20;
}

MultipleChoiceAnswer::MultipleChoiceAnswer(QQuickItem *parent) : TouchButton(parent)
{
    // answeredCorrect is computed from these two properties, so a change of either has to be
    // announced as a change of it.
    connect(this, &MultipleChoiceAnswer::selectedChanged, this,
            &MultipleChoiceAnswer::answeredCorrectChanged);
    connect(this, &MultipleChoiceAnswer::correctAnswerChanged, this,
            &MultipleChoiceAnswer::answeredCorrectChanged);
    // A new skin brings a new label, which needs the size again.
    connect(this, &MultipleChoiceAnswer::skinChanged, this, &MultipleChoiceAnswer::enlargePresentedText);
    // A locked answer can still be read aloud, and Tab leads to its verdict.
    const auto keepInReach = [this] {
        setActiveFocusOnTab(true);
        if (skin())
            skin()->setEnabled(true);
    };
    connect(this, &MultipleChoiceAnswer::skinChanged, this, keepInReach);
    connect(this, &MultipleChoiceAnswer::enabledChanged, this, keepInReach);
}

void MultipleChoiceAnswer::onMouseClick()
{
    if (!showFeedback())
        setSelected(!selected());
}

QString MultipleChoiceAnswer::currentSkinState() const
{
    QString state = TouchButton::currentSkinState();
    if (m_overText) {
        // Only the beginning is exchanged, so whatever follows it, such as a mark of selection,
        // stays in the state.
        for (const auto look : {"over"_L1, "down"_L1}) {
            if (state.startsWith(look))
                state.replace(0, look.size(), u"up"_s);
        }
    }
    return state;
}

QAccessible::Role MultipleChoiceAnswer::accessibleRole() const
{
    return singleChoice() ? QAccessible::RadioButton : QAccessible::CheckBox;
}

QString MultipleChoiceAnswer::accessibleRemark() const
{
    // As the skin marks them: those that are right, and what the student should not have chosen.
    if (!showFeedback() || !(correctAnswer() || selected()))
        return {};
    // A right answer is remarked on even if it was not chosen; a wrong one that was left alone
    // gets no remark.
    return getText(correctAnswer() ? u"Access.Right"_s : u"Access.Wrong"_s);
}

void MultipleChoiceAnswer::describe(QObject &accessible) const
{
    TouchButton::describe(accessible);
    accessible.setProperty("checkable", true);
}

void MultipleChoiceAnswer::hoverMoveEvent(QHoverEvent *event)
{
    TouchButton::hoverMoveEvent(event);
    // A skin may have either text part, so both are asked. isOn takes a missing one as not hit.
    setOverText(isHovered() &&
                (isOn(labelDisplay, event->position()) || isOn(richDisplay, event->position())));
}

void MultipleChoiceAnswer::hoverLeaveEvent(QHoverEvent *event)
{
    TouchButton::hoverLeaveEvent(event);
    setOverText(false);
}

bool MultipleChoiceAnswer::isOn(const QQuickItem *text, const QPointF &place) const
{
    // The place is in the button's coordinates and has to be brought into those of the text.
    return text && ReadAloud::isOnText(*text, mapToItem(text, place));
}

void MultipleChoiceAnswer::setOverText(bool overText)
{
    // Called on every hover move, so the skin state is invalidated only on a real change.
    if (m_overText == overText)
        return;
    m_overText = overText;
    invalidateSkinState();
}

void MultipleChoiceAnswer::enlargePresentedText()
{
    if (!labelDisplay || !config().isPresentation())
        return;
    // Takes the present font and changes only its size, so family and weight remain. Going through
    // the property needs no knowledge of the label's type.
    auto font = labelDisplay->property("font").value<QFont>();
    font.setPixelSize(PresentedTextSize);
    labelDisplay->setProperty("font", font);
}

#include "moc_MultipleChoiceAnswer.cpp"
