#include "InfoBar.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "ExamClass.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IQuestion.h"
#include "SessionData.h"
#include "Student.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void InfoBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &InfoBar::updateText);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::questionChanged, this,
              &InfoBar::updateText);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::examClassChanged, this,
              &InfoBar::updateText);
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &InfoBar::updateTime);
    updateText();
}

void InfoBar::updateText()
{
    const auto question = SessionData::examSimulation().currentQuestion();
    if (!question)
        return;
    const bool isPresentation = config().isPresentation();
    const bool isReview = !qIsNaN(SessionData::examSimulation().reviewMode());
    if (const ExamClass *examClass = SessionData::examSimulation().currentExamClass())
        writeLabel(lblKnowledge, examClass->label());
    writeLabel(lblTask, getText(u"RORU.Task"_s, SessionData::examSimulation().numberInClass()));
    writeLabel(lblStudent, isPresentation ? config().syncTitle() : student().name());
    writeLabel(lblPoints, getText(u"RORU.Points"_s, question->wrongValue()));
    // Without the mark, the parts of the number would change places behind an Arabic word.
    writeLabel(lblOffQuestionNr,
               getText(u"Question.Questionnumber.short"_s) + u" \u200E"_s + question->officialQuestionNr());
    if (lblTime)
        lblTime->setVisible(!isReview && !isPresentation);
    if (lblOffQuestionNr)
        lblOffQuestionNr->setVisible(isReview);
}

void InfoBar::updateTime()
{
    writeLabel(lblTime, getText(u"RORU.Time"_s, SessionData::examSimulation().remainingTime() / 60));
}

#include "moc_InfoBar.cpp"
