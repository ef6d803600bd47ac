/*
 * Runs the voting client against a local HTTP peer that plays the voting service of a lesson. The
 * client keeps a poll open, shows the question that an answer brings, sends the student's vote and
 * polls again with the number of the last voting. A test queues answers in the peer, starts
 * listening and waits until the expected number of polls or votes has arrived; a poll without a
 * queued answer stays open. Time stands still unless a test moves it. The client is one shared
 * object, so cleanup has to end the lesson and drop connections before the next test.
 */
#include <QScopedValueRollback>
#include <QTest>

#include "ClientVotingManager.h"
#include "ConfigContainer.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "HttpPeer.h"
#include "Log4Flex.h"
#include "SchoolSession.h"
#include "SoapClient.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "StudentTime.h"
#include "TextElement.h"
#include "TextVote.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

// Lets a test row carry a function, here the way in which a lesson is left.
Q_DECLARE_METATYPE(std::function<void()>)

namespace {

/// The voting service of a lesson. It holds a poll until the test lets something happen.
class VotingPeer : public HttpPeer
{
public:
    VotingPeer()
    {
        answer = [this](const Request &request) { return reply(request); };
    }

    /// An answer to a poll: result, voting element, its number and the milliseconds left for it.
    static QByteArray listing(const QByteArray &result, const QByteArray &element = {}, int votingId = 0,
                              int remainingTime = 0)
    {
        // The element is XML carried as text inside XML, so it is escaped once more. A question
        // written with &lt; travels as &amp;lt; and is decoded twice before it shows as <.
        return "<a:Result>" + result + "</a:Result><a:Data>" +
               QString::fromUtf8(element).toHtmlEscaped().toUtf8() + "</a:Data><a:RemainingTime>" +
               QByteArray::number(remainingTime) + "</a:RemainingTime><a:VotingId>" +
               QByteArray::number(votingId) + "</a:VotingId>";
    }

    /// The answers to the next polls. The function runs while the app waits for the first one.
    QByteArrayList answers;
    // It may queue or replace answers, but must leave at least one, because the waiting poll takes
    // the first entry when it returns.
    std::function<void()> beforeAnswer;
    QByteArray voteResult = "Success";
    // Makes polls and votes fail with status 500. The service description is still delivered, so a
    // client can find the service again.
    bool isBroken = false;

    /// What arrived: the fields in their order.
    QStringList polls;
    QStringList votes;
    int descriptions = 0;

private:
    Answer reply(const Request &request)
    {
        // Has to come before the check for GET, or a request for the image would be answered with
        // the service description and counted as one.
        if (request.url.path() == "/image.xml"_L1)
            return {.status = 404};
        if (request.method == QHttpServerRequest::Method::Get) {
            ++descriptions;
            return {description()};
        }
        pugi::xml_document envelope;
        Xml::parse(envelope, request.body);
        // Steps from the envelope to the body to the operation. This relies on the body being the
        // envelope's first child, so a header in front of it would break the reading.
        const pugi::xml_node call = envelope.first_child().first_child().first_child();
        QStringList fields;
        for (const pugi::xml_node &field : call.first_child().children())
            fields.append(QString::fromUtf8(field.name()) + u'=' + Xml::content(field));
        const bool isVote = std::string_view(call.name()) == "SendVote";
        (isVote ? votes : polls).append(fields.join(u';'));
        // The request has already been recorded at this point, so tests can count calls that fail
        // as well.
        if (isBroken)
            return {.status = 500};
        if (isVote)
            return {envelopeOf("SendVote", "<a:Result>" + voteResult + "</a:Result>")};
        // Keeps the poll open. Tests that queue n answers can therefore wait for n + 1 polls, the
        // last of which is still pending.
        if (answers.isEmpty())
            return {.manner = Manner::Silence};
        // The function is taken out before it runs. It can thus install another one for the next
        // poll, and polls that arrive while it is waiting do not start it again.
        if (const auto happen = std::exchange(beforeAnswer, {}))
            happen();
        return {envelopeOf("ListVoting", answers.takeFirst())};
    }

