/*
 * Checks the topic tree: its counts, selection and names, and how it takes over the answers of a
 * run, and then the knowledge kept for each licence class. Catalogue, flash cards and tree come
 * from SessionData for the same product and are used together: the catalogue tells what is right,
 * the tree holds the answers given within a topic, and the cards supply the flash card shares. The
 * catalogue is loaded once, while init reloads cards and tree before each test because the tests
 * change them. Expected numbers can all be traced from the XML constants below.
 */
#include <QSignalSpy>
#include <QTest>

#include "BaseNodeData.h"
#include "EbookChapters.h"
#include "Enum.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "PracticeByKnowledgeContainer.h"
#include "PracticeData.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestXml.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

// Question 1 stands in topics 11 and 12 but is answered in 11 alone, so each place keeps its own
// answer. Question 9 lies outside the topics.
const QByteArray topics = R"(<Topics TopicType="BrindlePractice"><Question QuestionId="9"/>
    <Topic TopicId="1"><Topic TopicId="11">
            <Question QuestionId="1" IsAnswered="True" SingleChoiceAnswer="1"/>
            <Question QuestionId="2" VariantId="1" IsAnswered="True" MultipleChoiceAnswer="1"/></Topic>
        <Questionnaire TopicId="12"><Question QuestionId="3"/><Question QuestionId="1"/></Questionnaire></Topic>
    <Topic TopicId="2"><Question QuestionId="4" IsAnswered="True" OpenAnswer="So"/><Question QuestionId="77"/></Topic>
    </Topics>)";

// The meaning of practiceId goes with the type: a topic id for topic and questionnaire runs, a
// licence class number for practice by knowledge.
std::shared_ptr<PracticeData> run(int practiceType, int practiceId, const QByteArray &questions)
{
    return PracticeData::fromXML(
        TestXml("<Questions ProductId=\"1\" PracticeType=\"" + QByteArray::number(practiceType) +
                "\" PracticeId=\"" + QByteArray::number(practiceId) + "\">" + questions + "</Questions>"));
}

/// Question 2 answered twice, rightly at last, and question 3 wrongly.
const QByteArray answers = R"(<Question QuestionId="2"><Variant VariantId="1" MultipleChoiceAnswer="1"/>
    <Variant VariantId="0" MultipleChoiceAnswer="2" IsLatestAnswered="1"/></Question>
    <Question QuestionId="3"><Variant VariantId="0" NumericAnswer1="4" IsLatestAnswered="1"/></Question>)";

} // namespace

class TestTopicTree : public QObject
{
    Q_OBJECT

private:
    // Declared first, so that it exists when the two references below are fetched from
    // SessionData.
    TestApplication m_application;
    FlashCard &m_flashCard = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
    TopicTreeContainer &m_tree = SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK);

    /// Right, wrong, open and unanswered.
    static QList<int> counts(const Topic &topic)
    {
        return {topic.correctCount(), topic.wrongCount(), topic.openCount(), topic.notAnsweredCount()};
    }

