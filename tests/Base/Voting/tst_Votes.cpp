/*
 * Feeds small XML snippets to VotingParser and checks the elements and votes that come back
 * against results worked out by hand. The helpers vote() and element() do the parsing, so a test
 * needs only the XML and the expected value. Data-driven tests pair a _data slot, which fills the
 * table, with a slot of the same name that runs once per row. The later tests hand whole lists of
 * votes to the answers, topics and attempts of an element, which count them and signal a change.
 */
#include <QSignalSpy>
#include <QTest>

#include "BlendedLearningElement.h"
#include "BlendedLearningVote.h"
#include "MultipleChoiceElement.h"
#include "MultipleChoiceVote.h"
#include "SessionData.h"
#include "SortElement.h"
#include "SortVote.h"
#include "StringTableContainer.h"
#include "TestXml.h"
#include "TextElement.h"
#include "TextVote.h"
#include "VotingParser.h"

using namespace Qt::StringLiterals;

/// The questions of a vote in class, the students' answers to them, and what both say of the class.
class TestVotes : public QObject
{
    Q_OBJECT

private slots:
    void readsEachType_data();
    void readsEachType();
    void readsTheCommonFields();
    void writesVotes_data();
    void writesVotes();
    void judges_data();
    void judges();
    void knowsWhoVoted();
    void countsVotesForOptions();
    void summarisesFinalTests();

private:
    // The cast gives null when the parser returns nothing or a vote of another class, so the tests
    // can check for null directly. The login comes before the full name in the braces;
    // knowsWhoVoted() relies on that order.
    template <typename VoteClass = VoteBase>
    static std::shared_ptr<VoteClass> vote(const QString &data)
    {
        return std::dynamic_pointer_cast<VoteClass>(
            VotingParser::parseVote({data, u"anna"_s, u"Anna Bell"_s}));
    }
    // The 12 is handed to the parser as the id of the element, and readsEachType() expects it back
    // from id().
    static std::shared_ptr<ElementBase> element(const QByteArray &data)
    {
        return VotingParser::parseVotingElement(TestXml(data), 12);
    }

    // The right options are 0 and 2, so a vote must name both of them and leave out 1.
    static constexpr auto Choice = "<e type='3'><a index='0' text='A' correct='true'/><a index='1' text='B'/>"
                                   "<a index='2' text='C' correct='true'/></e>";
    // The sortIndex is the place where an option belongs: B comes first, then C, then A. The
    // options stand in another order here, so a mix-up of index and sortIndex shows in the
    // results.
    static constexpr auto Order =
        "<e type='4'><a index='0' text='A' sortIndex='2'/>"
        "<a index='1' text='B' sortIndex='0'/><a index='2' text='C' sortIndex='1'/></e>";
};

void TestVotes::readsEachType_data()
{
    // An empty expected name means that the parser must return null. This holds for type 5, for
    // the unknown type 8 and for a missing type.
    QTest::addColumn<QByteArray>("type");
    QTest::addColumn<QByteArray>("expected");
    QTest::newRow("numeric") << QByteArray("1") << QByteArray(typeid(NumericElement).name());
    QTest::newRow("text") << QByteArray("2") << QByteArray(typeid(TextElement).name());
    QTest::newRow("multiple choice") << QByteArray("3") << QByteArray(typeid(MultipleChoiceElement).name());
    QTest::newRow("sort") << QByteArray("4") << QByteArray(typeid(SortElement).name());
    QTest::newRow("buzzer") << QByteArray("5") << QByteArray();
    QTest::newRow("single choice") << QByteArray("6") << QByteArray(typeid(SingleChoiceElement).name());
    QTest::newRow("course") << QByteArray("7") << QByteArray(typeid(BlendedLearningElement).name());
    QTest::newRow("unknown") << QByteArray("8") << QByteArray();
    QTest::newRow("none") << QByteArray() << QByteArray();
}

void TestVotes::readsEachType()
{
    QFETCH(const QByteArray, type);
    const auto found = element("<e type='" + type + "'/>");
    // Calling typeid on an object behind a base pointer gives its real class. On a null pointer it
    // would throw std::bad_typeid, so the null case is turned into an empty name first.
    const ElementBase *object = found.get();
    QTEST(object ? QByteArray(typeid(*object).name()) : QByteArray(), "expected");
    if (object) {
        QCOMPARE(found->id(), 12);
        QCOMPARE(found->type(), type.toInt());
    }
}

