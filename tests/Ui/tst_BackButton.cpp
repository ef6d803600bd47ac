/*
 * Checks the back button in the header: which button counts as the shared instance, and which
 * label and icon it shows for the way back. The label depends on the state stack in StatusManager,
 * on the edition, and on flags that tell whether a task is finished. Each test therefore starts
 * with an empty stack, shows a button and then moves through states. The last two tests cover a
 * change of language and the message that appears when the way back leads to a screen that needs a
 * connection.
 */
#include <QTest>

#include "BackButton.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "IScreenServices.h"
#include "PracticeDataContainer.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestBackButton : public QObject
{
    Q_OBJECT

private slots:
    void init() { StatusManager::instance().clearStates(); }
    void cleanupTestCase() { setEdition({}); }

    // The first button becomes the instance and keeps that place while it lives. A second one
    // neither takes it over when created nor clears it when destroyed.
    void theHeadersStaysTheInstance()
    {
        UiTest t;
        const auto *header = t.show<BackButton>("BackButton {}");
        QCOMPARE(BackButton::instance(), header);
        {
            // Owned by this block, so it is destroyed at the closing brace, before the next check.
            const std::unique_ptr<QQuickItem> wizards(t.create("BackButton {}"));
            QCOMPARE(BackButton::instance(), header);
        }
        QCOMPARE(BackButton::instance(), header);
        // Showing something else removes the header's button. The instance must then be null and
        // not a dangling pointer, and the place is free for the next button.
        t.show("Item {}");
        QCOMPARE(BackButton::instance(), nullptr);
        const auto *next = t.show<BackButton>("BackButton {}");
        QCOMPARE(BackButton::instance(), next);
    }

    void tellsWhatGoingBackDoes_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QStringList>("states");
        QTest::addColumn<QByteArray>("finished");
        QTest::addColumn<QString>("label");
        QTest::addColumn<QString>("icon");
        // These three rows differ in the state beneath the current one. With none it is "Back",
        // with the start screen "Home", and with the theory training in between "Back" again.
        QTest::newRow("first screen") << QString() << QStringList{Enum::STATE_TheoryTraining} << QByteArray()
                                      << u"Back"_s << u"iconBack"_s;
        QTest::newRow("from the start screen")
            << QString() << QStringList{Enum::STATE_StartScreen, Enum::STATE_TheoryTraining} << QByteArray()
            << u"Home"_s << u"iconBack"_s;
        QTest::newRow("from another screen")
            << QString()
            << QStringList{Enum::STATE_StartScreen, Enum::STATE_TheoryTraining, Enum::STATE_FlashCard}
            << QByteArray() << u"Back"_s << u"iconBack"_s;
        // Pairs a task's state with the name of the button's property that marks it as finished.
        // The name is a byte array because setProperty() takes it in that form.
        const std::pair<QString, QByteArray> tasks[] = {
            {Enum::STATE_PracticalModule, "isPracticalModuleFinished"},
            {Enum::STATE_PerceptionQuestion, "isPerceptionQuestionFinished"},
            {Enum::STATE_PracticalPackage, "isPracticalPackageFinished"}};
        for (const auto &[state, flag] : tasks) {
            QTest::addRow("%s", qPrintable(state))
                << QString() << QStringList{state} << QByteArray() << u"Cancel"_s << u"symbolCancel"_s;
            QTest::addRow("%s, finished", qPrintable(state))
                << QString() << QStringList{state} << flag << u"Finish"_s << u"symbolComplete"_s;
        }
        // tasks[1] is the flag of the perception question. Set during a practical module it must
        // change nothing, so the label stays "Cancel".
        QTest::newRow("another task's flag") << QString() << QStringList{Enum::STATE_PracticalModule}
                                             << tasks[1].second << u"Cancel"_s << u"symbolCancel"_s;
        QTest::newRow("exam result") << QString() << QStringList{Enum::STATE_ExamSimulationResult}
                                     << QByteArray() << u"Finish"_s << u"symbolComplete"_s;
        // The icon is the one of the exam before.
        QTest::newRow("exam result of this edition")
            << QString(Enum::ApplicationKey_ZUKT)
            << QStringList{Enum::STATE_ExamSimulation, Enum::STATE_ExamSimulationResult} << QByteArray()
            << u"Back"_s << u"iconBack"_s;
    }
    // Visits the states in order, so the last one is the current screen and those before it form
    // the way back.
    void tellsWhatGoingBackDoes()
    {
        QFETCH(QString, edition);
        QFETCH(QStringList, states);
        QFETCH(QByteArray, finished);
        QFETCH(QString, label);
        QFETCH(QString, icon);
        UiTest t;
        setEdition(edition);
        const auto *button = t.show<BackButton>("BackButton {}");
        for (const QString &state : std::as_const(states))
            StatusManager::instance().goToState(state);
        // Must come after the states, since entering a state clears the flag, as the end of this
        // test shows.
        if (!finished.isEmpty())
            BackButton::instance()->setProperty(finished, true);
        QCOMPARE(button->label(), label);
        QCOMPARE(button->iconSource(), icon);
        // Only the symbol for completion has a fixed direction; the other icons have none.
        QCOMPARE(button->iconMaskLayoutDirection(), icon == "symbolComplete"_L1 ? u"ltr"_s : QString());

        // The next screen knows nothing of it.
        StatusManager::instance().goToState(states.last());
        // The state is the same one as before, yet the label has gone from "Finish" back to
        // "Cancel". Entering it again has reset the flag, so one task cannot appear finished
        // because of an earlier one.
        if (!finished.isEmpty())
            QCOMPARE(button->label(), u"Cancel"_s);
    }

    // The exam has a second class with part index 1, so its first result is not the end. The same
    // edition says "Back" on the result screen when no part is left to come.
    void anExamWithFurtherPartsIsCancelled()
    {
        UiTest t;
        setEdition(Enum::ApplicationKey_ZUKT);
        const auto *button = t.show<BackButton>("BackButton {}");
        const TestXml exam("<Exam><Class/><Class ExamSimulationPartIndex='1'/></Exam>");
        // The exam has to be running before its result screen is entered, because the label
        // depends on its parts.
        SessionData::practiceData().startExamData(
            Enum::PRACTICE_ExamSimulation,
            std::make_shared<ExamSimulationCompilation>(Enum::PRODUCT_TARNWICK, exam));
        StatusManager::instance().goToState(Enum::STATE_ExamSimulationResult);
        QCOMPARE(button->label(), u"Cancel"_s);
        // The practice data is shared, so the exam is ended here and does not reach the tests that
        // follow.
        SessionData::practiceData().clearExamData({.isCancelled = true});
    }

    void followsTheLanguage()
    {
        UiTest t;
        const auto *button = t.show<BackButton>("BackButton {}");
        StatusManager::instance().goToState(Enum::STATE_PracticalModule);
        BackButton::instance()->setIsPracticalModuleFinished(true);
        // The flag is set and the label in place before the language changes, so the button has to
        // renew a text it already shows.
        SessionData::stringTable().loadFromXML(u"DE"_s, StringTableSymbols().getStringTable(u"DE"_s));
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        t.frame();
        QCOMPARE(button->label(), SessionData::stringTable().getText(u"Command.Complete"_s));
        // Without this the comparison above would also hold if the language had never changed, as
        // both sides would then be the English text.
        QVERIFY(button->label() != "Finish"_L1);
    }

    /// The way back leads to any screen, also when offline mode has begun since.
    void offersToGoOnline()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        StatusManager &status = StatusManager::instance();
        status.setOfflineMode(true);
        for (const QLatin1String state :
             {Enum::STATE_AudioBook, Enum::STATE_VideoList, Enum::STATE_VotingWithBlendedLearning,
              Enum::STATE_PracticalModules, Enum::STATE_PracticalPackages, Enum::STATE_PerceptionQuestions,
              Enum::STATE_360Videos}) {
            // Goes through the way back and not through goToState(), with the mode already
            // offline, so the screen is reached without a tile having refused it.
            status.returnToState(state);
            t.frame();
            // The whole list is compared: each screen must give the message once, with none left
            // from the screen before.
            QCOMPARE(t.messages(),
                     QStringList{SessionData::stringTable().getText(u"OfflineMode.NotSupported"_s)});
            IScreenServices::instance().closePopUps();
            // The comma expression runs a frame on each try, since the pop-up needs frames to go
            // away. Moving on too early would leave two messages for the next state.
            QTRY_VERIFY((t.frame(), t.messages().isEmpty()));
        }
        status.setOfflineMode(false);
    }
};

QTEST_MAIN(TestBackButton)
#include "tst_BackButton.moc"