private slots:
    void initTestCase()
    {
        FrameClock::instance().setManual(true);
        SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7'/>"));
        // Question 2 wants 2 in both variants and question 3 wants 5, so in the run above 2 is
        // right and 4 is wrong.
        SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml(R"(<L><Q QuestionId="1" SingleChoiceAnswers="1"/>
                <Q QuestionId="2" Type="1"><V MultipleChoiceAnswers="2"/><V VariantId="1" MultipleChoiceAnswers="2"/></Q>
                <Q QuestionId="3" Type="2" AnswerCount="1" NumericAnswer1="5"/><Q QuestionId="4" Type="3"/></L>)"));
    }
    void init()
    {
        m_flashCard.loadFromXML(TestXml(R"(<L><Q QuestionId="1" Flags="192"/><Q QuestionId="2" Flags="64"/>
            <Q QuestionId="3"/><Q QuestionId="4" Flags="320"/></L>)"));
        m_tree.loadTopicTreeFromXML(TestXml(topics));
        FrameClock::instance().advance();
    }
    void cleanup()
    {
        m_tree.cleanup();
        m_tree.cleanupTexts();
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
    }

    void countsTheAnswers()
    {
        QCOMPARE(m_tree.topicTree().size(), 2);
        // Levels start at -1 for a topic at the top, which puts the ones below it at 0.
        QCOMPARE(m_tree.getTopic(1)->level(), -1);
        QCOMPARE(m_tree.getTopic(12)->level(), 0);
        // Question 1 was answered with 1, which is right, and variant 1 of question 2 with 1 where
        // 2 is wanted.
        QCOMPARE(counts(*m_tree.getTopic(11)), (QList<int>{1, 1, 0, 0}));
        // The parent adds the two unanswered questions of topic 12 to the counts of topic 11.
        QCOMPARE(counts(*m_tree.getTopic(1)), (QList<int>{1, 1, 0, 2}));
        // The catalogue no longer holds question 77.
        QCOMPARE(counts(*m_tree.getTopic(2)), (QList<int>{0, 0, 1, 0}));
        QCOMPARE(m_tree.getTopic(2)->questions().size(), 1);
        // Four places below topic 1 and one in topic 2. Question 1 counts twice, question 9 not at
        // all.
        QCOMPARE(m_tree.totalCount(), 5);
        QCOMPARE(m_tree.answeredCount(), 3);
        QCOMPARE(m_tree.getTopic(1)->allQuestions().size(), 4);
        const auto topic = m_tree.getTopic(1);
        // The shares come from the flash cards, not from the answers in the tree. The four places
        // hold questions 1, 2, 3 and 1 again, and the card of question 1 is right, so it counts in
        // both places: 2 of 4, though the tree itself counts one right answer.
        QCOMPARE(topic->correctFlashCardPercentage(), 50);
        // One of four was never answered.
        QCOMPARE(topic->wrongFlashCardPercentage(), 25);
    }

    void countsWhatATrainerPractises()
    {
        StatusManager::instance().goToState(Enum::STATE_bGQ_OpenQuestionsTrainer);
        // Reset after the change of state, so that the topic counts anew under it. Questions 1, 2
        // and 3 are not open ones, which leaves 0 and a share that is not a number.
        m_tree.getTopic(1)->resetValues();
        QCOMPARE(m_tree.getTopic(1)->totalCount(), 0);
        QVERIFY(qIsNaN(m_tree.getTopic(1)->correctFlashCardPercentage()));
        QCOMPARE(m_tree.getTopic(2)->totalCount(), 1);
    }

    void aNewTreeHasNewTotals()
    {
        // The total is read before the new tree comes, so a value kept from the old one would show
        // up below as 1 instead of 0.
        QCOMPARE(m_tree.correctCount(), 1);
        const auto held = m_tree.getTopic(11);
        m_tree.setSelectedTopicId(12);
        m_tree.loadTopicTreeFromXML(TestXml(
            R"(<Topics><Topic TopicId="1"><Topic TopicId="12"><Question QuestionId="1"/></Topic></Topic></Topics>)"));
        QCOMPARE(m_tree.correctCount(), 0);
        QCOMPARE(m_tree.totalCount(), 1);
        // The selection stays, and so does a topic that a run still holds, with those above it.
        QCOMPARE(m_tree.getSelectedLeafNode()->topicId(), 12);
        QVERIFY(m_tree.getTopic(1)->selected());
        QVERIFY(!m_tree.getTopic(11));
        QCOMPARE(held->parent()->topicId(), 1);
        QCOMPARE(held->correctCount(), 1);
    }

    void selects()
    {
        m_tree.getTopic(12)->setSelected(true);
        QVERIFY(m_tree.getTopic(1)->selected());
        // Taking back the choice of a child leaves its parent selected. With no leaf selected,
        // there is then no selected leaf node to return.
        m_tree.getTopic(12)->setSelected(false);
        QVERIFY(m_tree.getTopic(1)->selected());
        QVERIFY(!m_tree.getSelectedLeafNode());
        m_tree.clearSelection();
        QVERIFY(!m_tree.getTopic(1)->selected());

        // A plain node does not select its parent. It keeps its own mark but reports itself
        // selected only once the parent is selected too. The child holds a pointer to the parent,
        // so the parent is declared first and destroyed last.
        BaseNodeData parent(u"a"_s, 0, nullptr);
        BaseNodeData child(u"b"_s, 1, &parent);
        child.setSelected(true);
        QVERIFY(!child.selected());
        parent.setSelected(true);
        QVERIFY(child.selected());
    }

    void takesOverTheAnswersOfARun_data()
    {
        QTest::addColumn<int>("practiceType");
        QTest::addColumn<int>("practiceId");
        QTest::addColumn<QList<int>>("first");
        QTest::addColumn<QList<int>>("second");
        // Question 2 turns from wrong to right in topic 11. The answer to question 3 is not taken
        // over, since topic 12 was not the one practised.
        QTest::newRow("topic") << Enum::PRACTICE_Topic << 11 << QList<int>{2, 0, 0, 0}
                               << QList<int>{0, 0, 0, 2};
        // Here question 3 becomes wrong in topic 12, while question 2 in topic 11 keeps its old
        // wrong answer.
        QTest::newRow("another topic")
            << Enum::PRACTICE_Questionnaire << 12 << QList<int>{1, 1, 0, 0} << QList<int>{0, 1, 0, 1};
        // No topic has the id 99, so both keep their counts.
        QTest::newRow("unknown topic")
            << Enum::PRACTICE_Topic << 99 << QList<int>{1, 1, 0, 0} << QList<int>{0, 0, 0, 2};
        // A guided run is not tied to one topic: both answers are taken over wherever their
        // questions stand.
        QTest::newRow("guided learning")
            << Enum::PRACTICE_GuidedLearnPath << 0 << QList<int>{2, 0, 0, 0} << QList<int>{0, 1, 0, 1};
    }
    void takesOverTheAnswersOfARun()
    {
        QFETCH(int, practiceType);
        QFETCH(int, practiceId);
        QCOMPARE(m_tree.totalCount(), 5);
        const QSignalSpy changed(&m_tree, &TopicTreeContainer::change);
        m_tree.applyPracticeData(*run(practiceType, practiceId, answers));
        FrameClock::instance().advance();
        // One signal for the whole run, and the row with the unknown topic expects it as well,
        // although its counts stay as they were.
        QCOMPARE(changed.size(), 1);
        QTEST(counts(*m_tree.getTopic(11)), "first");
        QTEST(counts(*m_tree.getTopic(12)), "second");
    }

    void namesTopics()
    {
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        // The active language wins whatever the order of loading: topic 11 stays Speed after the
        // German texts arrive. Topic 12 has no English name and falls back to the German one, and
        // topic 17 has none at all and shows its id.
        m_tree.loadTopicTextsFromXML(TestXml(R"(<T LanguageKey="EN"><T TopicId="11" Name="Speed"/></T>)"));
        m_tree.loadTopicTextsFromXML(TestXml(
            R"(<T LanguageKey="DE"><T TopicId="11" Name="Tempo"/><T TopicId="12" Name="Licht"/></T>)"));
        QCOMPARE(m_tree.getTopic(11)->text(), u"Speed"_s);
        QCOMPARE(m_tree.getTopic(12)->text(), u"Licht"_s);
        QCOMPARE(m_tree.getTopicText(17), u"[TopicId: 17]"_s);

        // In this edition a topic text can come from the chapters of the e-book instead of the
        // loaded texts.
        setEdition(Enum::ApplicationKey_GPYK);
        m_tree.loadTopicTreeFromXML(TestXml(R"(<Topics TopicType="CorvelPractice"/>)"));
        QCOMPARE(m_tree.getTopicText(2000006), EbookChapters::instance().mofaBookChapters().last().name);
        QCOMPARE(EbookChapters::instance().getTopicNameById(1000007)->classPage, u"B 129"_s);
        QVERIFY(!EbookChapters::instance().getTopicNameById(1000021));
        // cleanup does not touch the edition, so it is put back here.
        setEdition({});
    }

    void keepsTheKnowledgeOfEachClass()
    {
        PracticeByKnowledgeContainer knowledge;
        QCOMPARE(knowledge.totalCount(), 0);
        // Two entries share the class number 8192 and differ in their key. The one with key G
        // becomes the basic status, and the other two make up the list. Unanswered are one
        // question in G, two in B and one in C, which makes 4.
        knowledge.loadFromXML(TestXml(R"(<L><S LicenseClasses="8192" LicenseClassesKey="G">
                <Question QuestionId="1" IsAnswered="True" SingleChoiceAnswer="1"/><Question QuestionId="2"/></S>
            <S LicenseClasses="2147483648" LicenseClassesKey="B"><Question QuestionId="2"/><Question QuestionId="3"/></S>
            <S LicenseClasses="8192" LicenseClassesKey="C"><Question QuestionId="3"/></S></L>)"));
        QCOMPARE(knowledge.basicKnowledgeStatus()->key(), u"G"_s);
        QCOMPARE(knowledge.knowledgeStatusList().size(), 2);
        QCOMPARE(knowledge.correctCount(), 1);
        QCOMPARE(knowledge.unansweredCount(), 4);

        // The run is for class 8192. Question 2 is now right in G, beside question 1, which makes
        // 2.
        knowledge.applyPracticeData(*run(Enum::PRACTICE_ByKnowledge, 8192, answers));
        QCOMPARE(knowledge.basicKnowledgeStatus()->correct(), 2);
        // This class number is too large for a signed 32-bit int and is passed as a double.
        QCOMPARE(knowledge.getKnowledgeStatus(2147483648.0)->notAnswered(), 2);
        // Question 3 was answered wrongly in the run, but the entry with key C, which holds it
        // under the same class number, does not take that over.
        QCOMPARE(knowledge.wrongCount(), 0);

        // Loading replaces all entries. Without the key G there is no basic status, and the old
        // class number is no longer found.
        knowledge.loadFromXML(TestXml(R"(<L><S LicenseClasses="4" LicenseClassesKey="B"/></L>)"));
        QVERIFY(!knowledge.basicKnowledgeStatus());
        QVERIFY(!knowledge.getKnowledgeStatus(8192));
    }
};

QTEST_GUILESS_MAIN(TestTopicTree)
#include "tst_TopicTree.moc"
