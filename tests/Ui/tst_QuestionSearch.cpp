#include <QTest>

#include "DataGroup.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "ItemRenderer.h"
#include "PracticeQuestionContainer.h"
#include "QuestionSearchView.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StudentTime.h"
#include "TextField.h"
#include "TouchButton.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The question search with the demo questions.
class TestQuestionSearch : public QObject
{
    Q_OBJECT

private:
    static StatusManager &status() { return StatusManager::instance(); }
    static qsizetype hits() { return SessionData::practiceQuestions().questionList().size(); }
    static DataGroup *list(UiTest &t) { return t.part<DataGroup>("questionGroup"); }
    static QString skinState() { return QuestionSearchView::instance()->skin()->currentState(); }

    static void search(UiTest &t, const QString &term)
    {
        t.part<TextField>("tiSearchTerm")->setText(term);
        t.tap(t.part<TouchButton>("btnSearch"));
        t.frame();
        t.frame();
    }

private slots:
    void returnsToTermHitsAndPlace_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void returnsToTermHitsAndPlace()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        t.showScreen(Enum::STATE_AdditionalTraining);
        t.showScreen(Enum::STATE_QuestionSearch);
        t.waitUntilUncovered();
        search(t, u"what"_s);
        const qsizetype found = hits();
        QVERIFY(found > 20);
        list(t)->scrollTo(15);
        t.frame();
        const double place = list(t)->parentItem()->parentItem()->property("contentY").toDouble();
        QVERIFY(place > 0);

        t.tap(list(t)->rowAt(14));
        QTRY_COMPARE(status().currentState(), QString(Enum::STATE_QuestionView));
        QCOMPARE(SessionData::practiceQuestions().currentIndex(), 14);
        t.waitUntilUncovered();
        t.tap(t.find(u"Back"_s));
        // The answers are sent first.
        QTRY_COMPARE_WITH_TIMEOUT((t.frame(), status().currentState()), QString(Enum::STATE_QuestionSearch),
                                  30000);
        QTRY_VERIFY((t.frame(), list(t) && list(t)->rowAt(14)));
        QCOMPARE(t.part<TextField>("tiSearchTerm")->text(), u"what"_s);
        QCOMPARE(hits(), found);
        QTRY_COMPARE(list(t)->parentItem()->parentItem()->property("contentY").toDouble(), place);

        // From the menu it begins anew.
        t.waitUntilUncovered();
        t.tap(t.find(u"Back"_s));
        QTRY_COMPARE((t.frame(), status().currentState()), QString(Enum::STATE_AdditionalTraining));
        t.showScreen(Enum::STATE_QuestionSearch);
        QCOMPARE(t.part<TextField>("tiSearchTerm")->text(), QString());
        QCOMPARE(hits(), 0);
    }

    void saysWhenNothingIsFound()
    {
        UiTest t;
        t.showScreen(Enum::STATE_QuestionSearch);
        search(t, u"carburettor"_s);
        QCOMPARE(skinState(), u"noResult"_s);
        QVERIFY(t.spoken().contains(u"No question found"_s));
        search(t, u"what"_s);
        QCOMPARE(skinState(), u"normal"_s);
        search(t, u";;"_s);
        QCOMPARE(skinState(), u"noResult"_s);
        search(t, QString());
        QCOMPARE(skinState(), u"normal"_s);
        QVERIFY(IScreenServices::instance().isPopUpVisible());
    }

    /// The service knows no such question.
    void showsARefusedQuestionInTheSearch()
    {
        UiTest t;
        t.showScreen(Enum::STATE_QuestionSearch);
        status().requestFailed(Enum::DOTNET_QuestionNotFound, {});
        t.frame();
        QCOMPARE(skinState(), u"noResult"_s);
        QVERIFY(!IScreenServices::instance().isPopUpVisible());
        t.showScreen(Enum::STATE_AdditionalTraining);
        status().requestFailed(Enum::DOTNET_QuestionNotFound, {});
        QTRY_VERIFY(IScreenServices::instance().isPopUpVisible());
    }

    void forgetsTheTermAtLogOff()
    {
        UiTest t;
        t.showScreen(Enum::STATE_QuestionSearch);
        search(t, u"what"_s);
        t.tap(list(t)->rowAt(0));
        QTRY_COMPARE(status().currentState(), QString(Enum::STATE_QuestionView));
        StudentTime::instance().end();
        t.showScreen(Enum::STATE_QuestionSearch);
        QCOMPARE(t.part<TextField>("tiSearchTerm")->text(), QString());
    }

    /// A word for developers ends the search of this visit; one with another ending is an ordinary word.
    void knowsTheWordsOfDevelopers()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        t.showScreen(Enum::STATE_QuestionSearch);
        search(t, u"listOneFigures456 "_s);
        QCOMPARE(skinState(), u"noResult"_s);
        search(t, u"outputScreenSize"_s);
        QCOMPARE(skinState(), u"noResult"_s);
        QVERIFY(IScreenServices::instance().isPopUpVisible());
        IScreenServices::instance().closePopUps();
        t.waitUntilUncovered();
        search(t, u"wipelessons"_s);
        search(t, u"what"_s);
        QCOMPARE(hits(), 0);
        t.showScreen(Enum::STATE_StartScreen);
        t.showScreen(Enum::STATE_QuestionSearch);
        search(t, u"switchXyTest907"_s);
        QTRY_COMPARE(status().currentState(), QString(Enum::STATE_StartScreen));
    }
};

QTEST_MAIN(TestQuestionSearch)
#include "tst_QuestionSearch.moc"
