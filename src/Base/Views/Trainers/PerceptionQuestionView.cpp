/*
 * Leads the student through a perception question and its possible follow-up. The picture overlay
 * reports that it is ready or has failed, startLook() shows it for a set time or asks at once, and
 * endLook() turns to the question. btnContinue drives the steps through goOn(): save the answer,
 * go to the follow-up, leave the screen. updateDisplay() derives tabs, labels and ticks from the
 * questions, and m_seenQuestion keeps a repeated report from starting the same look again.
 */
#include "PerceptionQuestionView.h"

#include "Accessors.h"
#include "BackButton.h"
#include "ElapsedClock.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Texts.h"
#include "Theme.h"
#include "WriteLabel.h"

#include <QGuiApplication>
#include <QStyleHints>

using namespace Qt::StringLiterals;

ISimpleQuestionContainer *PerceptionQuestionView::questions()
{
    return &SessionData::perceptionQuestions();
}

std::shared_ptr<PerceptionQuestion> PerceptionQuestionView::currentQuestion() const
{
    return std::dynamic_pointer_cast<PerceptionQuestion>(questions()->currentQuestion());
}

void PerceptionQuestionView::componentComplete()
{
    SkinnedComponent::componentComplete();
    // Stays the main question for the life of the view, while the container's current one may move
    // on to the follow-up.
    m_mainQuestion = currentQuestion();
    if (m_mainQuestion) {
        m_mainQuestion->startVisit();
        if (const auto next = m_mainQuestion->subQuestion())
            next->startVisit();
    }
    // Set last: updateDisplay() does nothing until the main question is known and the visits have
    // begun.
    m_isComplete = true;
}

void PerceptionQuestionView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnContinue, [this] { goOn(); });
    onClick(part, btnMainQuestion, [this] { questions()->setCurrentQuestion(m_mainQuestion); });
    onClick(part, btnSubQuestion, [this] {
        if (const auto next = m_mainQuestion->subQuestion())
            questions()->setCurrentQuestion(next);
    });
    onClick(part, btnFeedbackInfo, [this] {
        if (const auto question = currentQuestion())
            showMessage(
                getText(question->correct() ? u"Info.Perception.Correct"_s : u"Info.Perception.Wrong"_s));
    });
    onClick(part, btnStatusInfo, [] { showMessage(getText(u"Info.PerceptionQuestionStatus"_s)); });
    if (part == variationOverlay) {
        connect(variationOverlay, &VariationBar::complete, this, [this] { startLook(true); });
        connect(variationOverlay, &VariationBar::failed, this, [this] { startLook(false); });
    }
}

void PerceptionQuestionView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &PerceptionQuestionView::updateDisplay);
    subscribe(questions(), &ISimpleQuestionContainer::questionChanged, this,
              &PerceptionQuestionView::updateDisplay);
    subscribe(questions(), &ISimpleQuestionContainer::change, this, &PerceptionQuestionView::updateDisplay);
    updateDisplay();
}

QString PerceptionQuestionView::currentSkinState() const
{
    const auto question = currentQuestion();
    // No question counts as an unanswered one.
    if (!question || !question->answered())
        return u"MultipleChoice"_s;
    return question->correct() ? u"MultipleChoiceAnsweredCorrect"_s : u"MultipleChoiceAnsweredWrong"_s;
}

