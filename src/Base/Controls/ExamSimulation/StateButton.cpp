/*
 * Reads how a question stands afresh from the run whenever a property is asked for, and keeps no
 * copy of it. What concerns the question goes through variant(), so a missing run or question
 * reads as not marked, not answered and not current. The properties share one signal, so bindings
 * pick up a new state after update() and not before.
 */
#include "StateButton.h"

#include "GetText.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"

using namespace Qt::StringLiterals;

IQuestionVariant *StateButton::variant() const
{
    // value() yields an empty pointer for an index outside the list, the default of -1 included.
    const auto question = questions() ? questions()->questionList().value(index()) : nullptr;
    return question ? question->currentVariant() : nullptr;
}

bool StateButton::isMarked() const
{
    return variant() && (variant()->marked() || (isReview() && variant()->difficult()));
}

bool StateButton::isCurrent() const
{
    return variant() && questions()->currentIndex() == index();
}

bool StateButton::isAnswered() const
{
    return variant() && variant()->answered();
}

bool StateButton::isCorrect() const
{
    return isAnswered() && variant()->correct();
}

bool StateButton::hasVideo() const
{
    return variant() && !qIsNaN(variant()->videoId());
}

bool StateButton::isReview() const
{
    return questions() && !qIsNaN(questions()->reviewMode());
}

bool StateButton::isExamRunning() const
{
    return questions() && questions()->isExamSimulationMode() && !isReview();
}

bool StateButton::isPresentation() const
{
    return questions() && questions()->isPresentationSystemMode();
}

void StateButton::update()
{
    emit updated();
    updateAccessible();
}

/// What sighted students read off the colours
QString StateButton::accessibleRemark() const
{
    QStringList remarks;
    // While an exam runs outside a presentation, right and wrong answers get the same remark, so
    // that it does not give the result away.
    if (isAnswered())
        remarks += getText(isExamRunning() && !isPresentation() ? u"Result.QuestionCount"_s
                           : isCorrect()                        ? u"Access.Right"_s
                                                                : u"Access.Wrong"_s);
    if (isMarked())
        remarks += getText(u"Access.Marked"_s);
    return remarks.join(u", "_s);
}

#include "moc_StateButton.cpp"
