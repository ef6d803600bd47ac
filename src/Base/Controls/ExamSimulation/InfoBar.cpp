#include "InfoBar.h"

#include "ConfigContainer.h"
#include "ExamClass.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Student.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

namespace {

ExamSimulationContainer &exam()
{
    return SessionData::examSimulation();
}

QString text(const QString &key, double value)
{
    return StringUtil::fill(SessionData::stringTable().getText(key), StringUtil::fromNumber(value));
}

} // namespace

void InfoBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::stringTable(), &StringTableContainer::change, this, &InfoBar::updateText);
    subscribe(&exam(), &IQuestionContainer::questionChanged, this, &InfoBar::updateText);
    subscribe(&exam(), &IQuestionContainer::examClassChanged, this, &InfoBar::updateText);
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &InfoBar::updateTime);
    updateText();
}

void InfoBar::updateText()
{
    const auto question = exam().currentQuestion();
    if (!question)
        return;
    const ConfigContainer &config = SessionData::config();
    const bool isPresentation = !config.syncPresentationSystemMode().isNull();
    const bool isReview = !qIsNaN(exam().reviewMode());
    if (const ExamClass *examClass = exam().currentExamClass())
        writeLabel(lblKnowledge, examClass->label());
    writeLabel(lblTask, text(u"RORU.Task"_s, exam().currentIndex() + 1));
    writeLabel(lblStudent, isPresentation ? config.syncTitle() : SessionData::student().name());
    writeLabel(lblPoints, text(u"RORU.Points"_s, question->wrongValue()));
    // Without the mark, the parts of the number would change places behind an Arabic word.
    writeLabel(lblOffQuestionNr, SessionData::stringTable().getText(u"Question.Questionnumber.short"_s) +
                                     u" \u200E"_s + question->officialQuestionNr());
    if (lblTime)
        lblTime->setVisible(!isReview && !isPresentation);
    if (lblOffQuestionNr)
        lblOffQuestionNr->setVisible(isReview);
}

void InfoBar::updateTime()
{
    // Reading it may end the exam.
    writeLabel(lblTime, text(u"RORU.Time"_s, exam().remainingTime() / 60));
}

#include "moc_InfoBar.cpp"