void PerceptionQuestionView::updateDisplay()
{
    const auto question = currentQuestion();
    if (!m_isComplete || !m_mainQuestion || !question || !mcAnswer1)
        return;
    applySkinState();
    const auto next = m_mainQuestion->subQuestion();
    // Main answered and follow-up open gives false; without a follow-up the main answer is enough.
    const bool isFinished = m_mainQuestion->answered() && (!next || next->answered());
    setHasSubQuestion(next != nullptr);
    if (next) {
        // The two can be chosen only at the end, so these buttons cannot open the follow-up early.
        for (PerceptionStateButton *button : {static_cast<PerceptionStateButton *>(btnMainQuestion),
                                              static_cast<PerceptionStateButton *>(btnSubQuestion)})
            button->setEnabled(isFinished);
        btnMainQuestion->setSelected(question == m_mainQuestion);
        btnSubQuestion->setSelected(question != m_mainQuestion);
        showState(btnMainQuestion, *m_mainQuestion);
        showState(btnSubQuestion, *next);
    }

    // With a follow-up the labels run Reveal, Next, Reveal, Complete, the same steps as in goOn().
    btnContinue->setLabel(getText(!question->answered() ? u"Command.Reveal"_s
                                  : isFinished          ? u"Command.Complete"_s
                                                        : u"Command.Next"_s));
    if (isFinished && BackButton::instance())
        BackButton::instance()->setIsPerceptionQuestionFinished(true);

    const bool isOther = question != m_shownQuestion;
    const auto texts = SessionData::perceptionQuestions().getText(question->questionId());
    // Without texts in a newly chosen language the ones on the screen are better than none.
    if (texts || isOther) {
        // Another question without texts gets empty ones, so the former question's words do not
        // stay.
        const PerceptionQuestionText shown = texts.value_or(PerceptionQuestionText());
        writeLabel(lblQuestion, shown.question);
        mcAnswer1->setLabel(shown.answer1);
        mcAnswer2->setLabel(shown.answer2);
    }
    // For the same question only texts and results are renewed; going on would wipe ticks not yet
    // saved.
    if (!isOther)
        return;
    m_shownQuestion = question;
    mcAnswer1->setSelected(question->answered() && question->givenAnswer1());
    mcAnswer2->setSelected(question->answered() && question->givenAnswer2());
    mcAnswer1->setCorrectAnswer(question->correctAnswer1());
    mcAnswer2->setCorrectAnswer(question->correctAnswer2());

    // If the look of this question has begun already, its flags must stay as they are.
    if (m_seenQuestion != question) {
        setIsLooking(false);
        setIsAsking(false);
        // A picture that is not on the device does not come now either.
        if (qIsNaN(question->pictureId()) || status().offlineMode())
            startLook(false);
    }
}

void PerceptionQuestionView::showState(PerceptionStateButton *button,
                                       const PerceptionQuestion &question) const
{
    // Being the current one matters for the color only while unanswered; after that the result
    // decides.
    const bool isCurrent = &question == currentQuestion().get();
    button->setResult(!question.answered() ? QString() : question.correct() ? u"correct"_s : u"wrong"_s);
    button->setColor(Theme::instance().color(!question.answered()
                                                 ? isCurrent ? u"commandFontColor"_s : u"tileFontColor"_s
                                             : question.correct() ? u"feedbackCorrectFontColor"_s
                                                                  : u"feedbackWrongFontColor"_s));
}

/// Once for each question, and never over the result.
void PerceptionQuestionView::startLook(bool hasPicture)
{
    const auto question = currentQuestion();
    if (!question || question == m_seenQuestion || question->answered())
        return;
    // Marks the look as begun, so a second report from the overlay changes nothing.
    m_seenQuestion = question;
    setIsAsking(!hasPicture);
    setIsLooking(hasPicture);
    // The setting is divided by 1000 to get seconds: 2500 gives 2.5, and writing 1000.0 keeps the
    // fraction.
    if (hasPicture)
        FrameClock::instance().callInSeconds(settings().studentPerceptionQuestionDisplayDuration / 1000.0,
                                             this, [this, question] {
                                                 // Once the follow-up's look has begun, a late timer
                                                 // of the main question must not end it.
                                                 if (question == m_seenQuestion)
                                                     endLook();
                                             });
}

void PerceptionQuestionView::endLook()
{
    setIsLooking(false);
    setIsAsking(true);
}

void PerceptionQuestionView::sayQuestion()
{
    // The check is needed since isAsking can also turn false, when there is nothing to say.
    if (isAsking() && lblQuestion)
        ScreenReader::say(this, lblQuestion->property("text").toString());
}

void PerceptionQuestionView::goOn()
{
    const auto question = currentQuestion();
    // All steps are on one button: whoever taps it twice means one of them.
    const auto now = ElapsedClock::now();
    const std::chrono::milliseconds pause(QGuiApplication::styleHints()->mouseDoubleClickInterval());
    // With an interval of 400 ms a second tap after 250 ms is dropped; it does not renew
    // m_lastStep, so one at 450 ms counts.
    if (!m_mainQuestion || !question || (m_lastStep && now - *m_lastStep < pause))
        return;
    m_lastStep = now;
    const auto next = m_mainQuestion->subQuestion();
    if (m_mainQuestion->answered() && (!next || next->answered())) {
        status().returnToPrevState();
        return;
    }
    // Answered but not finished means the follow-up is still open, so next is not null here.
    if (question->answered())
        return questions()->setCurrentQuestion(next);
    // The answer can be given before the picture's time is up, so the look ends here too.
    endLook();
    question->saveAnswer(mcAnswer1->selected(), mcAnswer2->selected());
    // Only after saving, because button label, tabs and skin state depend on answered().
    updateDisplay();
}

#include "moc_PerceptionQuestionView.cpp"
