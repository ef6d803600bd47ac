/*
 * Lets students rate their own open answers while they look through an exam. showRating runs on
 * entering and at each change of question, and sets which buttons are shown, enabled and selected.
 * A click comes back through selectButton, which marks the button, stores the points in the answer
 * and has the exam save its status.
 */
#include "SelfAssessmentControl.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IQuestion.h"
#include "IScreenServices.h"
#include "OpenQuestionVariant.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

namespace {

ExamSimulationContainer &exam()
{
    return SessionData::examSimulation();
}

} // namespace

IQuestionContainer *SelfAssessmentControl::questions() const
{
    return &exam();
}

void SelfAssessmentControl::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnInfo, [] {
        screen().showMessage({.message = getText(u"Info.Open"_s), .icon = MessageRequest::Icon::Information});
    });
    // The place in the array is the number of points: btnPoints3 gets 3 points and the label "3".
    // The order in the header must therefore stay as it is.
    for (size_t points = 0; points < btnPoints.size(); ++points) {
        if (part != btnPoints[points])
            continue;
        btnPoints[points]->setPoints(int(points));
        btnPoints[points]->setLabel(QString::number(points));
        btnPoints[points]->setSelfAssessmentControl(this);
    }
}

void SelfAssessmentControl::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&exam(), &IQuestionContainer::questionChanged, this, &SelfAssessmentControl::showRating);
    // The signal comes only with the next change, so the question already in sight is shown here.
    showRating();
}

OpenQuestionVariant *SelfAssessmentControl::answer() const
{
    const auto question = exam().currentQuestion();
    const bool isOpen = question && question->type() == Enum::QUESTIONTYPE_Open;
    // The review mode is NaN while the exam runs. The cast relies on the type check above, so a
    // variant is taken only from an open question.
    return isOpen && !qIsNaN(exam().reviewMode())
               ? static_cast<OpenQuestionVariant *>(question->currentVariant())
               : nullptr;
}

bool SelfAssessmentControl::canRate() const
{
    return answer() && answer()->answered();
}

void SelfAssessmentControl::showRating()
{
    OpenQuestionVariant *variant = answer();
    if (!variant)
        return;
    // Asked for a rating that is missing, the answer would be given 0 points.
    const double rating = variant->hasStudentRating() ? variant->studentRating() : qQNaN();
    // The question's wrongValue serves as the highest rating. With 3, the buttons 0 to 3 are shown
    // and 4 and 5 hidden; 0 is shown whatever the value.
    const double reachable = exam().currentQuestion()->wrongValue();
    const SelfAssessmentButton *given = nullptr;
    for (SelfAssessmentButton *button : btnPoints) {
        if (!button)
            continue;
        button->setShown(button->points() == 0 || button->points() <= reachable);
        button->setEnabled(canRate());
        // NaN equals nothing, so without a rating no button matches, and mark(nullptr) clears them
        // all.
        if (button->points() == rating)
            given = button;
    }
    mark(given);
}

void SelfAssessmentControl::mark(const SelfAssessmentButton *chosen)
{
    for (SelfAssessmentButton *button : btnPoints) {
        if (button)
            button->setSelected(button == chosen);
    }
}

void SelfAssessmentControl::selectButton(SelfAssessmentButton *button)
{
    // Null passes without the check, since taking the choice away stores nothing. For a button,
    // canRate also ensures that answer() below is not null.
    if (button && !canRate())
        return;
    mark(button);
    if (!button)
        return;
    answer()->saveStudentRating(button->points());
    // The app may end while the student stays with the question.
    exam().updateStatusContainer({.interim = true});
}

#include "moc_SelfAssessmentControl.cpp"
