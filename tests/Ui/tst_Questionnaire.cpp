#include <QTest>

#include "BaseEdition.h"
#include "DataGroup.h"
#include "Enum.h"
#include "FeedbackTextArea.h"
#include "ItemRenderer.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "TouchButton.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// From the start screen through the questionnaire to the driving school.
class TestQuestionnaire : public QObject
{
    Q_OBJECT

private:
    static StatusManager &status() { return StatusManager::instance(); }

    /// Waits for the control, and for all that covers it to go.
    static void tap(UiTest &t, const QString &name)
    {
        QTRY_VERIFY2((t.frame(), !t.isCovered() && t.find(name)), qPrintable(name));
        t.picture(); // everything gets its place
        t.tap(t.find(name));
        t.frame();
    }
    static void answer(UiTest &t, const QStringList &answers)
    {
        for (const QString &answer : answers)
            tap(t, answer);
        tap(t, u"Next"_s);
    }
    static void type(UiTest &t, const QString &text)
    {
        t.picture();
        t.tap(t.part<FeedbackTextArea>("taComment"));
        for (const QChar letter : text)
            QTest::keyClick(&t.window(), letter.toLatin1());
    }
    static QString position(UiTest &t)
    {
        return t.part<QQuickItem>("lblPosition")->property("text").toString();
    }
    static void openQuestionnaire(UiTest &t)
    {
        tap(t, u"Give feedback and win"_s);
        QCOMPARE(status().currentState(), STATE_EvalStatus);
        tap(t, u"Start, Theory training"_s);
        QTRY_COMPARE((t.frame(), status().currentState()), STATE_EvalQuestion);
    }

private slots:
    void theSchoolGetsWhatWasEntered_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void theSchoolGetsWhatWasEntered()
    {
        QFETCH(bool, phone);
        UiTest t(phone, u"critic"_s);
        wearBaseEdition(t, phone);
        t.showScreen(STATE_StartScreen);

        // The first time the student thinks better of it.
        openQuestionnaire(t);
        answer(t, {u"On the internet"_s});
        status().back();
        tap(t, u"Discard"_s);
        QTRY_COMPARE((t.frame(), status().currentState()), STATE_StartScreen);
        t.waitUntilUncovered();

        openQuestionnaire(t);
        QVERIFY(!t.part<TouchButton>("btnBack")->isEnabled());
        answer(t, {u"On the internet"_s, u"I live nearby"_s});
        answer(t, {});
        answer(t, {u"The lessons in the classroom, Good"_s, u"The pictures and videos, Very bad"_s,
                   u"The pictures and videos, Bad"_s});
        answer(t, {u"Road signs"_s, u"Right of way"_s, u"Road signs"_s});
        answer(t, {u"Clear explanations"_s, u"Time for questions"_s, u"A good mood"_s});
        type(t, u"Who goes first"_s);
        answer(t, {});
        answer(t, {u"The quizzes in class"_s});
        QCOMPARE(position(t), u"8"_s);

        // On the way back all is as it was.
        t.tap(t.part<TouchButton>("btnBack"));
        QTRY_VERIFY((t.frame(), t.part<DataGroup>("mcGroup")->rowAt(0)));
        QVERIFY(t.part<DataGroup>("mcGroup")->rowAt(0)->selected());
        QVERIFY(!t.part<DataGroup>("mcGroup")->rowAt(1)->selected());
        t.tap(t.part<TouchButton>("btnBack"));
        t.frame();
        QCOMPARE(t.part<FeedbackTextArea>("taComment")->text(), u"Who goes first"_s);
        answer(t, {});
        // The device's key for the way back leaves the focus where it is.
        type(t, u"More"_s);
        status().back();
        tap(t, u"Send"_s);

        QTRY_COMPARE((t.frame(), status().currentState()), STATE_EvalAward);
        QCOMPARE(
            t.service().questionnaires().opinions(),
            (QList<QStringList>{
                {u"Theory"_s, u"How did you find our driving school? I live nearby"_s,
                 u"How did you like these parts of your theory training? The lessons in the classroom = 2"_s,
                 u"How did you like these parts of your theory training? The pictures and videos = 5"_s,
                 u"Which topics were hard for you? Right of way"_s,
                 u"Name the two things that matter most to you in a lesson. Time for questions"_s,
                 u"Name the two things that matter most to you in a lesson. A good mood"_s,
                 u"What should we explain better? \"Who goes first\""_s,
                 u"What helped you most in your theory lessons? The quizzes in class"_s,
                 u"What helped you most in your theory lessons? \"More\""_s}}));

        // Also after the next log-in that part is done.
        QTRY_VERIFY((t.frame(), SessionData::settings().pendingSettings().text.isNull()));
        t.waitUntilUncovered();
        status().logOff(false);
        status().showLogin();
        RequestManager::instance().performLogin(u"critic"_s, u"critic"_s, false);
        QTRY_COMPARE((t.frame(), status().currentState()), STATE_StartScreen);
        tap(t, u"Give feedback and win"_s);
        QTRY_VERIFY((t.frame(), t.part<TouchButton>("btnStartEval1")));
        QCOMPARE(t.part<TouchButton>("btnStartEval1")->label(), u"Done"_s);
        QVERIFY(!t.part<TouchButton>("btnStartEval1")->isEnabled());
        QVERIFY(t.part<TouchButton>("btnStartEval2")->isEnabled());
    }

    void aLogOffEndsTheSending()
    {
        UiTest t(false, u"critic"_s);
        wearBaseEdition(t, false);
        t.showScreen(STATE_StartScreen);
        openQuestionnaire(t);
        answer(t, {u"On the internet"_s});
        t.service().setFailure(LearningService::Failure::NoReply, 1);
        status().back();
        tap(t, u"Send"_s);
        QVERIFY(t.isCovered());
        status().logOff(false);
        status().showLogin();
        t.waitUntilUncovered();
        QCOMPARE(status().currentState(), STATE_Login);
        QVERIFY(t.service().questionnaires().opinions().isEmpty());
    }

    void thisEditionOffersNone()
    {
        UiTest t(false, u"critic"_s);
        t.showScreen(STATE_StartScreen);
        QVERIFY(SessionData::settings().evalEnabled());
        QVERIFY(!t.find(u"Give feedback and win"_s));
        QVERIFY(!status().hasActiveEval());
    }
};

QTEST_MAIN(TestQuestionnaire)
#include "tst_Questionnaire.moc"
