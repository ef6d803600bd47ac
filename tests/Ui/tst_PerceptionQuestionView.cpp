/*
 * Plays a student's visits to the perception questions of the demo service, from a tile in the
 * menu to the player and back, and checks the mark that the tile then bears. The helpers build on
 * one another: step() lets the waiting pictures fail and runs a frame, waitForQuestion() repeats
 * it until the answers can be tapped, and answer() taps and checks them. A clock of the test's own
 * moves on at each reading, so the test decides how quickly two taps follow each other.
 */
#include <QTest>

#include "ElapsedClock.h"
#include "Enum.h"
#include "LearningService.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "PerceptionQuestionView.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TouchButton.h"
#include "TrainerTile.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// Other programs may keep the machine busy.
#define TRY_VERIFY(condition) QTRY_VERIFY_WITH_TIMEOUT(condition, 30000)

/// The perception questions of the demo school, with the taps of a student.
class TestPerceptionQuestionView : public QObject
{
    Q_OBJECT

private:
    // Questions that have a second one behind them
    static constexpr auto Village = "You are driving through a village. What did you see?"_L1;
    static constexpr auto Bus = "A bus has stopped. What did you see?"_L1;
    static constexpr auto Turn = "You are turning right. Who is near you?"_L1;
    // and that have none
    static constexpr auto Tractor = "What did you see on this road?"_L1;
    static constexpr auto Lorry = "What did you see?"_L1;
    static constexpr auto Children = "What did you see beside the road?"_L1;

    // Not set back between the tests, so the clock does not run backwards from one to the next.
    std::chrono::milliseconds m_time{};
    /// Between two taps
    std::chrono::milliseconds m_pause = 1s;

    static StatusManager &status() { return StatusManager::instance(); }

    /// No picture arrives: the questions have to come all the same.
    static void step(UiTest &t)
    {
        // The loop also takes pictures that are asked for while it runs.
        while (!t.images().queue.isEmpty())
            t.images().finishNext(false);
        t.frame();
    }

    static TrainerTile *tile(UiTest &t, const QString &question)
    {
        const auto *list = t.part<DataGroup>("dgPerceptionQuestions");
        // Without the list on the stage there is nothing to go through and the result is null. The
        // list may hold other children than tiles, which the cast leaves out.
        for (QQuickItem *item : list ? list->childItems() : QList<QQuickItem *>()) {
            auto *tile = qobject_cast<TrainerTile *>(item);
            if (tile && tile->label() == question)
                return tile;
        }
        return nullptr;
    }

    static void openMenu(UiTest &t)
    {
        t.showScreen(Enum::STATE_PerceptionQuestions);
        // The comma runs a step before each look at the condition, and the second pair of
        // parentheses keeps the macro from taking the comma as its own.
        TRY_VERIFY((step(t), tile(t, Village) && !t.isCovered()));
    }

    /// The player; null in the menu.
    static PerceptionQuestionView *player(UiTest &t)
    {
        // The last child is the one on top. Anything but a player there gives null as well.
        const auto screens = t.part<QQuickItem>("contentArea")->childItems();
        return screens.isEmpty() ? nullptr : qobject_cast<PerceptionQuestionView *>(screens.last());
    }

    static void waitForQuestion(UiTest &t)
    {
        // Needs a player on the stage, as the result of player() is used without a look for null.
        TRY_VERIFY((step(t), player(t)->isAsking() && t.part<TouchButton>("mcAnswer1")));
    }

    static void openQuestion(UiTest &t, const QString &question)
    {
        t.tap(tile(t, question));
        waitForQuestion(t);
    }

    /// A bit for each of the two answers.
    static void answer(UiTest &t, int answers)
    {
        waitForQuestion(t);
        t.picture(); // has everything in its place
        // 1 stands for the first answer, 2 for the second and 3 for both, as 3 has both bits set.
        if (answers & 1)
            t.tap(t.part<TouchButton>("mcAnswer1"));
        if (answers & 2)
            t.tap(t.part<TouchButton>("mcAnswer2"));
        // This tap has the answers checked and leaves the result in sight. It takes one more to
        // reach the second question or the menu.
        t.tap(t.part<TouchButton>("btnContinue"));
    }

    static void logInAgain(UiTest &t)
    {
        // What is seen after this has outlasted the session, as the student logs off and on again
        // in between.
        status().returnToLogin();
        RequestManager::instance().performLogin(LearningService::DemoLogin, LearningService::DemoLogin,
                                                false);
        TRY_VERIFY((step(t), status().currentState() == Enum::STATE_StartScreen));
    }

private slots:
    void init()
    {
        m_pause = 1s;
        // With a pause of 1s, two readings lie at least a second apart and the taps count as
        // separate ones. The function refers to this object, so cleanup() takes it away again.
        ElapsedClock::setClock([this] { return m_time += m_pause; });
    }
    void cleanup() { ElapsedClock::setClock({}); }

