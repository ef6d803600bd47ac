/*
 * Plays whole practice runs against the shared practice container and checks what they leave
 * behind: the current question, the record of the run, the flash cards and the documents sent to
 * the service. Each test first builds a PracticeSession, which stands in for the service, the
 * clock, the student's typing and the message screen. A run begins with start(), is answered and
 * moved through, is stored by updateStatusContainer() and sent by submit(), after which the test
 * plays the service's reply. The container and the data are reached through static SessionData
 * accessors, so a test must load its own XML or settings before the step that relies on them.
 */
#include <QSignalSpy>
#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "OpenQuestionVariant.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

PracticeQuestionContainer &practice()
{
    return SessionData::practiceQuestions();
}

// The kind and id are set first because startPractice() is given only the questions. NaN stands
// for a practice without an id; tests that need a certain topic pass a number such as 5.
void start(int kind, const QList<qint64> &questionIds, double practiceId = qQNaN())
{
    practice().initialize(kind, practiceId);
    practice().startPractice(questionIds);
}

// Narrowing to int is enough for the small ids compared through this helper. The test with ids
// beyond 32 bits looks its questions up by qint64 instead.
int currentId()
{
    return practice().currentQuestion()->questionId();
}

/// Runs on the way to the service or waiting for it.
PracticeDataContainer::Record currentRecord()
{
    // The lookup goes by the kind of practice at the moment of the call. A test that needs the
    // record of an earlier phase has to keep it before it stores the run or changes the mode.
    return SessionData::practiceData().getPracticeData(int(practice().practiceType()));
}

} // namespace

