#include "ExamSimulationView.h"

#include "Accessors.h"
#include "BackAction.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamClass.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "GetText.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "IScreenServices.h"
#include "PracticeData.h"
#include "QuestionTextContainer.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "WriteLabel.h"

#include <QGuiApplication>
#include <QQmlProperty>

using namespace Qt::StringLiterals;

namespace {

constexpr int KeepInterval = 1000; // milliseconds

QString videoInfo(int started)
{
    if (started == 0)
        return getText(u"RORU.VideoInitialInfo"_s, QuestionView::MaxVideoStarts);
    const int left = QuestionView::MaxVideoStarts - started;
    return left > 0 ? getText(u"RORU.VideoInfo"_s, left) : getText(u"RORU.VideoNoRetry"_s);
}

} // namespace

IQuestionContainer *ExamSimulationView::questions() const
{
    return &SessionData::examSimulation();
}

void ExamSimulationView::partAdded(const SkinPartBase &part)
{
    QuestionView::partAdded(part);
    // Whoever is typing goes on after a No.
    for (const SkinPart<TouchButton> *button : {&btnFinish, &btnCancel}) {
        if (part == *button)
            (*button)->setFocusOnPress(false);
    }
    onClick(part, btnFinish, &ExamSimulationView::onFinishClick);
    onClick(part, btnCancel, &ExamSimulationView::onCancelClick);
    onClick(part, btnReference, &ExamSimulationView::onReferenceClick);
    onClick(part, btnLanguage, [] {
        StringTableContainer &languages = SessionData::stringTable();
        languages.setActiveLanguageKey(languages.nextLanguageKey());
    });
    onClick(part, btnNumericDeleteAll, [this] {
        if (!examKeyboard)
            return;
        // It stands beside the first one, whichever has the focus.
        examKeyboard->setInputControl(tiNumericAnswers[0]);
        examKeyboard->deleteAll();
    });
    for (const Answer &answer : scAnswers)
        onClick(part, answer, &ExamSimulationView::onAnswer);
    for (const Answer &answer : mcAnswers)
        onClick(part, answer, &ExamSimulationView::onAnswer);
    onClick(part, btnMark, &ExamSimulationView::onAnswer);
    onClick(part, btnAnswerAllCorrect, &ExamSimulationView::onAnswer);
    onClick(part, btnAnswerAllWrong, &ExamSimulationView::onAnswer);
    // Also with the keys on the screen
    const auto onTyping = [this] {
        if (!m_isUpdating)
            onAnswer();
    };
    if (part == txtTask)
        connect(txtTask.operator->(), &TextArea::textChanged, this, onTyping);
    for (const auto &input : tiNumericAnswers) {
        if (part == input)
            connect(input.operator->(), &TextField::textChanged, this, onTyping);
    }
}

void ExamSimulationView::enterScreen()
{
    QuestionView::enterScreen();
    subscribe(qGuiApp, &QGuiApplication::applicationStateChanged, this, &ExamSimulationView::onStateChange);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::answeredChanged, this,
              &ExamSimulationView::showRemainingTasks);
    if (!status().isBrindleCheckActive() && edition().referenceVehicles &&
        status().currentState() == Enum::STATE_ExamSimulation && !status().offlineMode() &&
        isFirstOfItsKind())
        showReferenceVehiclePopup();
}

/// A phone may end an app that nobody looks at.
void ExamSimulationView::onStateChange(Qt::ApplicationState state)
{
    if (state == Qt::ApplicationSuspended)
        SessionData::examSimulation().keepAnswer();
}

void ExamSimulationView::timerEvent(QTimerEvent *event)
{
    if (event->timerId() != m_keeping.timerId())
        return QuestionView::timerEvent(event);
    m_keeping.stop();
    SessionData::examSimulation().keepAnswer();
}

bool ExamSimulationView::isFirstOfItsKind() const
{
    // A class that is shown questions takes no exam.
    if (SessionData::examSimulation().isPresentationSystemMode())
        return false;
    const ExamSimulationStatistic &results = SessionData::examSimulationStatistic();
    const auto run = SessionData::examSimulation().currentExamData();
    switch (run ? run->practiceType() : 0) {
    case Enum::PRACTICE_ForcedExamSimulation:
        return results.countForcedExam() == 0;
    case Enum::PRACTICE_MockExam:
        return results.countMockExam() == 0;
    case Enum::PRACTICE_ExamSimulation:
        return results.countExam() == 0;
    default:
        return false;
    }
}

void ExamSimulationView::showReferenceVehiclePopup()
{
    screen().showPopUp(u"InfoPage"_s,
                       {{u"infoPageKey"_s, u"ExamSimulation.ReferenceVehicle"_s + ".Info"_L1}});
}

