#include <QTest>

#include "DataGroup.h"
#include "Enum.h"
#include "GuidedLearnPath.h"
#include "GuidedStatisticWithForecast.h"
#include "IQuestion.h"
#include "ItemRenderer.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TheoryLessonContainer.h"
#include "TouchButton.h"
#include "UiTest.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// The way along the guided learning path, against the learning service.
class TestLearnPath : public QObject
{
    Q_OBJECT

private:
    static StatusManager &status() { return StatusManager::instance(); }
    static PracticeQuestionContainer &practice() { return SessionData::practiceQuestions(); }
    static const GuidedLearnPath &path() { return SessionData::guidedLearnPath(); }

    static void frame(UiTest &t)
    {
        t.frame();
        // A practice waits for its pictures.
        while (!t.images().queue.isEmpty())
            t.images().finishNext(false);
    }
    static void waitFor(UiTest &t, const QString &state)
    {
        QTRY_COMPARE((frame(t), status().currentState()), state);
        QTRY_VERIFY((frame(t), !t.isCovered()));
    }
    static void logIn(UiTest &t, const QString &login)
    {
        status().logOff({.keepsLogin = true});
        RequestManager::instance().performLogin(login, login, false);
        waitFor(t, STATE_StartScreen);
        QTRY_VERIFY((frame(t), path().isLoaded()));
    }
    static QString text(UiTest &t, const char *part)
    {
        const auto *label = t.part<QQuickItem>(part);
        return label ? label->property("text").toString() : QString();
    }
    static void tapPart(UiTest &t, const char *part)
    {
        const auto *control = t.part<TouchButton>(part);
        QVERIFY2(control, part);
        t.tap(control);
    }
    static void answer(UiTest &t, bool correct, int count)
    {
        // A student's press takes the focus from the field for a number before it is judged.
        t.part<TouchButton>("btnNext")->forceActiveFocus();
        practice().autoAnswer(correct, count);
    }
    /// Answers all questions of the run, the first ones wrongly, and goes on to the result.
    static void finishRun(UiTest &t, int mistakes)
    {
        answer(t, false, mistakes);
        answer(t, true, practice().count());
        QTRY_VERIFY((frame(t), !t.isCovered()));
        tapPart(t, "btnNext");
        waitFor(t, STATE_GuidedStatus);
    }
    /// A quick second tap starts nothing twice.
    static void tapTwice(UiTest &t, const char *part, const QString &state)
    {
        const QPoint place = t.center(t.part<TouchButton>(part));
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, place);
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, place);
        waitFor(t, state);
    }

private slots:
    void aStudentGoesThreeStepsAndChoosesLessons_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void aStudentGoesThreeStepsAndChoosesLessons()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        t.showScreen(STATE_StartScreen);
        logIn(t, u"summit"_s);
        QCOMPARE(path().stepIndex(), 0);
        t.waitUntilUncovered();
        t.tap(t.find(u"Start learning"_s));
        waitFor(t, STATE_Question);

        // Two mistakes: just these come again.
        const int count = practice().count();
        finishRun(t, 2);
        QCOMPARE(text(t, "lblWrongAnsweredPercentage"),
                 u"%1%"_s.arg(100 - qRound((count - 2) * 100.0 / count)));
        QCOMPARE(text(t, "lblResultSubtitle"), u"Step 1 in level 1"_s);
        tapTwice(t, "btnTrainWrongQuestions", STATE_Question);
        QCOMPARE(practice().count(), 2);
        finishRun(t, 0);
        QCOMPARE(text(t, "lblFinishTitle"), u"Well done!"_s);

        for (int step = 1; step < 3; ++step) {
            tapTwice(t, "btnContinueGuidedLearnpath", STATE_Question);
            QCOMPARE(path().stepIndex(), step);
            finishRun(t, 0);
        }
        tapPart(t, "btnContinueGuidedLearnpath");
        waitFor(t, STATE_TheoryLessonSelection);
        QVERIFY(t.part<TouchButton>("chkUseDefault")->selected());
        if (phone) {
            tapPart(t, "btnShowSelection");
            frame(t);
        }
        t.tap(t.part<DataGroup>("theoryLessonGroup")->rowAt(2));
        frame(t);
        QVERIFY(!t.part<TouchButton>("chkUseDefault")->selected());
        int savedCount = 0;
        RequestManager::instance().follow(RequestEvent::SAVED_THEORYLESSONSELECTION, &t.window(),
                                          [&](const RequestEvent &) { ++savedCount; });
        tapTwice(t, phone ? "btnContinue2" : "btnContinue1", STATE_Question);
        QCOMPARE(savedCount, 1);
        QCOMPARE(path().stepIndex(), 3);
        QVERIFY(practice().count() > 0);

        // The next log-in finds all of it.
        answer(t, true, 1);
        status().back();
        waitFor(t, STATE_StartScreen);
        logIn(t, u"summit"_s);
        QCOMPARE(path().stepIndex(), 3);
        QVERIFY(path().stepCorrectCount() > 0);
        QVERIFY(!SessionData::theoryLessons().isExpired());
        QVERIFY(SessionData::theoryLessons().lessons().at(1)->selected());
        const auto *staircase = t.part<GuidedStatisticWithForecast>("guidedStatistic");
        QVERIFY(staircase);
        QTRY_COMPARE((frame(t), staircase->progress().stepIndex), 3);
        QCOMPARE(staircase->progress().stepCorrectPercentage, path().stepCorrectPercentage());

        // The box says what the lessons say, and takes the choice back.
        status().goToState(STATE_TheoryLessonSelection);
        waitFor(t, STATE_TheoryLessonSelection);
        auto *useDefault = t.part<TouchButton>("chkUseDefault");
        QVERIFY(!useDefault->selected());
        t.tap(useDefault);
        QVERIFY(useDefault->selected());
        QVERIFY(!SessionData::theoryLessons().lessons().at(1)->selected());
    }
};

QTEST_MAIN(TestLearnPath)
#include "tst_LearnPath.moc"