    static QByteArray envelopeOf(const QByteArray &operation, const QByteArray &fields)
    {
        return "<s:Envelope xmlns:s='http://schemas.xmlsoap.org/soap/envelope/'><s:Body><" + operation +
               "Response xmlns='urn:v'><" + operation + "Result xmlns:a='urn:d'>" + fields + "</" +
               operation + "Result></" + operation + "Response></s:Body></s:Envelope>";
    }

    // Builds a service description with the two operations the client calls. The helper adds the
    // parts that belong to one operation to five separate texts, because the format groups them by
    // kind; the name ties them together again.
    QByteArray description() const
    {
        QByteArray elements;
        QByteArray messages;
        QByteArray operations;
        QByteArray actions;
        QByteArray records;
        const auto add = [&](const QByteArray &name, const QByteArrayList &fields) {
            elements += "<xs:element name='" + name +
                        "'><xs:complexType><xs:sequence><xs:element name='request' type='q:" + name +
                        "Request' xmlns:q='urn:d'/></xs:sequence></xs:complexType></xs:element>";
            messages +=
                "<message name='" + name + "In'><part name='parameters' element='t:" + name + "'/></message>";
            operations += "<operation name='" + name + "'><input message='t:" + name + "In'/></operation>";
            actions += "<operation name='" + name + "'><soap:operation soapAction='urn:v/" + name +
                       "'/></operation>";
            records += "<xs:complexType name='" + name + "Request'><xs:sequence>";
            for (const QByteArray &field : fields)
                records += "<xs:element minOccurs='0' name='" + field + "'/>";
            records += "</xs:sequence></xs:complexType>";
        };
        // Tests compare the recorded fields as one string in this order, so a change here has to
        // be matched there.
        add("ListVoting", {"AccountId", "DeviceGUID", "DrivingSchoolId", "Firstname", "LanguageKey",
                           "LastVotingId", "Lastname", "LogRequest", "LoginCode"});
        add("SendVote", {"Data", "DrivingSchoolId", "LoginCode", "StudentLogin", "StudentName", "VotingId"});
        // The address at the end is the peer's own, which brings the calls described here back to
        // reply().
        return "<definitions xmlns='http://schemas.xmlsoap.org/wsdl/' xmlns:t='urn:v'"
               " xmlns:soap='http://schemas.xmlsoap.org/wsdl/soap/' "
               "xmlns:xs='http://www.w3.org/2001/XMLSchema'>"
               "<types><xs:schema elementFormDefault='qualified' targetNamespace='urn:v'>" +
               elements + "</xs:schema><xs:schema elementFormDefault='qualified' targetNamespace='urn:d'>" +
               records + "</xs:schema></types>" + messages + "<portType name='IContract'>" + operations +
               "</portType><binding name='Basic' type='t:IContract'>" + actions +
               "</binding><service name='Service'><port name='BasicHttpBinding_IContract' binding='t:Basic'>"
               "<soap:address location='" +
               url().toEncoded() + "'/></port></service></definitions>";
    }
};

// Counts error entries and ignores other levels; the comparison adds 1 or 0.
struct ErrorLog : ILog4FlexLogger
{
    void log(int level, const QDateTime &, const QString &, const LogMessage &) override
    {
        count += level == Log4Flex::LOG_LEVEL_ERROR;
    }
    int count = 0;
};

} // namespace

/// A student in a lesson whose instructor opens votes.
class TestClientVotingManager : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase();
    void init();
    void cleanup();
    // The clock function captures this object and must not stay installed after the tests.
    void cleanupTestCase() { ElapsedClock::setClock({}); }

    void answersTheQuestionOfTheLesson();
    void tellsWhatAPollCameTo_data();
    void tellsWhatAPollCameTo();
    void tellsWhatAVoteCameTo_data();
    void tellsWhatAVoteCameTo();
    void endsWhenTheServiceIsGone();
    void keepsOneChainOfPolls();
    void goesByTheLatestPoll();
    void countsTheTimeDown();
    void goesOnAfterAQuestionItDoesNotKnow_data();
    void goesOnAfterAQuestionItDoesNotKnow();
    void asksAgainWhatIsStillOpen_data();
    void asksAgainWhatIsStillOpen();
    void startsACourseAsOftenAsAsked();
    void hearsNothingOfALessonThatWasLeft_data();
    void hearsNothingOfALessonThatWasLeft();

