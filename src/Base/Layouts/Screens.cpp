#include "Screens.h"

#include "Accessors.h"
#include "BGQExamSimulationContainer.h"
#include "DrivingSchool.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PasswordPopUpElement.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "Screen.h"
#include "SessionData.h"
#include "Skins.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "Texts.h"
#include "Theme.h"
#include "ThemeManager.h"

#include <QFont>
#include <QQmlEngine>

using namespace Qt::StringLiterals;

/// Written by CMake, with a call for each feature.
void registerQmlTypes();

static void readTexts()
{
    const StringTableContainer &stringTable = SessionData::stringTable();
    const bool isRightToLeft = stringTable.isActiveLanguageRTL();
    Texts::instance().setLanguage([&](const QString &key) { return stringTable.getText(key); }, isRightToLeft,
                                  isRightToLeft ? edition().rightToLeftFont : edition().font);
}

static void readTheme()
{
    Theme::instance().setEntries(ThemeManager::instance().entries());
}

void Screens::prepare(QQmlEngine &engine)
{
    [[maybe_unused]] static const bool registered = (registerQmlTypes(), true);
    // The same face in other scripts, in the cut whose lines are no higher. The system would choose any.
    const QStringList faces{u"Noto Sans"_s, u"Noto Sans Arabic UI"_s, u"Noto Sans Bengali UI"_s,
                            u"Noto Sans Devanagari UI"_s, u"Noto Sans Tamil UI"_s};
    // Not every device has the fonts of the other editions.
    for (const QString &font : {u"Noto Sans"_s, u"Open Sans"_s, u"Segoe UI"_s})
        QFont::insertSubstitutions(font, faces);
    engine.addImportPath(QStringLiteral("qrc:/"));
    Skins::setEngine(&engine);
    QObject::connect(&SessionData::stringTable(), &StringTableContainer::change, &engine, readTexts);
    readTexts();
    QObject::connect(&ThemeManager::instance(), &ThemeManager::changed, &engine, readTheme);
    readTheme();
}

static void show(const QString &state, const QVariant &param)
{
    if (status().isIn({Enum::STATE_ProductSelection}) && student().hasBrindleCheckBGQ()) {
        status().returnToBrindleCheckStartScreen();
        if (state == status().currentState())
            return;
    }
    if (state == Enum::STATE_Question) {
        QList<qint64> questionIds;
        for (const auto &question :
             SessionData::getQuestionsByProductId(status().currentProductId()).questionList())
            questionIds.append(question->questionId());
        PracticeQuestionContainer &practice = SessionData::practiceQuestions();
        practice.initialize(Enum::PRACTICE_FlashCard);
        practice.startPractice(questionIds);
    } else if (state == Enum::STATE_ExamSimulation) {
        SessionData::examSimulation().initialize(Enum::PRACTICE_ExamSimulation);
        SessionData::examSimulationCache().startExamSimulation();
    } else if (state == Enum::STATE_ExamSimulationRUZ) {
        const auto &models = SessionData::examModelContainer().examModels();
        SessionData::examSimulation().initialize(Enum::PRACTICE_ExamSimulation);
        SessionData::examSimulationCache().beginExamSimulation(
            {}, models.isEmpty() ? qQNaN() : models.first()->examModelId);
    } else if (state == Enum::STATE_bGQ_ExamSimulation) {
        const BGQExamSimulationContainer &exams = SessionData::bGQ_ExamSimulation();
        const auto rules = exams.getValidExamCreationConstraints();
        // Only professional drivers take such exams.
        if (rules.isEmpty())
            return showError(getText(u"Error.CouldNotCreateExamSimulation"_s));
        const auto exam = exams.createExam(rules.first().licenseClassId);
        SessionData::examSimulation().initialize(Enum::PRACTICE_ExamSimulation);
        SessionData::examSimulation().startbGQExam(
            SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, exam));
    } else if (state == Enum::STATE_ExamSimulationResult) {
        show(status().currentProductId() == Enum::PRODUCT_BGQ ? Enum::STATE_bGQ_ExamSimulation
                                                              : edition().examState(),
             param);
        const auto finish = [] { SessionData::examSimulation().finishExamSimulation(); };
        if (status().isIn({Enum::STATE_bGQ_ExamSimulation}))
            return finish();
        QObject::connect(&status(), &StatusManager::stateChanged, &status(), finish,
                         Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    } else if (state == Enum::STATE_Documents) {
        DrivingSchool::instance().showDocumentView();
    } else if (state == Enum::STATE_TheoryLesson) {
        DrivingSchool::instance().showTheoryLessonView();
    } else if (state == Enum::STATE_Calendar) {
        DrivingSchool::instance().showCalendarViewOrChangeExamDate();
    } else if (state == "Dashboard"_L1) {
        status().setShowDashboard(true);
    } else if (state == "SmartQuestionHelp"_L1) {
        const Request *help = requests().loadSmartQuestionHelpById(1);
        QObject::connect(help, &Request::done, &status(),
                         [] { screen().showPopUp(u"SmartQuestionHelpPopUpElement"_s); });
    } else if (state == Enum::STATE_PracticalPackage || state == Enum::STATE_PracticalModule) {
        const Request *exercise = state == Enum::STATE_PracticalPackage
                                      ? requests().loadPracticalPackageData(1)
                                      : requests().loadPracticalModuleData(u"ModuleStreet"_s);
        QObject::connect(exercise, &Request::done, &status(), [state] { status().goToState(state); });
    } else {
        status().goToState(state, param);
    }
}

void Screens::open(const QString &state, const QVariant &param)
{
    if (Screen::is(state, Screen::AnyExam))
        PasswordPopUpElement::ask(&status(), [state, param] { show(state, param); });
    else
        show(state, param);
}