// QTest runs each private slot as a test of its own, except that a slot ending in _data fills the
// rows for the slot named before that ending.
class TestPracticeQuestionContainer : public QObject
{
    Q_OBJECT

private slots:
    /// The mark belongs to the question, and a long practice is stored more than once.
    void aMarkStaysWhateverVariantsThereAre()
    {
        const PracticeSession session;
        const FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
        SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml("<L><C QuestionId='2'/></L>"));
        start(Enum::PRACTICE_FlashCard, {PracticeSession::Variants});
        // mark() toggles, so the first pass sets the mark and the second takes it away. Storing
        // twice per pass shows that a repeated store neither flips the mark back nor loses it.
        for (const bool marked : {true, false}) {
            practice().mark();
            for (int i = 0; i < 2; ++i) {
                practice().updateStatusContainer();
                QCOMPARE(cards.getQuestion(2)->isDifficult(), marked);
            }
        }
    }

    /// The last tap holds, whichever run it was in and whatever was sent in between.
    void aMarkIsWhatTheLastTapMadeOfIt()
    {
        const PracticeSession session;
        FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
        const QByteArray marked = "<L><C QuestionId='2' Usage='1073741824'/></L>";
        cards.loadFromXML(TestXml(marked));
        // Storing has to come before submit(), which sends what is waiting. takeFirst() removes
        // the document, so the next call counts only the marks of its own upload; it also requires
        // that something was sent.
        const auto sentMarks = [&session] {
            practice().updateStatusContainer();
            SessionData::practiceData().submit();
            session.service->answer("<ResultList/>");
            return session.service->documents.takeFirst().count(u"IsDifficult=\"1\""_s);
        };
        // The card is loaded as marked, so two taps take the mark off and put it on again. Exactly
        // one mark is then expected in the document.
        start(Enum::PRACTICE_FlashCard, {PracticeSession::Variants});
        practice().mark();
        practice().mark();
        QCOMPARE(sentMarks(), 1);
        QVERIFY(cards.isDifficult(2));

        // What the service sends before it knows of the tap does not change the mark.
        practice().mark();
        cards.loadFromXML(TestXml(marked));
        QVERIFY(!practice().currentQuestion()->currentVariant()->marked());
        QVERIFY(!cards.isDifficult(2));

        // A run that still waits carries no mark that was taken away since.
        practice().mark();
        // This run is stored but not submitted, so it still waits with its mark on when the topic
        // run begins. The tap in the second run takes the mark off, and the upload must then
        // contain none.
        practice().updateStatusContainer();
        start(Enum::PRACTICE_Topic, {PracticeSession::Variants}, 5);
        QVERIFY(practice().currentQuestion()->currentVariant()->marked());
        practice().mark();
        QCOMPARE(sentMarks(), 0);
        QVERIFY(!cards.isDifficult(2));
    }

    /// Ids grow beyond 32 bits: the question must not turn into number 10, nor the topic into number 5.
    void longIdsReachTheServiceAsTheyAre()
    {
        const PracticeSession session;
        // This is 9007199254740993, the first whole number a double cannot hold: passed through
        // one it would become 9007199254740992, and cut to 32 bits it would become 1.
        constexpr qint64 id = (1LL << 53) + 1;
        SessionData::getQuestionsByProductId(1).loadFromXML(
            TestXml("<L><Q QuestionId='9007199254740993' Type='1' AnswerCount='3' MultipleChoiceAnswers='1'/>"
                    "<Q QuestionId='10' Type='1' AnswerCount='3' MultipleChoiceAnswers='1'/></L>"));
        SessionData::getTopicTreeByProductId(1).loadTopicTreeFromXML(
            TestXml("<T><Topic TopicId='4294967301'><Question QuestionId='9007199254740993'/></Topic><Topic "
                    "TopicId='5'>"
                    "<Question QuestionId='10'/></Topic></T>"));
        FlashCard &cards = SessionData::getFlashCardByProductId(1);
        cards.loadFromXML(TestXml("<L><C QuestionId='9007199254740993'/><C QuestionId='10'/></L>"));
        // The sum is 4294967301, which a double holds exactly but which becomes 5 when cut to 32
        // bits. Topic 5 is in the tree above to catch just that mix-up.
        start(Enum::PRACTICE_Topic, {id}, double((1LL << 32) + 5));
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
        practice().updateStatusContainer();
        SessionData::practiceData().submit();
        const QString sent = session.service->documents.value(0);
        QVERIFY(sent.contains(u"QuestionId=\"9007199254740993\""_s));
        QVERIFY(sent.contains(u"PracticeId=\"4294967301\""_s));
        // Question 10 is in the catalogue and among the cards as well, so an answer booked under
        // the wrong id would show up here.
        QVERIFY(cards.getQuestion(id)->isAnswered() && !cards.getQuestion(10)->isAnswered());
        QVERIFY(SessionData::getTopicTreeByProductId(1).getTopic(5)->getQuestion(10));
    }

    // An open question that gets an answer stays on screen for one more move so that the judgement
    // can be seen. Moving on then looks for unanswered questions, and passes none over once all
    // are answered.
    void goesOnAfterTheAnswerWasShown()
    {
        PracticeSession session;
        start(Enum::PRACTICE_FlashCard, {10, 11, 999, 12});
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_Question));
        // Four ids were given, but 999 has no question and is dropped.
        QCOMPARE(practice().count(), 3);

        // An entry is used up only at a question that is still open: 1 at question 10, nothing at
        // 11 and 2 at 12. The second move leaves the answered question 10 without taking the empty
        // entry.
        session.typed = {u"1"_s, u""_s, u"2"_s};
        const auto move = [](bool forward) {
            practice().move(forward);
            return currentId();
        };
        QCOMPARE(move(true), 10); // answered now: the student sees the judgement
        QCOMPARE(currentRecord()->getAnsweredQuestionCount(true), 1);
        QCOMPARE(move(true), 11);
        QCOMPARE(move(true), 12); // nothing was typed
        QCOMPARE(move(true), 12);
        QCOMPARE(move(true), 11); // round the end, past what is answered
        QVERIFY(!practice().lastQuestionSeen());
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
        QCOMPARE(move(false), 10); // all are answered, so none is passed over
        QCOMPARE(move(false), 12);
        practice().setCurrentIndex(0);
        QVERIFY(practice().lastQuestionSeen());

        // Questions 10 and 11 were answered with 1, which is right; the 2 typed at question 12 is
        // the wrong one.
        QCOMPARE(practice().countCorrectAnswered(), 2);
        QCOMPARE(practice().countWrongAnswered(), 1);
        QCOMPARE(practice().sumErrorPoints(), 3.0);
    }

    // Unknown ids leave no question to show, so the start screen stays. With listOnly the two
    // known questions are loaded and counted, yet the practice does not count as started.
    void entersNothingWithoutQuestions()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_FlashCard, {998, 999});
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_StartScreen));
        practice().initialize(Enum::PRACTICE_FlashCard);
        practice().startPractice({10, 11}, {.listOnly = true});
        QCOMPARE(practice().count(), 2);
        QVERIFY(!practice().started());
    }

    // Leaving a question is what writes its answer, mark and time into the record, so each check
    // follows a setCurrentIndex().
    void recordsAnswersMarksAndTimes()
    {
        PracticeSession session;
        start(Enum::PRACTICE_FlashCard, {1, 3, 10});
        IQuestionVariant *first = practice().currentQuestion()->currentVariant();
        practice().mark();
        first->setLearnTextShown(true);
        PracticeSession::answer(first, u"3"_s);
        session.wait(7s);
        practice().setCurrentIndex(1);
        // Kept for the whole test: entry points into this record, and storing the run at the end
        // puts another one in its place.
        const auto record = currentRecord();
        const PracticeDataQuestion *entry = std::as_const(*record).getQuestion(1);
        QVERIFY(entry->isCorrect());
        QCOMPARE(entry->timeUsed(), 7u);
        QVERIFY(entry->getVariant(0)->isMarked());
        QVERIFY(entry->getVariant(0)->isLearnTextShown());
        QCOMPARE(entry->getVariant(0)->singleChoiceSortArray(), QList({0, 1, 2}));
        QVERIFY(record->isAborted());
        // The unfinished run is already in the cache under its timestamp, but its answer counts as
        // saved only after updateStatusContainer().
        QVERIFY(!first->saved());
        QCOMPARE(TestDataCache::get().runs.value(record->timestamp()), PracticeSession::toBytes(*record));

        // A second look adds its time, and the mark can go again.
        practice().setCurrentIndex(0);
        practice().mark();
        session.wait(3s);
        practice().setCurrentIndex(2);
        // The 7 seconds of the first visit and the 3 of the second add up in the same entry.
        QCOMPARE(entry->timeUsed(), 10u);
        QVERIFY(!entry->getVariant(0)->isMarked());

        practice().updateStatusContainer();
        QVERIFY(first->saved());
        QVERIFY(currentRecord() != record);
    }

    // The result comes from the variant answered last, not from the one on show when the question
    // is left.
    void anAnswerCountsThoughAnotherVariantIsShown()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_VariantTrainer, {PracticeSession::Variants, 10});
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"12"_s);
        practice().nextVariant();
        practice().setCurrentIndex(1);
        // Fetched once and read twice: leaving the question again changes the result within this
        // same entry.
        const PracticeDataQuestion *entry =
            std::as_const(*currentRecord()).getQuestion(PracticeSession::Variants);
        QVERIFY(entry->isCorrect());

        // Nor does a look back at an earlier answer count.
        practice().setCurrentIndex(0);
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"3"_s);
        practice().previousVariant();
        practice().setCurrentIndex(1);
        QVERIFY(!entry->isCorrect());
    }

    void eachTopicHasARecordOfItsOwn()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_Topic, {10, 11}, 5);
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
        practice().setCurrentIndex(1);
        // The first practice was left without its end.
        start(Enum::PRACTICE_Topic, {12, 13}, 6);
        // Both runs are of the same kind and only their ids differ. Starting topic 6 was enough to
        // put the run of topic 5 among those to be sent, without a call to
        // updateStatusContainer().
        SessionData::practiceData().submit();
        QVERIFY(session.service->documents.value(0).contains(u"PracticeId=\"5\""_s));
    }

    void uploadsByItself_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<int>("answers");
        QTest::addColumn<int>("minutes");
        QTest::addColumn<int>("uploads");

        // Ten answers are enough at once, and a single one is enough after eleven minutes. Nine at
        // once are too few, and time alone sends nothing. The last row passes both limits, yet its
        // edition uploads nothing by itself.
        QTest::newRow("nine answers") << QString() << 9 << 0 << 0;
        QTest::newRow("ten answers") << QString() << 10 << 0 << 1;
        QTest::newRow("one answer, eleven minutes") << QString() << 1 << 11 << 1;
        QTest::newRow("no answer, eleven minutes") << QString() << 0 << 11 << 0;
        QTest::newRow("not in this edition") << QString(Enum::ApplicationKey_ZUKT) << 12 << 11 << 0;
    }

    void uploadsByItself()
    {
        // Fetched ahead of the other columns because the session takes the edition in its
        // constructor.
        QFETCH(QString, edition);
        PracticeSession session(edition);
        QFETCH(int, answers);
        QFETCH(int, minutes);
        // Fourteen questions leave room for the row with twelve answers: its loop ends at index
        // 12, so the last step to 13 still changes the question after the clock has moved on.
        start(Enum::PRACTICE_FlashCard, {10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23});
        for (int i = 0; i < answers; ++i) {
            PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
            practice().setCurrentIndex(i + 1);
        }
        session.wait(std::chrono::minutes(minutes));
        practice().setCurrentIndex(13);
        QTEST(int(session.service->documents.size()), "uploads");
    }

    void startsFromWhatIsStored_data()
    {
        QTest::addColumn<int>("kind");
        QTest::addColumn<double>("practiceId");
        QTest::newRow("topic") << int(Enum::PRACTICE_Topic) << 5.0;
        QTest::newRow("guided learning path") << int(Enum::PRACTICE_GuidedLearnPath) << qQNaN();
    }

    void startsFromWhatIsStored()
    {
        const PracticeSession session;
        // Adjacent raw strings are joined as they stand, so the blank that opens the second one is
        // needed to keep the attributes apart.
        SessionData::getTopicTreeByProductId(1).loadTopicTreeFromXML(TestXml(
            R"(<T TopicType="x"><Topic TopicId="5"><Question QuestionId="2" VariantId="2" IsAnswered="True")"
            R"( MultipleChoiceAnswer="2" MultipleChoiceSortArray="2;1;0"/></Topic></T>)"));
        // Both sources are loaded for both rows, and the kind of practice decides which is read.
        // Here the variant marked as latest answered has to be picked, not the first one listed.
        SessionData::guidedLearnPath().loadDataFromXML(TestXml(
            R"(<P><S><Question QuestionId="2"><V VariantId="1"/><V VariantId="2" IsLatestAnswered="1")"
            R"( MultipleChoiceAnswer="2"/></Question></S></P>)"));
        QFETCH(int, kind);
        QFETCH(double, practiceId);
        start(kind, {2, 10}, practiceId);
        const IQuestionVariant *variant = PracticeSession::question(2)->currentVariant();
        QCOMPARE(variant->variantId(), 2);
        QVERIFY(variant->answered());
        QVERIFY(!variant->correct());
        // Question 2 comes with a stored answer, though a wrong one, so the run opens at the first
        // question still unanswered.
        QCOMPARE(currentId(), 10);
    }

    // The record is complete as soon as the run starts, with one variant for each question, before
    // anything is answered.
    void aGuidedRunHoldsEveryQuestion()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_GuidedLearnPath, {10, 11, 12});
        const auto &questions = currentRecord()->questionList();
        QCOMPARE(questions.size(), 3u);
        QVERIFY(std::ranges::all_of(questions,
                                    [](const auto &entry) { return entry.variantList().size() == 1; }));
    }

    void goesOnlineForMoreQuestions()
    {
        PracticeSession session;
        // With an allowance of one, the answer to question 10 uses it up, and the step to question
        // 11 is held back behind a message.
        SessionData::settings().set(u"General.OfflineQuestionCount"_s, u"1"_s);
        StatusManager::instance().setOfflineMode(true);
        start(Enum::PRACTICE_FlashCard, {10, 11});
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
        practice().updateStatusContainer({.interim = true});
        practice().setCurrentIndex(1);
        QCOMPARE(currentId(), 10);
        QCOMPARE(session.screen.messages.size(), 1);

        session.screen.messages.takeLast().yes();
        QCOMPARE(session.service->documents.size(), 1);
        // Agreeing sends the stored answer, but the question changes only after the reply. The run
        // is stored once more while that request is open, and the step held back must survive it.
        QCOMPARE(currentId(), 10);
        practice().updateStatusContainer();
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(currentId(), 11);
    }

    void entersAPracticeOnceThereIsAnAllowance()
    {
        PracticeSession session;
        // With no allowance at all, even entering the practice is held back. The start is not
        // lost: it goes through after the student agrees, the service replies and a frame passes.
        SessionData::settings().set(u"General.OfflineQuestionCount"_s, u"0"_s);
        StatusManager::instance().setOfflineMode(true);
        start(Enum::PRACTICE_FlashCard, {10, 11});
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_StartScreen));
        session.screen.messages.takeLast().yes();
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_Question));
        QCOMPARE(currentId(), 10);
    }

    // The ids run from 10 to 39. Five wrong answers go to 10 to 14 and ten right ones to 15 to 24,
    // and the last answered question stays current. Asking for 100 with 15 left stops at 39.
    void answersByItself()
    {
        const PracticeSession session;
        QList<qint64> ids(30);
        std::iota(ids.begin(), ids.end(), 10);
        start(Enum::PRACTICE_FlashCard, ids);
        practice().autoAnswer(false, 5);
        practice().autoAnswer(true, 10);
        QCOMPARE(practice().countCorrectAnswered(), 10);
        QCOMPARE(practice().countWrongAnswered(), 5);
        QCOMPARE(currentId(), 24);
        practice().autoAnswer(true, 100);
        QVERIFY(practice().allAnswered());
        QCOMPARE(currentId(), 39);
    }

    void reviewsAnswersAndRatings()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_Topic, {10, 4, 11});
        // The cast is unchecked, so question 4 has to remain an open question in the test data.
        auto *open = static_cast<OpenQuestionVariant *>(PracticeSession::question(4)->currentVariant());
        PracticeSession::answer(PracticeSession::question(10)->currentVariant(), u"1"_s);
        PracticeSession::answer(open, u"slowly"_s);
        const auto answers = currentRecord();

        // A review of ratings takes in only the open question, so it is complete at once.
        // REVIEW_All starts over at question 10 and is complete after two moves.
        practice().setReviewMode(Enum::REVIEW_Rating);
        QCOMPARE(currentId(), 4);
        QVERIFY(practice().allReviewed());
        open->saveStudentRating(3);
        practice().setReviewMode(Enum::REVIEW_All);
        QCOMPARE(currentId(), 10);
        QVERIFY(!practice().allReviewed());
        practice().move(true);
        practice().move(true);
        QVERIFY(practice().allReviewed());

        // What a review finds out has a record of its own.
        const auto review = SessionData::practiceData().getPracticeData(Enum::PRACTICE_Review);
        QVERIFY(review != answers);
        QCOMPARE(std::as_const(*review).getQuestion(4)->studentRating(), 3.0);
        QVERIFY(!std::as_const(*review).getQuestion(4)->isAnswered());
    }

    void aReviewGoesOnFromAnotherVariant()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_FlashCard, {PracticeSession::Variants, 10});
        practice().autoAnswer(true, 2);
        practice().setReviewMode(Enum::REVIEW_All);
        // Looking at another variant during the review must not count as a step: the next move
        // still leads to question 10 and completes the review.
        practice().nextVariant();
        practice().move(true);
        QCOMPARE(currentId(), 10);
        QVERIFY(practice().allReviewed());
    }

    void outlivesAReloadOfTheCatalogue()
    {
        const PracticeSession session;
        start(Enum::PRACTICE_FlashCard, {10, 11});
        // The new list gives question 10 another right answer and leaves 11 out. The running
        // practice must still be able to record an answer and reach 11.
        SessionData::getQuestionsByProductId(1).loadFromXML(
            TestXml("<L><Q QuestionId='10' Type='1' AnswerCount='3' MultipleChoiceAnswers='2'/></L>"));
        PracticeSession::answer(practice().currentQuestion()->currentVariant(), u"1"_s);
        practice().move(true);
        QCOMPARE(currentId(), 11);
        QVERIFY(std::as_const(*currentRecord()).getQuestion(10)->isAnswered());
    }

    void aPresentingHostSeesAnswersAtOnce()
    {
        PracticeSession session;
        SessionData::config().set(u"presentationSystemMode"_s, u"on"_s);
        start(Enum::PRACTICE_FlashCard, {10, 11});
        // NaN means that no review is on. It compares unequal even to itself, hence qIsNaN()
        // instead of QCOMPARE.
        QVERIFY(qIsNaN(practice().reviewMode()));
        // Created after the start so that only signals caused by saving the answer are counted.
        const QSignalSpy changed(&practice(), &IQuestionContainer::questionChanged);
        session.typed = {u"1"_s};
        practice().saveCurrentAnswer();
        QCOMPARE(changed.size(), 1);
        QCOMPARE(practice().reviewMode(), double(Enum::REVIEW_All));
        QVERIFY(practice().allReviewed());
        // Question 11 has no answer yet, so moving there ends the review that saving had switched
        // on.
        practice().setCurrentIndex(1);
        QVERIFY(qIsNaN(practice().reviewMode()));
    }

    // With this setting the start waits for the service: the practice is not started until the
    // reply arrives.
    void asksForPermissionBeforeAnExamination()
    {
        PracticeSession session;
        SessionData::config().set(u"pretestSystem"_s, u"true"_s);
        start(Enum::PRACTICE_FlashCard, {10, 11});
        QVERIFY(!practice().started());
        session.service->answer("<ResultList/>");
        QVERIFY(practice().started());

        // An answer for a practice that is over starts nothing.
        start(Enum::PRACTICE_FlashCard, {10, 11});
        // Initialising again while the request is open makes that request outdated, so its reply
        // must start neither the old practice nor the new one.
        practice().initialize(Enum::PRACTICE_Topic, 5);
        session.service->answer("<ResultList/>");
        QVERIFY(!practice().started());
    }
};

// Runs the tests with a QCoreApplication, so no display is needed. The moc file is included below
// because a class with Q_OBJECT is defined in this source file.
QTEST_GUILESS_MAIN(TestPracticeQuestionContainer)
#include "tst_PracticeQuestionContainer.moc"
