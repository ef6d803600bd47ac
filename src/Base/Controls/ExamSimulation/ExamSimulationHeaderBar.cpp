#include "ExamSimulationHeaderBar.h"

#include "ConfigContainer.h"
#include "ExamClass.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "LicenseClassUtility.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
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

IQuestionContainer *ExamSimulationHeaderBar::questions() const
{
    return &exam();
}

bool ExamSimulationHeaderBar::isReview()
{
    return !qIsNaN(exam().reviewMode());
}

QString ExamSimulationHeaderBar::currentSkinState() const
{
    return isReview() ? u"ReviewMode"_s : u"ExamMode"_s;
}

void ExamSimulationHeaderBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&exam(), &IQuestionContainer::questionChanged, this, &ExamSimulationHeaderBar::updateDisplay);
    // The class follows only after the question.
    subscribe(&exam(), &IQuestionContainer::examClassChanged, this, &ExamSimulationHeaderBar::updateDisplay);
    subscribe(&SessionData::stringTable(), &StringTableContainer::change, this,
              &ExamSimulationHeaderBar::updateDisplay);
    if (!isReview())
        subscribe(&FrameClock::instance(), &FrameClock::frame, this, &ExamSimulationHeaderBar::updateTime);
    if (const auto compilation = exam().examCompilation())
        writeLabel(lblExamType, compilation->label());
    updateDisplay();
}

void ExamSimulationHeaderBar::updateDisplay()
{
    const auto question = exam().currentQuestion();
    if (!question || !pbQuestionsDone)
        return;
    if (isReview())
        showMinutes(0);
    const int position = exam().currentIndex() + 1;
    writeLabel(lblQuestion, text(u"RORU.Task"_s, position));
    writeLabel(lblCurrentQuestion, QString::number(position) + u'/' + QString::number(exam().count()));
    writeLabel(lblQuestionNumber, question->officialQuestionNr());
    writeLabel(lblScore, text(u"RORU.Points"_s, question->wrongValue()));
    if (SessionData::config().tarnwickMR()) {
        pbQuestionsDone->setShowLabel(false);
        pbQuestionsDone->setBackgroundColor(0xF0F1F5);
        pbQuestionsDone->setBorderColor(0x666666);
        pbQuestionsDone->setFillColor(0x666666);
    }
    pbQuestionsDone->updateValues(exam().countAnswered(), exam().count());
    if (const ExamClass *examClass = exam().currentExamClass())
        writeLabel(lblClassInfo,
                   LicenseClassUtility::formatClasses(quint32(examClass->licenseClass()), u", "_s));
}

void ExamSimulationHeaderBar::updateTime()
{
    // Reading it may end the exam.
    showMinutes(exam().remainingTime() / 60);
}

void ExamSimulationHeaderBar::showMinutes(int minutes)
{
    writeLabel(lblTime, text(u"RORU.Time"_s, minutes));
}

#include "moc_ExamSimulationHeaderBar.cpp"