private:
    static QByteArray question(int id, int time = 60'000)
    {
        return VotingPeer::listing("Success", "<e type='2' question='Who &lt; you?'/>", id, time);
    }
    // Supplies the answer when the client asks for it through saveVote. The connection lasts until
    // cleanup, so it also serves later questions of the same test.
    void answerWith(const QString &text)
    {
        connect(&m_client, &ClientVotingManager::saveVote, this, [this, text] {
            const auto vote = std::make_shared<TextVote>();
            vote->setAnswer(text);
            m_client.setCurrentVote(vote);
        });
    }
    // The clock moves first, so that what runs on the frame already sees the new time. Work that
    // falls due waits for this frame.
    void pass(std::chrono::milliseconds time)
    {
        m_time += time;
        FrameClock::instance().advance();
    }

    SchoolSession m_session;
    // Carries on from test to test without a reset, so tests can rely only on differences.
    std::chrono::milliseconds m_time = 5h;
    std::unique_ptr<VotingPeer> m_lesson;
    ClientVotingManager &m_client = ClientVotingManager::instance();
};

void TestClientVotingManager::initTestCase()
{
    // Reads the member on each call, so a change in pass() is visible at once.
    ElapsedClock::setClock([this] { return m_time; });
    SessionData::stringTable().loadFromXML(u"DE"_s, StringTableSymbols().getStringTable(u"DE"_s));
}

void TestClientVotingManager::init()
{
    // A new peer starts with empty records and no queued answers. Its address has to be written to
    // the configuration before the client listens.
    m_lesson = std::make_unique<VotingPeer>();
    SessionData::config().set("httpVotingServiceUrl", m_lesson->url(u"/Service.svc?singleWSDL"_s).toString());
    SessionData::config().set("votingImageURL", m_lesson->url().toString());
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='1000000' DrivingSchoolId='7'"
                                               " Firstname='Anna' Lastname='Bell'/>"));
    // This login name returns as StudentLogin in the votes.
    m_session.service->initialize(u"anna7"_s, {}, false, {});
    StatusManager::instance().goToState(Enum::STATE_VotingWithBlendedLearning);
}

void TestClientVotingManager::cleanup()
{
    // The client outlives the test, and some handlers refer to local variables of a test function
    // that has returned by now.
    m_client.disconnect(this);
    StudentTime::instance().end();
    // An open poll ends with its reply.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    // The tests compare the complete list of errors, so each has to start from an empty one.
    m_session.screen.messages.clear();
}

void TestClientVotingManager::answersTheQuestionOfTheLesson()
{
    // Three answers make four polls. NotFound merely leads to the next poll, question 5 raises
    // LastVotingId from -1 to 5, and its repetition changes nothing. Only the first poll carries
    // LogRequest=true.
    m_lesson->answers = {VotingPeer::listing("NotFound"), question(5), question(5)};
    answerWith(u"<me>"_s);
    m_client.startListening(u"ab1"_s);
    // The code is turned into capitals before it is used.
    QCOMPARE(m_client.loginCode(), u"AB1"_s);
    QTRY_COMPARE(m_lesson->polls.size(), 4);
    const QString poll = u"AccountId=1000000;DeviceGUID=;DrivingSchoolId=7;Firstname=Anna;LanguageKey=%1;"
                         "LastVotingId=%2;Lastname=Bell;LogRequest=%3;LoginCode=AB1"_s.arg(
                             SessionData::stringTable().activeLanguageKey());
    QCOMPARE(m_lesson->polls, (QStringList{poll.arg(u"-1"_s, u"true"_s), poll.arg(u"-1"_s, u"false"_s),
                                           poll.arg(u"5"_s, u"false"_s), poll.arg(u"5"_s, u"false"_s)}));
    QCOMPARE(m_client.votingElement()->question(), u"Who < you?"_s);

    // A second tap must not replace the answer.
    m_client.sendVote();
    m_client.sendVote();
    QVERIFY(!m_client.votingElement());
    QVERIFY(m_client.currentVote());
    QTRY_COMPARE(m_lesson->votes.size(), 1);
    // The vote is XML inside the Data field. Reading the envelope removes one level of escaping,
    // so the &lt; seen here belongs to the vote's own attribute.
    QCOMPARE(m_lesson->votes.first(), uR"(Data=<TextVote answer="&lt;me>"/>;DrivingSchoolId=7;LoginCode=AB1;)"
                                      "StudentLogin=anna7;StudentName=Anna Bell;VotingId=5"_s);
    QCOMPARE(m_session.screen.errors(), QStringList());
    // Four polls and a vote shared one description of the service.
    QCOMPARE(m_lesson->descriptions, 1);

    // Nobody is thanked for it in the next lesson.
    m_client.exit();
    QVERIFY(!m_client.currentVote());
}

