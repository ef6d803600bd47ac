#include <QTest>

#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "CheckBox.h"
#include "DataGroup.h"
#include "Enum.h"
#include "FlashCard.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "ItemRenderer.h"
#include "KnowledgeStatusEntry.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "PracticeByKnowledgeContainer.h"
#include "PracticeQuestionContainer.h"
#include "RadioButtonGroup.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "TopicStatistic.h"
#include "TopicTreeContainer.h"
#include "UiTest.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// The screens on which a student chooses what to practise, and where the student comes back to.
class TestPracticeModes : public QObject
{
    Q_OBJECT

private:
    static StatusManager &status() { return StatusManager::instance(); }
    static FlashCard &cards() { return SessionData::getFlashCardByProductId(status().currentProductId()); }
    static TopicTreeContainer &topics()
    {
        return SessionData::getTopicTreeByProductId(status().currentProductId());
    }
    static PracticeQuestionContainer &practice() { return SessionData::practiceQuestions(); }

    static void frames(UiTest &t)
    {
        for (int i = 0; i < 4; ++i) {
            t.frame();
            // A practice waits for its pictures.
            while (!t.images().queue.isEmpty())
                t.images().finishNext(false);
        }
    }
    static QString text(UiTest &t, const char *part)
    {
        const auto *label = t.part<QQuickItem>(part);
        return label ? label->property("text").toString() : QString();
    }
    /// The part of one component among several of its kind.
    template <typename T>
    static T *part(const QQuickItem *component, const char *name)
    {
        return qobject_cast<T *>(
            component->property("skin").value<QObject *>()->property(name).value<QObject *>());
    }
    /// The names of the rows in sight.
    static QStringList rows(UiTest &t)
    {
        QStringList names;
        auto *list = t.part<DataGroup>("topicGroup");
        for (int i = 0; i < list->dataProvider().size(); ++i) {
            if (const ItemRenderer *row = list->rowAt(i))
                names += row->label();
        }
        return names;
    }
    static void tap(UiTest &t, const QString &name)
    {
        const QQuickItem *control = t.find(name);
        QVERIFY2(control, qPrintable(name));
        t.tap(control);
        frames(t);
    }
    static void tapPart(UiTest &t, const char *part)
    {
        const auto *control = t.part<TouchButton>(part);
        QVERIFY2(control, part);
        t.tap(control);
        frames(t);
    }
    /// Answers questions of the run and goes back; the answers go to the service first.
    static void answerAndReturn(UiTest &t, bool correct = true, int count = 1)
    {
        // A student's press takes the focus from the field for a number before it is judged.
        t.part<TouchButton>("btnNext")->forceActiveFocus();
        practice().autoAnswer(correct, count);
        status().back();
        QTRY_VERIFY((t.frame(), status().currentState() != STATE_Question));
        QTRY_VERIFY((t.frame(), !LoadingSplashScreen::isVisible()));
        frames(t);
    }

private slots:
    void bothForms_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }

    void aTopicIsPractisedAndComesBack_data() { bothForms_data(); }
    void aTopicIsPractisedAndComesBack()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        t.showScreen(STATE_TheoryTraining);
        frames(t);
        tap(t, u"Practise by topic"_s);
        QCOMPARE(status().currentState(), STATE_PracticeByTopics);

        const auto topic = [] { return topics().getTopic(53); };
        const QString name = u"Environment"_s;
        const int open = topic()->notAnsweredCount();
        QVERIFY(open > 1);
        t.part<DataGroup>("topicGroup")->scrollTo(19);
        tap(t, name);
        QCOMPARE(status().currentState(), STATE_Question);
        QCOMPARE(practice().practiceType(), double(PRACTICE_Topic));
        QCOMPARE(practice().practiceId(), 53);
        QCOMPARE(practice().count(), topic()->totalCount());
        QVERIFY(!practice().currentQuestion()->currentVariant()->answered());

        answerAndReturn(t);
        QCOMPARE(status().currentState(), STATE_PracticeByTopics);
        QVERIFY(rows(t).contains(name));
        QCOMPARE(topic()->notAnsweredCount(), open - 1);
        QCOMPARE(part<TopicStatistic>(t.find(name), "topicStatistic")->topic(), topic());
        // It is still marked, and goes on at once.
        tap(t, name);
        QCOMPARE(status().currentState(), STATE_Question);
        answerAndReturn(t, true, practice().count());
        // Once all is answered, the student looks through it.
        tap(t, name);
        QCOMPARE(practice().reviewMode(), double(REVIEW_All));
        QCOMPARE(practice().currentIndex(), 0);
    }

    void flashCardsFollowTheTopic()
    {
        UiTest t;
        t.showScreen(STATE_FlashCard);
        frames(t);
        QCOMPARE(text(t, "lblTitle"), u"Choose a topic"_s);
        QCOMPARE(text(t, "lblResultSubtitle"), u"All topics"_s);
        QVERIFY(t.part<CheckBox>("chkAllTopics")->selected());

        tap(t, u"Speed and distance"_s);
        QCOMPARE(text(t, "lblResultSubtitle"), u"Topic: Speed and distance"_s);
        QVERIFY(!t.part<CheckBox>("chkAllTopics")->selected());
        QCOMPARE(cards().filteredCount(), 11);
        const int wrong = cards().box0Count();
        QVERIFY(wrong > 1);
        QCOMPARE(text(t, "lblWrongAnsweredCount"), u"%1 wrong or new questions"_s.arg(wrong));

        tapPart(t, "btnTrainWrongQuestions");
        QCOMPARE(status().currentState(), STATE_Question);
        QCOMPARE(practice().count(), wrong);
        answerAndReturn(t);
        QCOMPARE(text(t, "lblResultSubtitle"), u"Topic: Speed and distance"_s);
        QCOMPARE(text(t, "lblWrongAnsweredPercentage"),
                 u"%1%"_s.arg(100 - qRound((12 - wrong) * 100 / 11.0)));
        QCOMPARE(cards().box0Count(), wrong - 1);

        tapPart(t, "chkAllTopics");
        QCOMPARE(text(t, "lblResultSubtitle"), u"All topics"_s);
        QVERIFY(qIsNaN(topics().selectedTopicId()));
        QCOMPARE(cards().filteredCount(), cards().unfilteredCount());
    }

    void theTopicOfAPhoneIsTakenBack()
    {
        UiTest t(true);
        t.showScreen(STATE_FlashCard);
        frames(t);
        const auto choose = [&t](const QString &topic, const char *button) {
            tapPart(t, "btnShowTopicSelection");
            tap(t, topic);
            tapPart(t, button);
            QTRY_VERIFY((t.frame(), !t.part<TouchButton>(button))); // it has faded out
        };
        choose(u"Road signs"_s, "btnAccept");
        QCOMPARE(t.part<TouchButton>("btnShowTopicSelection")->label(), u"Topic: Road signs"_s);
        choose(u"Right of way"_s, "btnAbort");
        QCOMPARE(t.part<TouchButton>("btnShowTopicSelection")->label(), u"Topic: Road signs"_s);
        QCOMPARE(cards().filteredCount(), 8);
        QCOMPARE(topics().getSelectedLeafNode()->topicId(), 12);

        // The session ends in the middle of a choice.
        tapPart(t, "btnShowTopicSelection");
        tap(t, u"Right of way"_s);
        status().logOff({.keepsLogin = true});
        frames(t);
        QVERIFY(!t.popUps().isPopUpVisible());
        QVERIFY(!cards().topicFilter());
    }

    void branchesOpenAndClose()
    {
        UiTest t;
        t.showScreen(STATE_FlashCard);
        topics().loadTopicTreeFromXML(
            TestXml("<T><Topic TopicId='1'><Topic TopicId='2'><Topic TopicId='3'><Topic TopicId='4'/></Topic>"
                    "</Topic><Topic TopicId='5'/></Topic></T>"));
        topics().loadTopicTextsFromXML(TestXml(
            "<T LanguageKey='EN'><T TopicId='1' Name='Root'/><T TopicId='2' Name='Branch'/>"
            "<T TopicId='3' Name='Twig'/><T TopicId='4' Name='Leaf'/><T TopicId='5' Name='Other'/></T>"));
        frames(t);
        QCOMPARE(rows(t), QStringList({u"Root"_s, u"Branch"_s, u"Other"_s}));
        tap(t, u"Branch"_s);
        tap(t, u"Twig"_s);
        tap(t, u"Leaf"_s);
        QCOMPARE(cards().topicFilter()->topicId(), 4);
        // What is chosen in a closed branch stays chosen, and nothing of the branch stays in sight.
        tap(t, u"Branch"_s);
        QCOMPARE(rows(t), QStringList({u"Root"_s, u"Branch"_s, u"Other"_s}));
        QCOMPARE(cards().topicFilter()->topicId(), 4);
        tap(t, u"Other"_s);
        QCOMPARE(cards().topicFilter()->topicId(), 5);
        tap(t, u"Other"_s);
        QVERIFY(!cards().topicFilter());
        QVERIFY(t.part<CheckBox>("chkAllTopics")->selected());
    }

    void everyTrainerHasItsTexts_data()
    {
        QTest::addColumn<QString>("start");
        QTest::addColumn<QString>("title");
        QTest::addColumn<QString>("none");
        const QString none = u"No wrong or new questions"_s;
        QTest::newRow("AnimationTrainer")
            << QString(STATE_StartScreen) << u"Questions with animation"_s << none;
        QTest::newRow("NumericTrainer") << QString(STATE_StartScreen) << u"Questions with numbers"_s << none;
        QTest::newRow("bGQ_SingleChoiceFlashCard")
            << QString(STATE_bGQ_StartScreen) << u"Multiple-choice questions"_s << none;
        QTest::newRow("BKF_SingleChoiceFlashCard")
            << QString(STATE_BKF_StartScreen) << u"Single-choice questions"_s << none;
        QTest::newRow("bGQ_OpenFlashCard")
            << QString(STATE_bGQ_StartScreen) << u"Open questions"_s << u"No questions left"_s;
    }
    void everyTrainerHasItsTexts()
    {
        QFETCH(QString, start);
        QFETCH(QString, title);
        QFETCH(QString, none);
        UiTest t;
        setEdition({});
        // Professional drivers have their texts in German.
        SessionData::stringTable().loadFromXML(u"DE"_s, StringTableSymbols().getStringTable(u"EN"_s));
        status().switchToState(start);
        status().switchToState(QString::fromLatin1(QTest::currentDataTag()));
        t.show("StatusView {}");
        QCOMPARE(text(t, "lblResultTitle"), title);
        QCOMPARE(text(t, "lblWrongAnsweredCount"), none);
        QCOMPARE(text(t, "lblWrongAnsweredPercentage"), u"100%"_s);
        QCOMPARE(text(t, "lblCorrectAnsweredPercentage"), u"0%"_s);
        QVERIFY(!t.part<TouchButton>("btnTrainWrongQuestions"));
        QVERIFY(!t.part<TouchButton>("btnTrainCorrectQuestions"));
        status().clearStates();
    }

    void variantsAreNarrowedDown_data() { bothForms_data(); }
    void variantsAreNarrowedDown()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        t.showScreen(STATE_StartScreen);
        // With variants: two with a picture, one with an animation.
        cards().loadFromXML(TestXml("<L><Q QuestionId='1' Flags='16'/><Q QuestionId='2' Flags='16'/>"
                                    "<Q QuestionId='3' Flags='18'/><Q QuestionId='4'/></L>"));
        t.showScreen(STATE_VariantTrainer);
        frames(t);
        QCOMPARE(text(t, "lblWrongAnsweredCount"), u"3 wrong or new questions"_s);
        tap(t, u"Animations"_s);
        QCOMPARE(text(t, "lblWrongAnsweredCount"), u"1 wrong or new question"_s);
        t.showScreen(STATE_StartScreen);
        t.showScreen(STATE_VariantTrainer);
        frames(t);
        QCOMPARE(t.part<RadioButtonGroup>("rdgFilter")->selectedValue().toString(), VARIANTFILTER_Animation);
        QCOMPARE(text(t, "lblWrongAnsweredCount"), u"1 wrong or new question"_s);
    }

    void fieldsOfKnowledgeArePractised()
    {
        UiTest t;
        t.showScreen(STATE_PracticeByKnowledge);
        frames(t);
        const auto basic = SessionData::practiceByKnowledge().basicKnowledgeStatus();
        const int open = basic->notAnswered();
        const auto entry = [&t] {
            return t.part<QQuickItem>("knowledgeContainer")->childItems().constFirst();
        };
        t.tap(part<TouchButton>(entry(), "btnContinue"));
        frames(t);
        QCOMPARE(status().currentState(), STATE_Question);
        QCOMPARE(practice().practiceId(), basic->id());
        answerAndReturn(t, false);
        QCOMPARE(part<QQuickItem>(entry(), "lblNotAnsweredCount")->property("text").toInt(), open - 1);
        // One among many is seen.
        QCOMPARE(part<PercentageDisplayBase>(entry(), "percentageDisplay")->wrongPercentage(), 2);
    }

    void practiceGoesOnOfflineWhileItLasts()
    {
        UiTest t;
        t.showScreen(STATE_PracticeByTopics);
        frames(t);
        status().setOfflineMode(true);
        frames(t);
        tap(t, u"Right of way"_s);
        QCOMPARE(status().currentState(), STATE_Question);
        answerAndReturn(t);
        QCOMPARE(status().currentState(), STATE_PracticeByTopics);
        // Its pictures were not on the device.
        t.popUps().closeAll();
        t.waitUntilUncovered();

        SessionData::settings().set(u"General.OfflineQuestionCount"_s, u"0"_s);
        tap(t, u"Overtaking"_s);
        QCOMPARE(status().currentState(), STATE_PracticeByTopics);
        QVERIFY(t.popUps().isPopUpVisible());
        t.popUps().closeAll();
        status().setOfflineMode(false);
    }

    void aSheetWithoutQuestionsSaysSo()
    {
        UiTest t;
        t.showScreen(STATE_PracticeByQuestionnaire);
        SessionData::questionnaire().loadTopicTreeFromXML(TestXml(
            "<Q><Questionnaire TopicId='1'><Questionnaire TopicId='2'/>"
            "<Questionnaire TopicId='3'><Question QuestionId='%1'/></Questionnaire></Questionnaire></Q>"));
        frames(t);
        t.popUps().closeAll();
        t.waitUntilUncovered();
        tap(t, u"[TopicId: 2]"_s);
        QCOMPARE(status().currentState(), STATE_PracticeByQuestionnaire);
        QVERIFY(t.popUps().isPopUpVisible());
        QVERIFY(!cards().topicFilter());
    }

    void topicsShowCountsOrSharesOnPhones()
    {
        UiTest t(true);
        t.showScreen(STATE_PracticeByTopics);
        frames(t);
        QVERIFY(t.part<QQuickItem>("lblNotAnsweredCount"));
        QVERIFY(!t.part<PercentageBar>("percentageBar"));
        tap(t, u"Show bars"_s);
        QVERIFY(!t.part<QQuickItem>("lblNotAnsweredCount"));
        QVERIFY(t.part<PercentageBar>("percentageBar"));
        tap(t, u"Show numbers"_s);
        QVERIFY(t.part<QQuickItem>("lblNotAnsweredCount"));
        // Nobody practises a heading.
        tap(t, u"Right of way and signs"_s);
        QCOMPARE(status().currentState(), STATE_PracticeByTopics);
    }
};

QTEST_MAIN(TestPracticeModes)
#include "tst_PracticeModes.moc"