void TestVotes::readsTheCommonFields()
{
    // An element with nothing but a type shows the defaults: 300 for the timer, the same for
    // pcptimer, no image, and NaN for a fade that was not given.
    const auto bare = element("<e type='2'/>");
    QCOMPARE(bare->timer(), 300.0);
    QCOMPARE(bare->pcptimer(), 300.0);
    QVERIFY(bare->image().isNull());
    QVERIFY(!bare->imageWithBorder());
    QVERIFY(qIsNaN(bare->fade()));

    // Each attribute here has a twist. The escaped question comes back with a plain "<", pcptimer
    // follows the timer of 60, bigImage='True' with a capital letter reads as false, and an empty
    // fade is 0, unlike the missing one above, which is NaN.
    const auto full = element("<e type='1' question='How &lt; far?' timer='60' image='Photo.JPG' fade=''"
                              " bigImage='True' solutionImage='s.png'><a text='km' correct='12.5'/></e>");
    QCOMPARE(full->question(), u"How < far?"_s);
    QCOMPARE(full->pcptimer(), 60.0);
    QVERIFY(full->imageWithBorder());
    QVERIFY(!full->bigImage());
    QCOMPARE(full->solutionImage(), u"s.png"_s);
    QCOMPARE(full->fade(), 0.0);
    // A cast to a reference throws std::bad_cast if the parser made another class, so no null
    // check is needed.
    const auto &number = dynamic_cast<const NumericElement &>(*full);
    QCOMPARE(number.answerText(), u"km"_s);
    QCOMPARE(number.correctNumber(), 12.5);
}

void TestVotes::writesVotes_data()
{
    QTest::addColumn<std::shared_ptr<VoteBase>>("vote");
    QTest::addColumn<bool>("isAnswered");
    QTest::addColumn<QString>("expected");
    const auto text = std::make_shared<TextVote>();
    text->setAnswer(u"<a> & \"b\""_s);
    // An empty answer counts as not answered, but the attribute is still written, as answer="".
    const auto nothing = std::make_shared<NumericVote>();
    nothing->setAnswer({});
    const auto choice = std::make_shared<MultipleChoiceVote>();
    choice->addAnswer(0);
    choice->addAnswer(2);
    // The order is written even though the student has not touched it. Only the isAnswered flag
    // tells it from a real answer, and the Answer tags keep the order of the addAnswer() calls: 2,
    // then 0.
    const auto sort = std::make_shared<SortVote>();
    sort->setIsAnswered(false);
    sort->addAnswer(2);
    sort->addAnswer(0);
    // The values must go into the row in the order and with the types of the columns above, since
    // QFETCH and QTEST look them up by column name and type.
    const auto add = [](const char *name, std::shared_ptr<VoteBase> vote, bool isAnswered,
                        const QString &expected) { QTest::newRow(name) << vote << isAnswered << expected; };
    // The characters <, & and the quotation mark are escaped, while > stays as it is. A change to
    // the escaping breaks this exact comparison.
    add("text", text, true, uR"(<TextVote answer="&lt;a> &amp; &quot;b&quot;"/>)"_s);
    add("no number", nothing, false, uR"(<NumericVote answer=""/>)"_s);
    add("choice", choice, true,
        uR"(<MultipleChoiceVote><Answer index="0"/><Answer index="2"/></MultipleChoiceVote>)"_s);
    add("no choice", std::make_shared<SingleChoiceVote>(), false, u"<SingleChoiceVote/>"_s);
    add("untouched order", sort, false,
        uR"(<SortVote isAnswered="false"><Answer sortIndex="2"/><Answer sortIndex="0"/></SortVote>)"_s);
}

void TestVotes::writesVotes()
{
    // The local variable hides the member function of the same name, so the helper has to be
    // called through this->.
    QFETCH(const std::shared_ptr<VoteBase>, vote);
    QTEST(vote->isAnswered(), "isAnswered");
    QTEST(vote->toXMLString(), "expected");
    // The service gives it back as it came.
    QCOMPARE(this->vote(vote->toXMLString())->toXMLString(), vote->toXMLString());
}