void TestClientVotingManager::tellsWhatAPollCameTo_data()
{
    QTest::addColumn<QString>("textKey");
    QTest::newRow("LoginInvalid") << u"Voting.LoginInvalid"_s;
    QTest::newRow("NotAuthenticated") << u"Voting.LoginInvalid"_s;
    // The row's name is also the result that the service sends. These results have a text of their
    // own under that name, while the two above share one and an unknown result falls back to a
    // general error.
    for (const char *result :
         {"Failed", "LoginExpired", "LoginLocked", "LoginAccessDenied", "LoginGuidNotFound",
          "ClientCountExceeded", "ClientVersionOutdated", "InvalidParameter"})
        QTest::newRow(result) << u"Error."_s + QLatin1String(result);
    QTest::newRow("a result that is new") << u"Error.InternalServer"_s;
}

void TestClientVotingManager::tellsWhatAPollCameTo()
{
    QFETCH(const QString, textKey);
    // A question is open before the poll fails, so the test also shows that the failure takes it
    // away.
    m_lesson->answers = {question(5), VotingPeer::listing(QTest::currentDataTag())};
    m_client.startListening(u"AB1"_s);
    QTRY_COMPARE(m_session.screen.errors(), QStringList(SessionData::stringTable().getText(textKey)));
    QVERIFY(m_client.loginCode().isNull());
    QVERIFY(!m_client.votingElement());
    // Longer than the 30 seconds after which a waiting client polls again. A chain still alive
    // would show up as an additional poll.
    pass(31s);
    // Only the next try asks again.
    m_client.startListening(u"AB2"_s);
    QTRY_COMPARE(m_lesson->polls.size(), 3);
    QVERIFY(m_lesson->polls.last().endsWith("LogRequest=true;LoginCode=AB2"_L1));
}

void TestClientVotingManager::tellsWhatAVoteCameTo_data()
{
    QTest::addColumn<QString>("textKey");
    // LoginInvalid and NotAuthenticated use the Error texts here, unlike the same results of a
    // poll.
    for (const char *result : {"Failed", "LoginInvalid", "LoginExpired", "NotAuthenticated", "NotFound"})
        QTest::newRow(result) << u"Error."_s + QLatin1String(result);
}

void TestClientVotingManager::tellsWhatAVoteCameTo()
{
    QFETCH(const QString, textKey);
    m_lesson->answers = {question(5)};
    m_lesson->voteResult = QTest::currentDataTag();
    // An empty answer is still sent as a vote.
    answerWith({});
    m_client.startListening(u"AB1"_s);
    QTRY_VERIFY(m_client.votingElement());
    m_client.sendVote();
    QTRY_COMPARE(m_session.screen.errors(), QStringList(SessionData::stringTable().getText(textKey)));
    // A refused vote does not end the lesson, whereas a failed poll clears the code.
    QCOMPARE(m_client.loginCode(), u"AB1"_s);
}

