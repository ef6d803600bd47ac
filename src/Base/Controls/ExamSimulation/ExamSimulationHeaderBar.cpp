#include "ExamSimulationHeaderBar.h"

#include "Accessors.h"
#include "Edition.h"
#include "ExamClass.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IQuestion.h"
#include "LicenseClassUtility.h"
#include "SessionData.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

IQuestionContainer *ExamSimulationHeaderBar::questions() const
{
    return &SessionData::examSimulation();
}

bool ExamSimulationHeaderBar::isReview()
{
    return !qIsNaN(SessionData::examSimulation().reviewMode());
}

QString ExamSimulationHeaderBar::currentSkinState() const
{
    return isReview() ? u"ReviewMode"_s : u"ExamMode"_s;
}

void ExamSimulationHeaderBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::questionChanged, this,
              &ExamSimulationHeaderBar::updateDisplay);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::answeredChanged, this,
              &ExamSimulationHeaderBar::updateDisplay);
    // The class follows only after the question.
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::examClassChanged, this,
              &ExamSimulationHeaderBar::updateDisplay);
    subscribe(&Texts::instance(), &Texts::changed, this, &ExamSimulationHeaderBar::updateDisplay);
    if (!isReview())
        subscribe(&FrameClock::instance(), &FrameClock::frame, this, &ExamSimulationHeaderBar::updateTime);
    if (const auto compilation = SessionData::examSimulation().examCompilation())
        writeLabel(lblExamType, compilation->label());
    updateDisplay();
}

void ExamSimulationHeaderBar::updateDisplay()
{
    const auto question = SessionData::examSimulation().currentQuestion();
    if (!question || !pbQuestionsDone)
        return;
    updateTime();
    const int position = SessionData::examSimulation().currentIndex() + 1;
    writeLabel(lblQuestion, getText(u"RORU.Task"_s, position));
    writeLabel(lblCurrentQuestion,
               QString::number(position) + u'/' + QString::number(SessionData::examSimulation().count()));
    writeLabel(lblQuestionNumber, question->officialQuestionNr());
    writeLabel(lblScore, getText(u"RORU.Points"_s, question->wrongValue()));
    if (edition().ownLook) {
        pbQuestionsDone->setShowLabel(false);
        pbQuestionsDone->setBackgroundColor(0xF0F1F5);
        pbQuestionsDone->setBorderColor(0x666666);
        pbQuestionsDone->setFillColor(0x666666);
    }
    pbQuestionsDone->updateValues(SessionData::examSimulation().countAnswered(),
                                  SessionData::examSimulation().count());
    if (const ExamClass *examClass = SessionData::examSimulation().currentExamClass())
        writeLabel(lblClassInfo,
                   LicenseClassUtility::formatClasses(quint32(examClass->licenseClass()), u", "_s));
}

void ExamSimulationHeaderBar::updateTime()
{
    const ExamSimulationContainer &exam = SessionData::examSimulation();
    setHasTimeLimit(exam.timeLimit() > 0);
    writeLabel(lblTime, getText(u"RORU.Time"_s, exam.remainingTime() / 60));
}

#include "moc_ExamSimulationHeaderBar.cpp"
