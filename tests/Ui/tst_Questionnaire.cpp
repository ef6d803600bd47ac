#include <QInputMethodEvent>
#include <QTest>

#include "BaseEdition.h"
#include "Enum.h"
#include "EvalManager.h"
#include "FeedbackTextArea.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// A questionnaire of the driving school when something unusual happens to it.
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
    static void openQuestionnaire(UiTest &t)
    {
        tap(t, u"Give feedback and win"_s);
        QCOMPARE(status().currentState(), STATE_EvalStatus);
        tap(t, u"Start, Theory training"_s);
        QTRY_COMPARE((t.frame(), status().currentState()), STATE_EvalQuestion);
    }

private slots:
    /// The device's key for the way back leaves the focus where it is.
    void anUnfinishedWordIsPartOfTheComment()
    {
        UiTest t(false, u"critic"_s);
        wearBaseEdition(t, false);
        t.showScreen(STATE_StartScreen);
        openQuestionnaire(t);
        // All but the last, which takes a comment only.
        EvalManager &questionnaire = EvalManager::instance();
        const qsizetype last = questionnaire.questions().size() - 1;
        for (const auto &question : questionnaire.questions().first(last)) {
            for (const auto &answer : question->answers())
                questionnaire.setCommentAnswerState(answer->answerId(), u"Fine"_s);
            if (question->comment())
                questionnaire.setCommentAnswerState(question->comment()->answerId(), u"Fine"_s);
        }
        while (questionnaire.currentIndex() < last)
            answer(t, {});
        t.tap(t.part<FeedbackTextArea>("taComment"));
        QInputMethodEvent composing(u"Bye"_s, {});
        QCoreApplication::sendEvent(QGuiApplication::focusObject(), &composing);
        status().back();
        QTRY_VERIFY((t.frame(), t.find(u"Send"_s)));
        QVERIFY(t.spoken().contains(SessionData::stringTable().getText(u"EvalStatus.SendQuestionnaire"_s)));
        // Nothing is lost by going on.
        tap(t, u"Keep answering"_s);
        QTRY_VERIFY((t.frame(), !t.popUps().isPopUpVisible()));
        QCOMPARE(status().currentState(), STATE_EvalQuestion);
        status().back();
        tap(t, u"Send"_s);
        QTRY_COMPARE((t.frame(), status().currentState()), STATE_EvalAward);
        QVERIFY(t.service().questionnaires().opinions().constFirst().constLast().endsWith("\"Bye\""_L1));
    }

    void aLogOffEndsTheSending_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void aLogOffEndsTheSending()
    {
        QFETCH(bool, phone);
        UiTest t(phone, u"critic"_s);
        wearBaseEdition(t, phone);
        t.showScreen(STATE_StartScreen);
        openQuestionnaire(t);
        answer(t, {u"On the internet"_s});
        t.service().setFailure(LearningService::Failure::NoReply, 1);
        status().back();
        tap(t, u"Send"_s);
        QVERIFY(t.isCovered());
        status().logOff({.keepsLogin = true});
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