void TestClientVotingManager::endsWhenTheServiceIsGone()
{
    m_lesson->answers = {question(5)};
    answerWith(u"me"_s);
    // The vote fails, and the next poll with it. Either may be the first.
    const auto breakDown = connect(&m_client, &ClientVotingManager::votingElementReceived, this, [this] {
        m_lesson->isBroken = true;
        m_client.sendVote();
    });
    m_client.startListening(u"AB1"_s);
    // value(0) gives an empty string as long as there is no error, so the comparison can be
    // repeated safely while waiting.
    QTRY_COMPARE(m_session.screen.errors().value(0),
                 SessionData::stringTable().getText(u"Error.VotingServerNotFound"_s));
    QVERIFY(m_client.loginCode().isNull());
    // Both failing calls must be finished before the service works again. One that ended later
    // would fall into the second lesson.
    QTRY_VERIFY(!m_client.findChild<SoapCall *>());

    // Otherwise question 6 would break the service again.
    disconnect(breakDown);
    m_lesson->isBroken = false;
    m_lesson->answers = {question(6)};
    m_client.startListening(u"AB1"_s);
    QTRY_VERIFY(m_client.votingElement());
    // After the breakdown the description is fetched anew, once for each lesson.
    QCOMPARE(m_lesson->descriptions, 2);
    // Both failed for one reason.
    QCOMPARE(m_session.screen.errors().size(), 1);
}

void TestClientVotingManager::keepsOneChainOfPolls()
{
    answerWith(u"me"_s);
    m_lesson->answers = {question(5)};
    // While the first poll waits, 30 seconds and a millisecond pass and a second poll is opened.
    // The further frame must not open a third.
    m_lesson->beforeAnswer = [this] {
        pass(30s);
        pass(1ms);
        pass(1ms);
    };
    m_client.startListening(u"AB1"_s);
    // The second poll is open when the first one's answer comes.
    QTRY_VERIFY(m_client.votingElement());
    QTRY_COMPARE(m_lesson->polls.size(), 2);
    m_client.sendVote();
    QTRY_COMPARE(m_lesson->votes.size(), 1);
    // Neither the late answer to the first poll nor the vote adds a poll, since the second one is
    // still open.
    QCOMPARE(m_lesson->polls.size(), 2);
}

void TestClientVotingManager::goesByTheLatestPoll()
{
    answerWith(u"me"_s);
    m_lesson->answers = {question(6)};
    m_lesson->beforeAnswer = [this] {
        // The answer to the first poll is so late that the second one has brought the next question.
        pass(30s);
        pass(1ms);
        // Waiting here lets events run inside the first poll's reply. The second poll therefore
        // arrives, takes question 6 and shows it before the first has its answer.
        QTRY_VERIFY(m_client.votingElement());
        m_lesson->answers = {question(5)};
    };
    m_client.startListening(u"AB1"_s);
    // The third poll follows question 6, and the empty list means that question 5 has been handed
    // to the first poll. It comes too late and must not replace question 6.
    QTRY_VERIFY(m_lesson->polls.size() >= 3 && m_lesson->answers.isEmpty());
    m_client.sendVote();
    QTRY_COMPARE(m_lesson->votes.size(), 1);
    QVERIFY(m_lesson->votes.first().endsWith("VotingId=6"_L1));
    QVERIFY(!m_client.votingElement());
}

void TestClientVotingManager::countsTheTimeDown()
{
    QCOMPARE(m_client.timer(), u"--"_s);
    QVERIFY(!m_client.timeout());
    // The same question arrives twice, first with 2.5 and then with 9 seconds left. The countdown
    // keeps to the first value.
    m_lesson->answers = {question(5, 2500), question(5, 9000)};
    m_client.startListening(u"AB1"_s);
    QTRY_COMPARE(m_lesson->polls.size(), 3);
    QCOMPARE(m_client.timer(), u"2"_s);
    pass(2s);
    // After 2 seconds 500 ms remain. Seconds are rounded down, so the display shows 0 although
    // time is not up yet; the timeout comes 500 ms later.
    QCOMPARE(m_client.timer(), u"0"_s);
    QVERIFY(!m_client.timeout());
    pass(500ms);
    QVERIFY(m_client.timeout());
    pass(5s);
    // The display stops at 0 and does not turn negative.
    QCOMPARE(m_client.timer(), u"0"_s);
}