    /// Right, wrong or half, and left in every way that there is.
    void answersOutlastTheSession()
    {
        UiTest t;
        openMenu(t);
        const auto answerBoth = [&t](const QString &question, int first, int second) {
            QCOMPARE(tile(t, question)->result(), QString());
            openQuestion(t, question);
            // The tap after it goes on to the second question, whose result is still in sight when
            // the lambda returns.
            answer(t, first);
            t.tap(t.part<TouchButton>("btnContinue"));
            answer(t, second);
        };
        const auto waitForMark = [&t](const QString &question, const QString &mark) {
            // The tile is looked for at each try, since the menu may not be back yet.
            TRY_VERIFY((step(t), tile(t, question) && tile(t, question)->result() == mark && !t.isCovered()));
        };
        answerBoth(Village, 1, 3);
        t.tap(t.part<TouchButton>("btnContinue"));
        waitForMark(Village, u"correct"_s);

        answerBoth(Bus, 1, 1);
        status().back();
        waitForMark(Bus, u"wrong"_s);

        openQuestion(t, Turn);
        answer(t, 3);
        // The first of the two has been answered, but a question that is left halfway is marked
        // wrong.
        status().back(); // before the second question
        waitForMark(Turn, u"wrong"_s);

        openQuestion(t, Tractor);
        answer(t, 3);
        status().returnToStartScreen();
        openMenu(t);
        waitForMark(Tractor, u"correct"_s);

        openQuestion(t, Lorry);
        answer(t, 2);
        // The reply to the result is cut and the student sees a message. The mark still has to be
        // there after the next login.
        t.service().setFailure(LearningService::Failure::CutReply);
        t.tap(t.part<TouchButton>("btnContinue"));
        TRY_VERIFY((step(t), t.popUps().isPopUpVisible()));
        t.service().setFailure(LearningService::Failure::None);
        logInAgain(t);
        openMenu(t);

        openQuestion(t, Children);
        // Left on the result without a tap to go on; the answer counts all the same.
        answer(t, 2);
        logInAgain(t);
        openMenu(t);
        const QHash<QString, QString> marks{{Village, u"correct"_s}, {Bus, u"wrong"_s},
                                            {Turn, u"wrong"_s},      {Tractor, u"correct"_s},
                                            {Lorry, u"correct"_s},   {Children, u"wrong"_s}};
        // Goes over all main questions. One that is not in the table gives an empty string, so it
        // must bear no mark.
        for (const auto &question : SessionData::perceptionQuestions().mainQuestions()) {
            const QString text = SessionData::perceptionQuestions().getText(question->questionId())->question;
            QVERIFY(tile(t, text));
            QCOMPARE(tile(t, text)->result(), marks.value(text));
        }
        // Even the result whose reply was cut no longer waits to be sent.
        QVERIFY(SessionData::perceptionQuestions().results().waiting().isEmpty());
        // Three of twelve.
        QCOMPARE(SessionData::student().perceptionQuestionCorrectPercentage(), 25.0);
    }

    void showsThePictureOnceForAMoment()
    {
        UiTest t;
        openMenu(t);
        SessionData::settings().set(u"Student.PerceptionQuestion.DisplayDuration"_s, u"100"_s);
        // Opened without openQuestion(), whose steps would let the picture fail before the test
        // can look at it.
        t.tap(tile(t, Tractor));
        QVERIFY(!t.part<VariationBar>("variationOverlay")); // nothing is in sight before it has come
        const auto *view = player(t);
        QVERIFY(view && !view->isAsking());
        // Taken from the skin, as part() does not find the overlay at this moment.
        auto *picture =
            qobject_cast<VariationBar *>(view->skin()->property("variationOverlay").value<QObject *>());
        QVERIFY(picture);
        // The test itself says that the picture has come, and from here on the student looks at it
        // until the question follows.
        emit picture->complete();
        QVERIFY(view->isLooking() && !view->isAsking());
        TRY_VERIFY((t.frame(), view->isAsking()));
        // A picture that comes again, while the question is asked or after the answer, must not
        // start another look.
        emit picture->complete();
        QVERIFY(!view->isLooking());
        // Readings are now only 10 ms apart, so the tap after the check counts as the second of a
        // double tap.
        m_pause = 10ms;
        answer(t, 3);
        emit picture->complete();
        QVERIFY(!view->isLooking());
        QCOMPARE(t.part<TouchButton>("btnContinue")->label(), u"Finish"_s);
        // The second of two quick taps does not skip the result.
        t.tap(t.part<TouchButton>("btnContinue"));
        QVERIFY(player(t));
        m_pause = 1s;

        // Another visit asks anew, whatever waits to be sent.
        t.tap(t.part<TouchButton>("btnContinue"));
        TRY_VERIFY((step(t), tile(t, Tractor) && !t.isCovered()));
        openQuestion(t, Tractor);
        QCOMPARE(t.part<TouchButton>("btnContinue")->label(), u"Check answer"_s);
        QVERIFY(!t.part<TouchButton>("mcAnswer1")->selected());
    }
};

QTEST_MAIN(TestPerceptionQuestionView)
#include "tst_PerceptionQuestionView.moc"
