/*
 * Checks the guided learn path: where it stands, which questions it asks next, how runs move it
 * on, and when it gives way to a message, a choice of theory lessons or the final step.
 * PathSession loads nine small steps with questions, topics and learning cards; a test then picks
 * the unanswered questions with loadCards, the place with loadPath, and calls start(). What
 * follows often waits for the service, so tests answer the pending request and advance the
 * FrameClock before they look at the state. Path, cards and settings are shared through
 * SessionData.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "DateUtil.h"
#include "Enum.h"
#include "FSGroupClass.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GuidedLearnPath.h"
#include "IQuestion.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestEdition.h"
#include "TheoryLessonContainer.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

GuidedLearnPath &path()
{
    return SessionData::guidedLearnPath();
}

// The step id is the digit 1 followed by the index, as in loadPath: step 2 has id 12. A run built
// here therefore names a step of that path.
std::shared_ptr<PracticeData> makeRun(const QByteArray &step, const QByteArray &questions,
                                      const QByteArray &attributes = {})
{
    return PracticeData::fromXML(
        TestXml("<Questions ProductId='1' PracticeType='5' Timestamp='5' LearnPathStepId='1" + step +
                "' LearnPathStepIndex='" + step + "' " + attributes + ">" + questions + "</Questions>"));
}

// Answer 1 is the right one for the questions 10 to 27 of PathSession, and 2, as in wrongAnswer,
// is wrong for them.
QByteArray rightAnswer(int id)
{
    return "<Question QuestionId='" + QByteArray::number(id) +
           "'><V IsLatestAnswered='1' MultipleChoiceAnswer='1'/></Question>";
}

QByteArray wrongAnswer(int id)
{
    return "<Question QuestionId='" + QByteArray::number(id) +
           "'><V IsLatestAnswered='1' MultipleChoiceAnswer='2'/></Question>";
}

/// A path of nine steps. The topic of each step holds two questions: those of the first step are 10 and 11.
class PathSession : public PracticeSession
{
public:
    static constexpr int StepCount = 9;

    PathSession()
    {
        QByteArray questions, topics;
        for (int id = 10; id < 10 + 2 * StepCount; ++id) {
            const QByteArray number = QByteArray::number(id);
            // Two ids make a step and three steps a level: 10 and 11 belong to step 0, 26 and 27
            // to step 8. The weight below is the level, so question 19 of step 4 gets weight 1.
            const int step = (id - 10) / 2;
            questions += "<Q QuestionId='" + number + "' Type='1' AnswerCount='3' MultipleChoiceAnswers='1'" +
                         " Weight='" + QByteArray::number(step / 3) + "'/>";
            // Even ids open a topic and odd ones close it. This holds only while the ids start
            // even and come in whole pairs.
            if (id % 2 == 0)
                topics += "<Topic TopicId='" + QByteArray::number(step) + "'>";
            topics += "<Question QuestionId='" + number + "'/>";
            if (id % 2 == 1)
                topics += "</Topic>";
        }
        // The steps of the lower levels pass over it.
        topics.insert(topics.indexOf("</Topic>"), "<Question QuestionId='40'/>");
        // Its weight belongs to the third level, while topic 0 is that of the first step. If
        // weights were ignored, it would turn up in the first step and break the expected lists.
        questions += "<Q QuestionId='40' Type='1' Weight='2'/>";
        // The questions have to come first, as loadCards at the end writes its cards from this
        // catalogue.
        SessionData::getQuestionsByProductId(1).loadFromXML(TestXml("<L>" + questions + "</L>"));
        SessionData::getTopicTreeByProductId(1).loadTopicTreeFromXML(
            TestXml("<Topics>" + topics + "</Topics>"));
        SessionData::settings().loadFromXML(TestXml("<SettingList/>"));
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='GuidedLearnPath' Value='true'/></L>"));
        loadCards({});
    }

    /// All others were answered rightly.
    static void loadCards(const QList<qint64> &unanswered)
    {
        QByteArray cards;
        // Cards are written for the questions that the catalogue holds at this moment. A question
        // loaded later has no card until this is called again.
        for (const auto &question : SessionData::getQuestionsByProductId(1).questionList()) {
            const int id = question->questionId();
            cards += "<C QuestionId='" + QByteArray::number(id) + "' Box='1' Flags='" +
                     (unanswered.contains(id) ? "0" : "192") + "'/>";
        }
        SessionData::getFlashCardByProductId(1).loadFromXML(TestXml("<L>" + cards + "</L>"));
        // The path reacts to new cards within the next frames. Without this, a test that reads
        // stepIndex() right after loadCards could still see the old place.
        FrameClock::instance().advance(3);
    }

    static void loadPath(int position, const QByteArray &list = {}, int stepOfList = -1)
    {
        QByteArray steps;
        for (int i = 0; i < StepCount; ++i) {
            const QByteArray index = QByteArray::number(i);
            // Topic 99 does not exist in the topic tree, so every step also shows that an unknown
            // topic does no harm. The list goes into the current step unless stepOfList names
            // another; at position 9, behind the last step, it goes nowhere.
            steps += "<S LearnPathStepId='1" + index + "' LearnPathStepIndex='" + index +
                     "' LearnPathNiveauIndex='" + QByteArray::number(i / 3) +
                     "' QuestionCount='2'><LearnPathStepTopic TopicId='" + index +
                     "'/><LearnPathStepTopic TopicId='99'/>" +
                     (i == (stepOfList < 0 ? position : stepOfList) ? list : QByteArray()) + "</S>";
        }
        path().loadDataFromXML(
            TestXml("<P CurrentStepIndex='" + QByteArray::number(position) + "'>" + steps + "</P>"));
    }
};

QList<qint64> practised()
{
    QList<qint64> ids;
    for (const auto &question : SessionData::practiceQuestions().questionList())
        ids.append(question->questionId());
    return ids;
}

QString shownState()
{
    return StatusManager::instance().currentState();
}

} // namespace

class TestGuidedLearnPath : public QObject
{
    Q_OBJECT

private slots:
    void position_data()
    {
        QTest::addColumn<QByteArray>("current");
        QTest::addColumn<int>("stepIndex");
        QTest::addColumn<int>("niveauIndex");
        QTest::addColumn<double>("stepId");
        QTest::newRow("first") << QByteArray("") << 0 << 0 << 10.0;
        QTest::newRow("below the first") << QByteArray("CurrentStepIndex='-3'") << 0 << 0 << 10.0;
        // The second step calls itself number 1 in level 1. The path counts through all levels at
        // three steps each, so it reports 3, the first place of that level.
        QTest::newRow("numbered within its level") << QByteArray("CurrentStepIndex='1'") << 3 << 1 << 11.0;
        // A place behind the steps is kept as it is: index 9 is level 9 / 3 = 3, and as no step is
        // there, the id is -1.
        QTest::newRow("behind the last") << QByteArray("CurrentStepIndex='9'") << 9 << 3 << -1.0;
    }

    void position()
    {
        const PracticeSession session;
        QFETCH(QByteArray, current);
        path().loadDataFromXML(TestXml("<P " + current +
                                       "><S LearnPathStepId='10'/><S LearnPathStepId='11'"
                                       " LearnPathStepIndex='1' LearnPathNiveauIndex='1'/></P>"));
        QTEST(path().stepIndex(), "stepIndex");
        QTEST(path().niveauIndex(), "niveauIndex");
        QTEST(path().stepId(), "stepId");
    }

    void aPlaceBehindTheStepsIsTheirEnd()
    {
        const PathSession session;
        PathSession::loadCards({});
        path().loadDataFromXML(
            TestXml("<P CurrentStepIndex='5'><S><LearnPathStepTopic TopicId='0'/></S></P>"));
        // One step is loaded and the place is 5. That is taken for the end instead of reaching
        // past the list.
        QVERIFY(path().completed());
    }

    /// Questions that are not in the current list were answered rightly before.
    void progress()
    {
        const PracticeSession session;
        path().loadDataFromXML(TestXml(
            "<P><S LearnPathStepIndex='4' LearnPathNiveauIndex='1' QuestionCount='20'>" + rightAnswer(10) +
            wrongAnswer(11) + "<Question QuestionId='12'/><Question QuestionId='999'/></S></P>"));
        // Question 999 is unknown and dropped, which leaves three of the 20 in the list. Questions
        // 11 and 12 are not right: 20 - 2 = 18. Only 12 is unanswered: 20 - 1 = 19.
        const LearnPathStep &step = *path().currentStep();
        QCOMPARE(step.stepCorrectCount(), 18);
        QCOMPARE(step.stepAnsweredCount(), 19);
        QVERIFY(!step.allAnswered() && !step.allCorrect());
        QCOMPARE(path().stepCorrectPercentage(), 90);
        // Four of nine steps are 44.4 %, and 90 % of a ninth adds 10.
        QCOMPARE(path().status(), 54); // 44 for the steps before, 10 for this one
        // These two look at the current list alone: one of its three known questions is right, and
        // the other two count as wrong, the unanswered one included.
        QCOMPARE(path().statusCorrectPercentage(), 33);
        QCOMPARE(path().statusWrongPercentage(), 67);
        QVERIFY(path().isNiveauCompleted(0) && !path().isNiveauCompleted(1));

        // The step was loaded without an id, which matches the 0 named here. The run's list
        // replaces the old one, so 10 and 12 now count as answered rightly before, and all 20 are
        // correct.
        path().applyPracticeData(
            *PracticeData::fromXML(TestXml("<Questions ProductId='1' PracticeType='5' LearnPathStepId='0'>" +
                                           rightAnswer(11) + "</Questions>")));
        QCOMPARE(path().stepCorrectPercentage(), 100);
        QVERIFY(!path().isNiveauCompleted(1)); // its last step is still to come
    }

    void aDamagedLevelIsNotCompleted()
    {
        const PracticeSession session;
        // The greatest int. Working out the end of such a level in int would overflow, so a level
        // out of range has to be turned down first.
        path().loadDataFromXML(TestXml("<P><S LearnPathNiveauIndex='2147483647'/></P>"));
        QVERIFY(!path().currentNiveauCompleted());
    }

    /// Older runs that still wait must not change the questions of the present step.
    void aRunChangesTheStepThatItNames()
    {
        const PracticeSession session;
        path().loadDataFromXML(
            TestXml("<P CurrentStepIndex='1'><S LearnPathStepId='10'/><S LearnPathStepId='11'"
                    " LearnPathStepIndex='1'><Question QuestionId='10' TimeUsed='5'/>"
                    "<Question QuestionId='11'/></S><S LearnPathStepId='12'/></P>"));
        // This run names the step before the current one. Although it brings a new list, the two
        // questions of the present step stay.
        path().applyPracticeData(*makeRun("0", "<Question QuestionId='12'/>", "NewQuestionList='true'"));
        QCOMPARE(path().currentStep()->questionList().size(), 2);

        path().applyPracticeData(
            *makeRun("1", "<Question QuestionId='10' TimeUsed='3'><V IsLatestAnswered='1'"
                          " MultipleChoiceAnswer='1'/></Question><Question QuestionId='999'/>"));
        // The run's list takes over: question 11 is not in it and goes, 999 is unknown and is not
        // added.
        QCOMPARE(path().currentStep()->questionList().size(), 1);
        QVERIFY(path().getQuestion(10)->isCorrect());
        // The time of the run is added to that of the step, 5 + 3.
        QCOMPARE(path().getQuestion(10)->timeUsed(), 8u);

        // A run of a later step moves the path forward to it and brings its questions along. This
        // is the counterpart to the older run above.
        path().applyPracticeData(*makeRun("2", "<Question QuestionId='12'/>"));
        QCOMPARE(path().stepId(), 12.0);
        QVERIFY(path().getQuestion(12));
    }

    void goesOn_data()
    {
        QTest::addColumn<int>("position");
        QTest::addColumn<QByteArray>("list");
        QTest::addColumn<QList<qint64>>("unanswered");
        QTest::addColumn<QList<qint64>>("questions");
        QTest::addColumn<int>("stepIndex");
        QTest::addColumn<bool>("isNewList");

        const QList<qint64> none;
        const QList<qint64> firstStep{10, 11};
        QTest::newRow("new step") << 0 << QByteArray() << QList<qint64>{11, 10} << firstStep << 0 << true;
        QTest::newRow("what is known is left out")
            << 0 << QByteArray() << QList<qint64>{11} << QList<qint64>{11} << 0 << true;
        // One question of the list is still open, so the list is continued as it is, with the
        // right answer to 11 kept.
        QTest::newRow("begun list") << 0 << QByteArray(rightAnswer(11) + "<Question QuestionId='10'/>")
                                    << none << firstStep << 0 << false;
        // The list is answered to the end, so the wrong question is asked again in a list of its
        // own.
        QTest::newRow("again what was wrong")
            << 0 << QByteArray(rightAnswer(11) + wrongAnswer(10)) << none << QList<qint64>{10} << 0 << true;
        QTest::newRow("next step") << 0 << QByteArray(rightAnswer(11) + rightAnswer(10)) << QList<qint64>{12}
                                   << QList<qint64>{12} << 1 << true;
        // Question 19 belongs to step (19 - 10) / 2 = 4. The steps 0 to 3 have nothing left to ask
        // and are passed in one go.
        QTest::newRow("over several steps")
            << 0 << QByteArray() << QList<qint64>{19} << QList<qint64>{19} << 4 << true;
    }

    void goesOn()
    {
        const PathSession session;
        QFETCH(int, position);
        QFETCH(QByteArray, list);
        QFETCH(QList<qint64>, unanswered);
        PathSession::loadCards(unanswered);
        PathSession::loadPath(position, list);
        path().start();
        QList<qint64> questions = practised();
        // The check is about which questions are asked, not in which order.
        std::ranges::sort(questions);
        QTEST(questions, "questions");
        QTEST(path().stepIndex(), "stepIndex");
        QCOMPARE(shownState(), QString(Enum::STATE_Question));
        QCOMPARE(StatusManager::instance().previousState(), QString(Enum::STATE_StartScreen));
        const auto run = SessionData::practiceData().getPracticeData(Enum::PRACTICE_GuidedLearnPath);
        // An unanswered question ends in '/>' and an answered one in '>', so the text finds the
        // row with the begun list, the only one to bring an answer along.
        QTEST(run->newQuestionList(), "isNewList");
        // An answer of the last time is no answer to a question that is asked again.
        QCOMPARE(SessionData::practiceQuestions().countAnswered(), list.contains("'10'/>") ? 1 : 0);
    }

    void noStepBeginsWhenTheOfflineQuestionsAreUsedUp()
    {
        const PathSession session;
        PathSession::loadCards({12});
        PathSession::loadPath(0, rightAnswer(10) + rightAnswer(11));
        SessionData::settings().loadFromXML(
            TestXml("<SettingList><S Key='General.OfflineQuestionCount' Value='0'/></SettingList>"));
        StatusManager::instance().setOfflineMode(true);
        // The way leads from step 0, which is done, to question 12 in step 1. With no offline
        // questions left the path must ask first and stay at 0; moving on before that would begin
        // a step that cannot be practised.
        path().start();
        QCOMPARE(session.screen.messages.size(), 1);
        QCOMPARE(path().stepIndex(), 0);

        session.screen.messages.last().yes();
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(practised(), QList<qint64>{12});
    }

    void aStepWithoutQuestionsLeavesTheNextListAlone()
    {
        const PathSession session;
        // The list is put into step 1 while the path stands at step 0, where everything is known.
        // Passing step 0 must not replace it: 12 stays answered, 13 is still open, and the run is
        // no new list.
        PathSession::loadPath(0, rightAnswer(12) + "<Question QuestionId='13'/>", 1);
        path().start();
        QCOMPARE(practised(), (QList<qint64>{12, 13}));
        const auto run = SessionData::practiceData().getPracticeData(Enum::PRACTICE_GuidedLearnPath);
        QVERIFY(!run->newQuestionList());
    }

    /// Nobody has learned what did not arrive.
    void aPathWithoutQuestionsHasNoState_data()
    {
        QTest::addColumn<std::function<void()>>("lose");
        QTest::newRow("topics") << std::function<void()>(
            [] { SessionData::getTopicTreeByProductId(1).loadTopicTreeFromXML(TestXml("<Topics/>")); });
        QTest::newRow("cards") << std::function<void()>(
            [] { SessionData::getFlashCardByProductId(1).loadFromXML(TestXml("<L/>")); });
        QTest::newRow("questions") << std::function<void()>(
            [] { SessionData::getQuestionsByProductId(1).cleanup(); });
    }
    void aPathWithoutQuestionsHasNoState()
    {
        const PathSession session;
        PathSession::loadPath(0);
        QVERIFY(path().isLoaded());
        QFETCH(std::function<void()>, lose);
        lose();
        path().start();
        // With topics, cards or questions gone, no step has anything left to ask, which looks like
        // a path learned to its end. It has to count as not loaded instead, and no run may be
        // sent, or the service would record progress.
        QVERIFY(!path().isLoaded());
        QCOMPARE(path().stepIndex(), 0);
        QVERIFY(session.service->documents.isEmpty());
    }

    /// A reload may lead the path back while the student practises.
    void aRunBelongsToTheStepInWhichItBegan()
    {
        const PathSession session;
        PathSession::loadCards({26, 27});
        PathSession::loadPath(8);
        path().start();
        PracticeQuestionContainer &practice = SessionData::practiceQuestions();
        PracticeSession::answer(practice.currentQuestion()->currentVariant(), u"1"_s);
        practice.updateStatusContainer({.interim = true});
        // Question 22 belongs to step (22 - 10) / 2 = 6, so the reload takes the path from 8 back
        // to 6 in the middle of the run.
        PathSession::loadCards({22, 26, 27});
        QCOMPARE(path().stepIndex(), 6);
        practice.setCurrentIndex(1);
        practice.setCurrentIndex(0);
        practice.updateStatusContainer();
        // The interim save and the final one are the same run, and it still names step 8, where it
        // was started. Reading the path's present place when saving would book the answers under
        // step 6.
        QCOMPARE(TestDataCache::get().runs.size(), 1);
        QVERIFY(TestDataCache::get().runs.first().contains("LearnPathStepIndex=\"8\""));
    }

    void waitsForTheSessionAndItsRequests()
    {
        const PathSession session;
        path().start(); // nothing is loaded
        PathSession::loadPath(0);
        RequestManager::instance().saveSettings();
        RequestManager::instance().saveSettings();
        // Open requests may still change the path, so start() leaves the screen as it is.
        path().start();
        QCOMPARE(shownState(), QString(Enum::STATE_StartScreen));

        // Whoever wants to go on meanwhile does so later, if still there.
        const QObject here;
        auto gone = std::make_unique<QObject>();
        int count = 0;
        // The first argument ties the action to the life of an object. The added numbers tell the
        // two apart: 1 in the end means that only the action of the living object ran, 11 would
        // mean both.
        GuidedLearnPath::afterRequests(&here, [&] { count += 1; });
        GuidedLearnPath::afterRequests(gone.get(), [&] { count += 10; });
        gone.reset();
        FrameClock::instance().advance(2);
        QCOMPARE(count, 0);
        // Two frames alone did not release the action; it takes the answer and then one more
        // frame.
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(count, 1);
        PathSession::loadCards({10});
        path().start();
        QCOMPARE(shownState(), QString(Enum::STATE_Question));
    }

    void theLastStepLeadsToTheFinalOne_data()
    {
        QTest::addColumn<bool>("offline");
        QTest::newRow("online") << false;
        QTest::newRow("offline") << true;
    }

    void theLastStepLeadsToTheFinalOne()
    {
        const PathSession session;
        QFETCH(bool, offline);
        StatusManager::instance().setOfflineMode(offline);
        PathSession::loadPath(8, rightAnswer(26) + rightAnswer(27));
        path().start();
        QVERIFY(path().completed());
        QCOMPARE(path().status(), 100);
        QCOMPARE(TestDataCache::get().runs.size(), 1);
        // Online, the run that names index 9 has to reach the service before the final step is
        // shown. Offline there is no answer to wait for, so the state changes at once.
        if (!offline) {
            QCOMPARE(shownState(), QString(Enum::STATE_StartScreen));
            QVERIFY(session.service->documents.last().contains(uR"(LearnPathStepIndex="9")"_s));
            session.service->answer("<ResultList/>");
            FrameClock::instance().advance();
        }
        QCOMPARE(shownState(), QString(Enum::STATE_FinalStep));
    }

    /// A choice of theory lessons may keep questions out of every step to come.
    void whatWasNeverAskedComesBeforeTheEnd()
    {
        const PathSession session;
        // These belong to the steps 1 and 3, far behind the path. They do not move it back from
        // step 8, but they keep it from being completed and are asked there together.
        PathSession::loadCards({13, 17});
        PathSession::loadPath(8, rightAnswer(26) + rightAnswer(27));
        QVERIFY(!path().completed() && !path().isNiveauCompleted(2));
        path().start();
        QList<qint64> questions = practised();
        std::ranges::sort(questions);
        QCOMPARE(questions, (QList<qint64>{13, 17}));

        // Then the path is finished, also before the student goes on.
        PathSession::loadCards({});
        path().applyPracticeData(*makeRun("8", rightAnswer(13) + rightAnswer(17), "NewQuestionList='true'"));
        QVERIFY(path().completed());
        // The place stays at the last step. completed() goes by what is known, not by the index
        // alone.
        QCOMPARE(path().stepIndex(), 8);
    }

    /// Who has learned everything by topic meets no steps without questions, and chooses no lessons for them.
    void whoKnowsEverythingIsDoneAtAnyStep()
    {
        const PathSession session;
        // The last choice is more than twelve hours old at noon of the 13th, so a new one would be
        // due. The final step has to come before that question.
        SessionData::theoryLessons().loadFromXML(
            TestXml("<T LanguageKey='DE' LastSelection='12.05.2024 23:59'/>"));
        // A wrong answer in the current list outweighs the cards, which say that everything is
        // known. With the right answer below, the path is done although it stands at step 2.
        PathSession::loadPath(2, wrongAnswer(14));
        QVERIFY(!path().completed());
        PathSession::loadPath(2, rightAnswer(14));
        QVERIFY(path().completed());
        path().start();
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(shownState(), QString(Enum::STATE_FinalStep));
    }

    /// New question material may bring questions into steps that are done.
    void newQuestionsLeadBack()
    {
        const PathSession session;
        PathSession::loadPath(8);
        QVERIFY(!path().showResetPositionHint());
        PathSession::loadCards({10, 25});
        // Question 25 belongs to step 7 and 10 to step 0. The path returns to the one in its
        // present level, steps 6 to 8, and not to the very first.
        QCOMPARE(path().stepIndex(), 7);
        QVERIFY(path().showResetPositionHint());
        // The first call shows the message and uses the hint up, so the student is told once.
        QVERIFY(!path().showResetPositionHint());
        RequestManager::instance().saveSettings();
        RequestManager::instance().saveSettings();
        // Saying yes while requests are open does not start at once; the practice begins after the
        // answer and a frame.
        session.screen.messages.last().yes();
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(practised(), QList<qint64>{25});

        // The next student is not told.
        PathSession::loadPath(8);
        // Loading the path at 8 again makes a new hint, as 25 is still unanswered. The reset has
        // to drop it along with the data of the student.
        SessionData::reset(false);
        QVERIFY(!path().showResetPositionHint());
    }

    /// The service keeps no learning state of them.
    void questionsOfClassFLeadNobodyBack()
    {
        const PathSession session;
        // The cards come before the new catalogue, so question 50 gets none. That is the case to
        // be tested: a question without a card.
        PathSession::loadCards({27});
        setEdition(Enum::ApplicationKey_ZUKT);
        SessionData::getQuestionsByProductId(1).loadFromXML(
            TestXml("<L><Q QuestionId='27' Weight='2'/><Q QuestionId='50' Weight='2' LicenseClasses='" +
                    QByteArray::number(FSGroupClass::F) + "'/></L>"));
        SessionData::getTopicTreeByProductId(1).loadTopicTreeFromXML(
            TestXml("<T><Topic TopicId='6'><Question QuestionId='50'/></Topic><Topic TopicId='8'>"
                    "<Question QuestionId='27'/></Topic></T>"));
        PathSession::loadPath(8);
        // Question 50 lies in topic 6 of the same level. If its missing card counted as
        // unanswered, the path would go back to step 6.
        QCOMPARE(path().stepIndex(), 8);
    }

    void theoryLessonsAreChosenBetweenSteps()
    {
        const PathSession session;
        PathSession::loadCards({18}); // of the fifth step
        // Nothing is left to practise in the third step, which only an empty run can tell.
        PathSession::loadPath(1, rightAnswer(12));
        SessionData::theoryLessons().loadFromXML(TestXml(
            "<T LanguageKey='DE' LastSelection='12.05.2024 23:59'><L TheoryLessonId='3' Text='Vorfahrt' "
            "Selected='1'/><L TheoryLessonId='4'/></T>"));
        path().start();
        QCOMPARE(shownState(), QString(Enum::STATE_TheoryLessonSelection));
        QCOMPARE(path().stepIndex(), 2);
        // Step 2 is passed without a question, and one run without questions tells the service so.
        // The path then stops for the choice before it reaches step 4.
        QCOMPARE(session.service->documents.size(), 1);
        QVERIFY(session.service->documents.last().contains(uR"(LearnPathStepIndex="2")"_s));
        session.service->answer("<ResultList/>");
        QCOMPARE(Xml::toBytes(SessionData::theoryLessons().selectionXML().first_child()),
                 "<TheoryLessons><TheoryLesson TheoryLessonId=\"3\"/></TheoryLessons>");

        // Twelve hours must have passed. It is noon.
        SessionData::theoryLessons().loadFromXML(
            TestXml("<T LanguageKey='DE' LastSelection='13.05.2024 00:00'/>"));
        PathSession::loadCards({16});
        path().start();
        QCOMPARE(practised(), QList<qint64>{16});
        // The selection must not stay in the list of states, or leaving the question would lead
        // back to it.
        QCOMPARE(StatusManager::instance().stateList(),
                 QStringList({Enum::STATE_StartScreen, Enum::STATE_Question}));
    }

    void offersTheDrivingVideosOnce_data()
    {
        QTest::addColumn<int>("position");
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("state");
        QTest::newRow("after the fourth step")
            << 3 << u"[Roadlens.Step4Offer]"_s << QString(Enum::STATE_StartScreen);
        QTest::newRow("at the end") << 9 << u"[Roadlens.FinalStepOffer]"_s << QString(Enum::STATE_FinalStep);
    }

    void offersTheDrivingVideosOnce()
    {
        const PathSession session;
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='815' Languages='DE' Roles='A;RoadlensStudent'/>"));
        QFETCH(int, position);
        PathSession::loadCards({18}); // of the fifth step
        // At position 3 this is question 16, which ends the fourth step. At position 9 it would be
        // 28, but no step takes the list, so it has no effect there.
        PathSession::loadPath(position, rightAnswer(10 + 2 * position));
        path().start();
        QCOMPARE(session.screen.messages.size(), 1);
        QTEST(session.screen.messages.last().message, "text");
        QTEST(shownState(), "state");
        // The offer is reported to the service as soon as it is shown, not only when it is
        // accepted.
        QVERIFY(session.service->documents.last().contains(u"Offered"_s));
        session.service->answer("<ResultList/>");
        // A second start must not bring the offer again, so the number of messages stays at 1.
        path().start();
        QCOMPARE(session.screen.messages.size(), 1);

        session.screen.messages.last().yes();
        session.service->answer("<ResultList><Token Url='https://videos.example/1'/></ResultList>");
        QCOMPARE(session.screen.addresses, {QUrl(u"https://videos.example/1"_s)});
    }
};

QTEST_GUILESS_MAIN(TestGuidedLearnPath)
#include "tst_GuidedLearnPath.moc"