void TestClientVotingManager::goesOnAfterAQuestionItDoesNotKnow_data()
{
    QTest::addColumn<QByteArray>("element");
    QTest::newRow("buzzer") << QByteArray("<e type='5'/>");
    QTest::newRow("damaged") << QByteArray("<e type='2'");
}

void TestClientVotingManager::goesOnAfterAQuestionItDoesNotKnow()
{
    QFETCH(const QByteArray, element);
    m_lesson->answers = {question(5), VotingPeer::listing("Success", element, 6), question(7)};
    const auto log = std::make_shared<ErrorLog>();
    // Restores the setting when the test function is left, also after a failed check.
    const QScopedValueRollback isLogged(Log4Flex::isErrorLogEnabled, true);
    Log4Flex::addLogger(log);
    m_client.startListening(u"AB1"_s);
    QTRY_VERIFY(m_client.votingElement() && m_client.votingElement()->id() == 7);
    QCOMPARE(log->count, 1);
    // The third poll already names question 6, though it could not be shown. Asking with 5 again
    // would invite the same unusable question.
    QVERIFY(m_lesson->polls[2].contains("LastVotingId=6"_L1));
    QCOMPARE(m_session.screen.errors(), QStringList());
}

void TestClientVotingManager::asksAgainWhatIsStillOpen_data()
{
    QTest::addColumn<std::function<void()>>("leave");
    QTest::addColumn<QString>("lastVotingId");
    // Returning to the voting screen at once leaves the client ready for the next start.
    const auto goElsewhere = [] {
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        StatusManager::instance().goToState(Enum::STATE_VotingWithBlendedLearning);
    };
    const auto vote = [this](const QByteArray &result) {
        m_lesson->voteResult = result;
        answerWith(u"me"_s);
        m_client.sendVote();
        QTRY_COMPARE(m_lesson->votes.size(), 1);
        QTRY_COMPARE(m_session.screen.errors().size(), result == "Success" ? 0 : 1);
    };
    // The parameter converts each lambda to the column's type. Rows run after this function has
    // returned, so the lambdas must copy the helpers they use and not refer to them.
    const auto row = [](const char *name, const std::function<void()> &leave, const QString &lastVotingId) {
        QTest::newRow(name) << leave << lastVotingId;
    };
    row("another screen", goElsewhere, u"-1"_s);
    row(
        "connection lost",
        [this] {
            m_lesson->isBroken = true;
            // Lets the waiting time run out, so that the client polls again and meets the broken
            // service.
            pass(30s);
            pass(1ms);
            QTRY_VERIFY(m_client.loginCode().isNull());
            m_lesson->isBroken = false;
        },
        u"-1"_s);
    // A refused vote leaves the question unanswered, so the next start asks from -1 and can
    // receive it again.
    row(
        "vote not taken", [=] { vote("Failed"); }, u"-1"_s);
    row(
        "answered",
        [=] {
            // Once the vote is accepted, going to another screen no longer makes the client forget
            // question 5.
            vote("Success");
            goElsewhere();
        },
        u"5"_s);
    // All that the app remembers then lies on the device.
    const auto voteAndRestart = [=, this] {
        vote("Success");
        QTRY_COMPARE(m_client.findChildren<SoapCall *>().size(), 1); // the open poll
        StudentTime::instance().end();
    };
    row("answered before a restart", voteAndRestart, u"5"_s);
    row(
        "another day",
        [=, this] {
            voteAndRestart();
            // What is remembered counts for one day only.
            m_session.now = m_session.now.addDays(1);
        },
        u"-1"_s);
    row(
        "another student",
        [=] {
            voteAndRestart();
            // What is remembered belongs to one account; the changed AccountId is enough to ask
            // from -1 again.
            SessionData::student().loadFromXML(TestXml("<StudentData AccountId='1000001'/>"));
        },
        u"-1"_s);
}

