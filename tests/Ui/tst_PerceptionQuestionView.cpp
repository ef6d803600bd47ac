#include <QTest>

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

/// The perception questions of the demo school, with the taps of a student.
class TestPerceptionQuestionView : public QObject
{
    Q_OBJECT

private:
    /// A question that has a second one behind it, and one that has none.
    static constexpr auto Village = "You are driving through a village. What did you see?"_L1;
    static constexpr auto Tractor = "What did you see on this road?"_L1;

    static StatusManager &status() { return StatusManager::instance(); }

    /// No picture arrives: the questions have to come all the same.
    static void step(UiTest &t)
    {
        while (!t.images().queue.isEmpty())
            t.images().finishNext(false);
        t.frame();
    }

    static TrainerTile *tile(UiTest &t, const QString &question)
    {
        const auto *list = t.part<DataGroup>("dgPerceptionQuestions");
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
        QTRY_VERIFY((step(t), tile(t, Village) && !t.isCovered()));
    }

    /// The player; null in the menu.
    static PerceptionQuestionView *player(UiTest &t)
    {
        const auto screens = t.part<QQuickItem>("contentArea")->childItems();
        return screens.isEmpty() ? nullptr : qobject_cast<PerceptionQuestionView *>(screens.last());
    }

    static void waitForQuestion(UiTest &t)
    {
        QTRY_VERIFY((step(t), player(t)->isAsking() && t.part<TouchButton>("mcAnswer1")));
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
        if (answers & 1)
            t.tap(t.part<TouchButton>("mcAnswer1"));
        if (answers & 2)
            t.tap(t.part<TouchButton>("mcAnswer2"));
        t.tap(t.part<TouchButton>("btnContinue"));
    }

    static void logInAgain(UiTest &t)
    {
        status().returnToLogin();
        RequestManager::instance().performLogin(LearningService::DemoLogin, LearningService::DemoLogin,
                                                false);
        QTRY_COMPARE((step(t), status().currentState()), QString(Enum::STATE_StartScreen));
    }

private slots:
    void answersOutlastTheSession_data()
    {
        QTest::addColumn<QString>("way");
        /// The right ones are 1 and 3; -1 leaves before the second question.
        QTest::addColumn<int>("first");
        QTest::addColumn<int>("second");
        QTest::addColumn<QString>("mark");
        QTest::newRow("finishes") << u"finish"_s << 1 << 3 << u"correct"_s;
        QTest::newRow("finishes, half right") << u"finish"_s << 1 << 1 << u"wrong"_s;
        QTest::newRow("finishes, wrong") << u"finish"_s << 2 << 0 << u"wrong"_s;
        QTest::newRow("goes back") << u"back"_s << 1 << 3 << u"correct"_s;
        QTest::newRow("goes back too early") << u"back"_s << 1 << -1 << u"wrong"_s;
        QTest::newRow("leaves by the menu") << u"menu"_s << 1 << 3 << u"correct"_s;
        QTest::newRow("logs off") << u"log off"_s << 1 << 3 << u"correct"_s;
        QTest::newRow("finishes without the service") << u"away"_s << 1 << 3 << u"correct"_s;
    }
    void answersOutlastTheSession()
    {
        QFETCH(QString, way);
        QFETCH(int, first);
        QFETCH(int, second);
        QFETCH(QString, mark);
        UiTest t;
        openMenu(t);
        QCOMPARE(tile(t, Village)->result(), QString());
        openQuestion(t, Village);
        answer(t, first);
        if (second >= 0) {
            t.tap(t.part<TouchButton>("btnContinue"));
            answer(t, second);
        }
        if (way == "away"_L1)
            t.service().setFailure(LearningService::Failure::CutReply);
        if (way == "finish"_L1 || way == "away"_L1)
            t.tap(t.part<TouchButton>("btnContinue"));
        else if (way == "back"_L1)
            status().back();
        else if (way == "menu"_L1)
            status().returnToStartScreen();
        if (way == "finish"_L1 || way == "back"_L1)
            QTRY_VERIFY((step(t), tile(t, Village) && tile(t, Village)->result() == mark));
        if (way == "away"_L1)
            QTRY_VERIFY((step(t), t.popUps().isPopUpVisible()));
        t.service().setFailure(LearningService::Failure::None);

        logInAgain(t);
        openMenu(t);
        QCOMPARE(tile(t, Village)->result(), mark);
        QCOMPARE(tile(t, Tractor)->result(), QString());
        QVERIFY(SessionData::perceptionQuestions().getResult().text.isNull());
        // One of twelve.
        QCOMPARE(SessionData::student().perceptionQuestionCorrectPercentage(),
                 mark == "correct"_L1 ? 8.0 : 0.0);
    }

    void showsThePictureOnceForAMoment()
    {
        UiTest t;
        openMenu(t);
        SessionData::settings().set(u"Student.PerceptionQuestion.DisplayDuration"_s, u"100"_s);
        t.tap(tile(t, Tractor));
        QVERIFY(!t.part<VariationBar>("variationOverlay")); // nothing is in sight before it has come
        const auto *view = player(t);
        QVERIFY(view && !view->isAsking());
        auto *picture =
            qobject_cast<VariationBar *>(view->skin()->property("variationOverlay").value<QObject *>());
        QVERIFY(picture);
        emit picture->complete();
        QVERIFY(view->isLooking() && !view->isAsking());
        QTRY_VERIFY((t.frame(), view->isAsking()));
        emit picture->complete();
        QVERIFY(!view->isLooking());
        answer(t, 3);
        emit picture->complete();
        QVERIFY(!view->isLooking());
        QCOMPARE(t.part<TouchButton>("btnContinue")->label(), u"Finish"_s);

        // Another visit asks anew, whatever waits to be sent.
        t.tap(t.part<TouchButton>("btnContinue"));
        QTRY_VERIFY((step(t), tile(t, Tractor) && !t.isCovered()));
        openQuestion(t, Tractor);
        QCOMPARE(t.part<TouchButton>("btnContinue")->label(), u"Check answer"_s);
        QVERIFY(!t.part<TouchButton>("mcAnswer1")->selected());
    }
};

QTEST_MAIN(TestPerceptionQuestionView)
#include "tst_PerceptionQuestionView.moc"