void ExamSimulationView::updateDisplay()
{
    m_isUpdating = true;
    QuestionView::updateDisplay();
    m_isUpdating = false;
    const auto question = SessionData::examSimulation().currentQuestion();
    if (!question || !skin())
        return;
    const bool isPresentation = SessionData::examSimulation().isPresentationSystemMode();
    if (isPresentation)
        showOnPresentation(*question);

    btnFinish->setLabel(getText(isExamRunning() && !isPresentation ? u"RORU.Finish"_s : u"Command.Close"_s));
    if (edition().finishAfterLastQuestion)
        showFinishButton();
    if (btnLanguage) {
        const StringTableContainer &languages = SessionData::stringTable();
        btnLanguage->setLabel(languages.getLanguageText(languages.activeLanguageKey()));
        btnLanguage->setShown(languages.languageCount() > 1 && isReview());
    }
    writeLabel(lblVideoInfo, videoInfo(question->currentVariant()->videoStarted()));
    showRemainingTasks();
    writeLabel(lblPosition, getText(u"Question.Index"_s, questionNumber()));
}

void ExamSimulationView::showRemainingTasks()
{
    const ExamSimulationContainer &exam = SessionData::examSimulation();
    const int unanswered = exam.countUnanswered();
    if (cntRemainingTasks)
        cntRemainingTasks->setVisible(!exam.isPresentationSystemMode() && unanswered > 0 && isExamRunning());
    writeLabel(lblRemainingTasks, getText(u"RORU.WarningTasks"_s, unanswered));
}

void ExamSimulationView::showOnPresentation(const IQuestion &question)
{
    if (m_presentedQuestion != question.questionId()) {
        m_presentedQuestion = question.questionId();
        callHost(u"QuestionChanged"_s, {question.officialQuestionNr()});
    }
    // To be read from the last row of the classroom.
    for (QQuickItem *label : {+lblQuestion, +lblMCAnswerHeader, +lblNumericAnswerHeader,
                              +lblNumericAnswers[0], +lblNumericAnswers[1]}) {
        if (label)
            QQmlProperty::write(label, u"font.pixelSize"_s, 20);
    }
}

qsizetype ExamSimulationView::questionNumber() const
{
    // Here, and for professional drivers, the questions of all classes stand in one row.
    const bool hasOneRow = edition().ownLook || status().currentState() == Enum::STATE_bGQ_ExamSimulation;
    return hasOneRow ? QuestionView::questionNumber() : SessionData::examSimulation().numberInClass();
}

void ExamSimulationView::addDivider()
{
    if (!edition().ownExamScreen || !fctHDividingRule || !grpMultipleChoiceAnswers)
        return;
    if (auto *rule =
            qobject_cast<QQuickItem *>(fctHDividingRule->create(fctHDividingRule->creationContext())))
        rule->setParentItem(grpMultipleChoiceAnswers);
}

/// This edition's exams also ask questions that no catalogue has.
QString ExamSimulationView::questionText(const IQuestion &question, const char *key) const
{
    const QString text = QuestionView::questionText(question, key);
    if (!text.isEmpty() || !edition().ownExamQuestions)
        return text;
    return SessionData::getMRExamQuestionTexts().getText(question.questionId(),
                                                         question.currentVariant()->variantId(), key);
}

void ExamSimulationView::showFinishButton()
{
    const bool isShown = isExamRunning() && SessionData::examSimulation().lastQuestionSeen();
    if (isShown && !btnFinish->shown())
        ScreenReader::say(this, btnFinish->label());
    btnFinish->setShown(isShown);
}

void ExamSimulationView::onAnswer()
{
    // The student may stay with the question for many minutes, and the app can end at any time.
    if (!m_keeping.isActive())
        m_keeping.start(KeepInterval, this);
    if (!edition().finishAfterLastQuestion ||
        SessionData::examSimulation().currentIndex() != SessionData::examSimulation().count() - 1)
        return;
    SessionData::examSimulation().setLastQuestionSeen(true);
    showFinishButton();
}

void ExamSimulationView::onFinishClick()
{
    if (SessionData::examSimulation().isPresentationSystemMode())
        callHost(u"Exit"_s);
    else
        status().back();
}

void ExamSimulationView::onCancelClick()
{
    if (SessionData::examSimulation().isPresentationSystemMode())
        callHost(u"Exit"_s);
    else
        BackAction::cancelExam();
}

void ExamSimulationView::onReferenceClick()
{
    const ExamClass *examClass = SessionData::examSimulation().currentExamClass();
    if (!examClass)
        return;
    const QString key = examClass->isBasicKnowledge() ? u"GW"_s : examClass->licenseClassKey();
    const QString prefix = u"ExamSimulation.ReferenceVehicle.MessageBox."_s;
    const QString vehicle = getText(prefix + (key == "A/A2"_L1 ? u"A"_s : key));
    const QString licenseClass = SessionData::stringTable().getLicenseClassText(examClass->licenseClassKey());
    screen().showMessage({.message = getText(prefix + "Body"_L1, vehicle),
                          .icon = MessageRequest::Icon::None,
                          .title = getText(prefix + "Header"_L1, licenseClass),
                          .closesOnOutsideClick = true});
}

#include "moc_ExamSimulationView.cpp"