void TestClientVotingManager::asksAgainWhatIsStillOpen()
{
    QFETCH(const std::function<void()>, leave);
    QFETCH(const QString, lastVotingId);
    m_lesson->answers = {question(5)};
    m_client.startListening(u"AB1"_s);
    QTRY_COMPARE(m_lesson->polls.size(), 2);
    leave();
    // Counted after leaving, because a row may cause polls of its own, as the lost connection
    // does.
    const qsizetype before = m_lesson->polls.size();
    m_client.startListening(u"AB1"_s);
    QTRY_VERIFY(m_lesson->polls.size() > before);
    QVERIFY(m_lesson->polls.last().contains(u"LastVotingId=%1;"_s.arg(lastVotingId)));
}

void TestClientVotingManager::startsACourseAsOftenAsAsked()
{
    QStringList courses;
    connect(&m_client, &ClientVotingManager::votingElementReceived, this, [&] {
        // The signal can find the client without an element, so only real ones are recorded.
        if (const auto &course = m_client.votingElement())
            courses.append(m_client.loginCode() + QString::number(course->id()));
    });
    const QByteArray course = VotingPeer::listing("Success", "<e type='7' rootDocument='x/'/>", 5);
    for (int i = 0; i < 2; ++i) {
        m_lesson->answers = {course};
        m_client.startListening(u"AB"_s);
        // A course ends the listening by itself, which clears the code. Waiting for that keeps the
        // two rounds apart.
        QTRY_VERIFY(m_client.loginCode().isNull());
    }
    // Code AB and number 5 appear twice: the same course must start again when the student enters
    // the code again.
    QCOMPARE(courses, QStringList(2, u"AB5"_s));
    QVERIFY(!m_client.votingElement());
    QCOMPARE(m_client.timer(), u"--"_s);
}

void TestClientVotingManager::hearsNothingOfALessonThatWasLeft_data()
{
    QTest::addColumn<std::function<void()>>("leave");
    QTest::addColumn<QString>("lastVotingId");
    // Row data must have exactly the column's type, so the lambdas are stored as std::function
    // before they are streamed.
    const std::function<void()> goOn = [] {};
    const std::function<void()> goElsewhere = [] {
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        StatusManager::instance().goToState(Enum::STATE_VotingWithBlendedLearning);
    };
    const std::function<void()> logOff = [] { StudentTime::instance().end(); };
    // Changing the code without leaving the screen keeps 5 as the last voting.
    QTest::newRow("another code") << goOn << u"5"_s;
    // The question was left without an answer.
    QTest::newRow("another screen") << goElsewhere << u"-1"_s;
    QTest::newRow("log-off") << logOff << u"-1"_s;
}

void TestClientVotingManager::hearsNothingOfALessonThatWasLeft()
{
    QFETCH(const std::function<void()>, leave);
    QFETCH(const QString, lastVotingId);
    m_lesson->answers = {question(5), VotingPeer::listing("LoginExpired"), question(6)};
    // The first poll's function installs the one for the second poll, so leaving happens while the
    // answer LoginExpired is still held back.
    m_lesson->beforeAnswer = [&] {
        m_lesson->beforeAnswer = [&] {
            // The second poll's answer is on its way.
            leave();
            // Question and code must go together: both stay in the first row, both are gone in the
            // others.
            QCOMPARE(m_client.votingElement() == nullptr, m_client.loginCode().isNull());
            m_client.startListening(u"CD2"_s);
        };
    };
    m_client.startListening(u"AB1"_s);
    // Polls one and two belong to AB1. The third, for CD2, takes question 6 and the fourth stays
    // open.
    QTRY_COMPARE(m_lesson->polls.size(), 4);
    QCOMPARE(m_client.votingElement()->id(), 6);
    QVERIFY(m_lesson->polls[2].contains(u"LastVotingId=%1;"_s.arg(lastVotingId)));
    QCOMPARE(m_client.loginCode(), u"CD2"_s);
    // LoginExpired was meant for the lesson that was left, so it must neither show an error nor
    // clear the new code.
    QCOMPARE(m_session.screen.errors(), QStringList());
}

QTEST_GUILESS_MAIN(TestClientVotingManager)
#include "tst_ClientVotingManager.moc"