void TestVotes::judges_data()
{
    QTest::addColumn<QByteArray>("element");
    QTest::addColumn<QString>("vote");
    QTest::addColumn<bool>("isCorrect");
    const auto add = [](const char *name, const QByteArray &element, const QString &vote, bool isCorrect) {
        QTest::newRow(name) << element << vote << isCorrect;
    };
    // The literal is split because a hex escape takes every hex digit that follows. Without the
    // break, the e of "Straße" would become part of \x9f. The two bytes are the ß in UTF-8.
    const QByteArray text = "<e type='2'><a correct='Stra\xc3\x9f"
                            "e'/></e>";
    // Upper and lower case make no difference to a text answer, but a blank at the end does, as
    // the next row shows.
    add("text in other letters", text, u"<TextVote answer='STRAßE'/>"_s, true);
    add("text with a blank behind it", text, u"<TextVote answer='Straße '/>"_s, false);
    // 12,50 equals 12,5 in value and still counts as wrong, so another way of writing the number
    // is not accepted.
    const QByteArray number = "<e type='1'><a correct='12,5'/></e>";
    add("number", number, u"<NumericVote answer='12,5'/>"_s, true);
    add("number written otherwise", number, u"<NumericVote answer='12,50'/>"_s, false);

    // The options may come in any order: 2 and 0 match the right 0 and 2. The next two rows show
    // that the set must be exact, with no option missing and none added.
    add("all right options", Choice,
        u"<MultipleChoiceVote><Answer index='2'/><Answer index='0'/></MultipleChoiceVote>"_s, true);
    add("an option too few", Choice, u"<MultipleChoiceVote><Answer index='0'/></MultipleChoiceVote>"_s,
        false);
    add("an option too many", Choice,
        u"<MultipleChoiceVote><Answer index='0'/><Answer index='1'/><Answer index='2'/></MultipleChoiceVote>"_s,
        false);
    const QByteArray single = "<e type='6'><a index='0'/><a index='1' correct='true'/></e>";
    add("single choice", single, u"<SingleChoiceVote><Answer index='1'/></SingleChoiceVote>"_s, true);
    add("no choice", single, u"<SingleChoiceVote/>"_s, false);

    // A vote lists the sortIndex of the options in the order the student put them. 0, 1, 2
    // therefore means B, C, A, which is right.
    add("order", Order,
        u"<SortVote><Answer sortIndex='0'/><Answer sortIndex='1'/><Answer sortIndex='2'/></SortVote>"_s,
        true);
    add("other order", Order,
        u"<SortVote><Answer sortIndex='2'/><Answer sortIndex='1'/><Answer sortIndex='0'/></SortVote>"_s,
        false);
    // Both options given are at their right places, but the third is missing, so the order as a
    // whole is not correct.
    add("part of the order", Order, u"<SortVote><Answer sortIndex='0'/><Answer sortIndex='1'/></SortVote>"_s,
        false);

    const QByteArray course = "<e type='7'/>";
    // Two failed final tests do no harm when the last one is passed. The success value is also
    // read in capital letters here.
    add("course passed at last", course,
        u"<BlendedLearning><EndFinalTest success='false'/><StartFinalTest/><EndFinalTest success='false'/>"
        "<StartFinalTest/><EndFinalTest success='TRUE'/></BlendedLearning>"_s,
        true);
    // The final test was passed, but a question follows it, so the course does not count as
    // passed.
    add("course not finished", course,
        u"<BlendedLearning><StartFinalTest/><EndFinalTest success='true'/><Question id='a' success='true'/></BlendedLearning>"_s,
        false);
    add("course not begun", course, u"<BlendedLearning/>"_s, false);

    // A vote of a class that does not fit the element is judged wrong, not treated as an error.
    add("answer to another question", text, u"<SortVote/>"_s, false);
}

void TestVotes::judges()
{
    // Both locals hide the helpers of the same name, hence the this-> in the next step.
    QFETCH(const QByteArray, element);
    QFETCH(const QString, vote);
    QTEST(this->vote(vote)->isCorrect(*this->element(element)), "isCorrect");
}

void TestVotes::knowsWhoVoted()
{
    const auto stored = vote(u"<TextVote answer='a'/>"_s);
    QCOMPARE(stored->studentName(), u"Anna Bell"_s);
    QCOMPARE(stored->studentLogin(), u"anna"_s);
    // A vote that was not parsed has no voter, so the login is empty.
    QCOMPARE(TextVote().studentLogin(), QString());
    // A vote type without a class and XML that breaks off both give null instead of a half-filled
    // vote.
    QVERIFY(!vote(u"<BuzzerVote/>"_s));
    QVERIFY(!vote(u"<TextVote"_s));
}

void TestVotes::countsVotesForOptions()
{
    const auto choice = std::dynamic_pointer_cast<MultipleChoiceElement>(element(Choice));
    // The second vote has an Answer without an index. It must not be taken for option 0, or A
    // would get two votes instead of one.
    const QList choices{
        vote<MultipleChoiceVote>(
            u"<MultipleChoiceVote><Answer index='0'/><Answer index='1'/></MultipleChoiceVote>"_s),
        vote<MultipleChoiceVote>(u"<MultipleChoiceVote><Answer index='1'/><Answer/></MultipleChoiceVote>"_s)};
    QList<qsizetype> counts;
    for (const auto &answer : choice->answers()) {
        // The same votes are handed over twice. The count must not add up, and the signal must
        // come once for A and B and not at all for C, whose count stays 0.
        QSignalSpy changes(answer.get(), &AnswerDataBase::votecountChanged);
        answer->updateVotecount(choices);
        answer->updateVotecount(choices);
        counts.append(answer->votecount());
        QCOMPARE(changes.size(), answer->votecount() ? 1 : 0);
    }
    // A was chosen by one student, B by both and C by nobody.
    QCOMPARE(counts, (QList<qsizetype>{1, 2, 0}));

    const auto order = std::dynamic_pointer_cast<SortElement>(element(Order));
    // An option gets a vote where the student put it at its own place. The first vote reads 2, 1,
    // 0, so only C with sortIndex 1 is right; the second reads 0, 1, so B and C are right. That
    // makes 0 for A, 1 for B and 2 for C.
    const QList orders{
        vote<SortVote>(
            u"<SortVote><Answer sortIndex='2'/><Answer sortIndex='1'/><Answer sortIndex='0'/></SortVote>"_s),
        vote<SortVote>(u"<SortVote><Answer sortIndex='0'/><Answer sortIndex='1'/></SortVote>"_s)};
    counts.clear();
    for (const auto &answer : order->answers()) {
        answer->updateVotecount(orders);
        counts.append(answer->votecount());
    }
    QCOMPARE(counts, (QList<qsizetype>{0, 1, 2}));
}

void TestVotes::summarisesFinalTests()
{
    // The percent strings are built from this text, so it has to be loaded before the first of
    // them is compared.
    SessionData::stringTable().loadFromXML(
        u"DE"_s, "<T><StringTableText Key='General.Share'>{0} %</StringTableText></T>");
    // A maxAttempts of 2.5 gives two attempts, as checked below, and an element without the
    // attribute gives one.
    const auto course = std::dynamic_pointer_cast<BlendedLearningElement>(
        element("<e type='7' maxAttempts='2.5'><t id='q1' index='3' text='Signs'/><t id='q2'/></e>"));
    // The first student starts four final tests but ends only three, as the first is broken off by
    // a new start. The second student answers a question outside a final test, which does not
    // count.
    const BlendedLearningVotes votes{
        vote<BlendedLearningVote>(
            u"<BlendedLearning><StartFinalTest/><Question id='q2' success='true'/><StartFinalTest/>"
            "<Question id='q1' success='true'/><EndFinalTest success='true'/>"
            "<StartFinalTest/><EndFinalTest success='false'/><StartFinalTest/><Question id='q1' "
            "success='true'/>"
            "<EndFinalTest success='true'/></BlendedLearning>"_s),
        vote<BlendedLearningVote>(
            u"<BlendedLearning><Question id='q1' success='true'/></BlendedLearning>"_s)};

    const auto topic = course->topics().first();
    QCOMPARE(topic->text(), u"Signs"_s);
    // Without votes the share is 0 % and not the result of a division by zero.
    QCOMPARE(topic->percentSuccessString(), u"0 %"_s);
    QSignalSpy changes(topic.get(), &BlendedLearningStatistic::votesChanged);
    // Setting the same votes again must not signal a second change.
    topic->setVotes(votes);
    topic->setVotes(votes);
    QCOMPARE(changes.size(), 1);
    // Three final tests were ended, and q1 was right in two of them. 2 of 3 gives 66.7 %, rounded
    // to one decimal, while a whole number such as 50 is written without one.
    QCOMPARE(topic->numTotal(), 3);
    QCOMPARE(topic->numSuccess(), 2);
    QCOMPARE(topic->percentSuccessString(), u"66.7 %"_s);
    QCOMPARE(topic->percentFailureString(), u"33.3 %"_s);
    // The only right answer to q2 lies in the test that was never ended, so it is not counted.
    const auto other = course->topics().last();
    other->setVotes(votes);
    QCOMPARE(other->numSuccess(), 0);

    const auto attempts = course->attempts();
    QCOMPARE(attempts.size(), 2);
    attempts.first()->setVotes(votes);
    QCOMPARE(attempts.first()->percentSuccessString(), u"50 %"_s);
    attempts.last()->setVotes(votes);
    QCOMPARE(attempts.last()->numFailure(), 1);
    QCOMPARE(dynamic_cast<const BlendedLearningElement &>(*element("<e type='7'/>")).attempts().size(), 1);
}

// Nothing here needs a window, so the main function creates no GUI application. The moc file is
// included because a class with Q_OBJECT stands in a .cpp file.
QTEST_GUILESS_MAIN(TestVotes)
#include "tst_Votes.moc"
