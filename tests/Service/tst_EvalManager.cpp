/*
 * Plays a student who loads, fills in and sends a questionnaire through EvalManager, against an
 * HTTP peer that answers the SOAP calls. init() sets up the student, points the app at the peer
 * and enters the screen over which a questionnaire may open. open() then loads one, and ask()
 * walks to its end to get the question whether to send. The peer notes the fields and the
 * idempotency key of each call, so the checks see what really went out, beside the state list and
 * the recorded messages. The managers are singletons that outlive a test, so cleanup() has to
 * clear their states.
 */
#include <QTest>

#include "BackAction.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EvalManager.h"
#include "HttpPeer.h"
#include "SchoolSession.h"
#include "ServiceQuestionnaires.h"
#include "SettingContainer.h"
#include "SoapMessage.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "StudentTime.h"
#include "Xml.h"

#include <cmath>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// The service of the questionnaires, which answers as the test tells it.
class EvaluationPeer : public HttpPeer
{
public:
    EvaluationPeer()
    {
        // The lambda keeps a pointer to this peer, so the object must stay where it was made; the
        // fixture holds it by unique_ptr. A test may wrap this function, as
        // nothingComesAfterALogOff() does.
        answer = [this](const Request &request) { return reply(request); };
    }

    // These four shape the next answer and may change between two calls. A result other than
    // "Success" is a refusal, and the app shows its text to the student.
    QByteArray result = "Success";
    QByteArray document;
    Manner manner = Manner::Whole;
    int status = 200;
    /// The fields of each call; those of a record in brackets.
    QStringList calls;
    /// By what the service knows answers that come again.
    QByteArrayList keys;

private:
    // A field whose first child is an element is a record and is written by recursion; other
    // fields give their text. An empty field would still leave a space from the join, as in "[12
    // true -1 ]", so the expected texts also prove that no empty comment is sent.
    static QString fields(const pugi::xml_node &record)
    {
        QStringList texts;
        for (const pugi::xml_node &field : record.children()) {
            const bool isRecord = field.first_child().type() == pugi::node_element;
            texts += isRecord ? u'[' + fields(field) + u']' : Xml::content(field);
        }
        return texts.join(u' ');
    }

    Answer reply(const Request &request)
    {
        // The service description is answered apart and not entered in calls, so the number of
        // calls is that of the SOAP posts.
        if (request.method == QHttpServerRequest::Method::Get)
            return {ServiceQuestionnaires::description(url().toString())};
        pugi::xml_document envelope;
        Xml::parse(envelope, request.body);
        // Envelope, body, operation: this goes by position, so no header element may stand before
        // the body. The first child of the operation is the record with the arguments.
        const pugi::xml_node call = envelope.first_child().first_child().first_child();
        calls += fields(call.first_child());
        // An empty key is added first and overwritten when the header is there, so keys and calls
        // keep the same length and index. HTTP header names do not depend on case, hence the
        // comparison.
        keys += QByteArray();
        for (const auto &[name, value] : request.headers) {
            if (name.compare("Idempotency-Key", Qt::CaseInsensitive) == 0)
                keys.last() = value;
        }
        const QByteArray body = SoapMessage::envelope([&](pugi::xml_node body) {
            pugi::xml_node record = body.append_child("x:Response").append_child("x:Result");
            // The questionnaire travels as text within the answer: pugixml escapes its markup
            // here, and the app has to parse the unescaped text a second time.
            record.append_child("a:Data").text().set(document.constData());
            record.append_child("a:Result").text().set(result.constData());
        });
        return {body, status, manner};
    }
};

// Six elements, of which five become questions. Names with and without a prefix, a comment between
// elements and both "TRUE" and "true" must be understood alike. Question 6 has nothing that could
// be answered and must not make the questionnaire incomplete.
const QByteArray Questions = R"(<?xml version="1.0"?><q:Q xmlns:q="urn:q" questionnaireId="1000000">
  <!-- of all kinds -->
  <X questionId="1" type="1" maxAnswers="1"><Answer answerId="11"/><Answer answerId="12"/>
    <Answer answerId="13" isComment="TRUE"/></X>
  <X questionId="2" type="1" maxAnswers="2"><q:Answer answerId="21"/><Answer answerId="22"/><Answer answerId="23"/></X>
  <X questionId="3" type="4"/>
  <X questionId="4" type="2"><Answer answerId="41"/><Answer answerId="42"/></X>
  <X questionId="5" type="3"><Answer answerId="51" isComment="true"/></X>
  <X questionId="6" type="3"/></q:Q>)";

} // namespace

/// A student rates the training.
class TestEvalManager : public QObject
{
    Q_OBJECT

private:
    static EvalManager &manager() { return EvalManager::instance(); }
    static StatusManager &status() { return StatusManager::instance(); }
    static QString text(const char *key)
    {
        return SessionData::stringTable().getText(QString::fromLatin1(key));
    }
    bool isLoading() const { return m_session->screen.loading != RecordingScreen::Loading::Hidden; }

    void open()
    {
        // The loading sign has to appear within this call, or the wait below would end at once and
        // the state would still be the old one. A failed check leaves just this helper, not the
        // test that called it.
        manager().startQuestionnaire(EVAL_POINT_Practical, u"Short"_s);
        QTRY_VERIFY(!isLoading());
        QCOMPARE(status().currentState(), STATE_EvalQuestion);
    }
    /// The student's question whether to send.
    MessageRequest ask()
    {
        // next() returns false on the last question and then puts the question whether to send, so
        // this works from any position.
        while (manager().next()) {
        }
        return m_session->screen.messages.takeLast();
    }

    std::unique_ptr<SchoolSession> m_session;
    std::unique_ptr<EvaluationPeer> m_peer;

private slots:
    void init()
    {
        m_session = std::make_unique<SchoolSession>();
        m_peer = std::make_unique<EvaluationPeer>();
        m_peer->document = Questions;
        SessionData::config().set(u"httpEvalServiceUrl"_s, m_peer->url(u"/Eval.asmx?WSDL"_s).toString());
        SessionData::stringTable().loadFromXML(u"EN"_s, StringTableSymbols().getStringTable(u"EN"_s));
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        SessionData::settings().loadFromXML(TestXml("<L/>"));
        // These values come back in the calls: school 2000000, licence class 3000000 and the
        // languages DE;EN.
        SessionData::student().loadFromXML(TestXml("<S AccountId='1' DrivingSchoolId='2000000' QMV='1'"
                                                   " LicenseClasses='3000000' Languages='DE;EN'/>"));
        status().clearStates();
        // The questionnaire opens over the status screen. The start screen beneath it is what
        // remains when the student leaves without sending.
        status().goToState(STATE_StartScreen);
        status().goToState(STATE_EvalStatus);
    }
    void cleanup()
    {
        // The student's time ends and the states go while the peer and the session still exist,
        // since both may set off work that needs them.
        StudentTime::instance().end();
        status().clearStates();
        m_peer.reset();
        m_session.reset();
    }

    void sendsWhatTheStudentAnswered()
    {
        open();
        QCOMPARE(manager().questions().size(), 5);
        // The first of five questions already counts as reached: 1 / 5 is 20 percent.
        QCOMPARE(manager().percentage(), 20);
        QVERIFY(!manager().back());

        // One answer is allowed, so choosing 12 takes 11 back. The comment 13 does not count
        // towards that limit: 12 and 13 are both sent below.
        manager().setMCAnswerState(11, true);
        manager().setMCAnswerState(12, true);
        manager().setCommentAnswerState(13, u"<Fine> & ü"_s);
        QVERIFY(!manager().getMCAnswerState(11));
        QVERIFY(manager().next());
        // Two answers are allowed. The third choice takes back the earliest, not the one with the
        // lowest id: 23 goes, 21 and 22 stay.
        for (const int answer : {23, 21, 22})
            manager().setMCAnswerState(answer, true);
        QVERIFY(manager().next());
        manager().setRTAnswerState(42, 6);
        manager().setRTAnswerState(41, 2);
        // NaN means no rating. It takes back the 2 given just before, so row 41 is not sent, and
        // neither is comment 51 once it is emptied.
        manager().setRTAnswerState(41, std::nan(""));
        QVERIFY(manager().next());
        manager().setCommentAnswerState(51, u"x"_s);
        manager().setCommentAnswerState(51, u""_s);
        QVERIFY(manager().back());
        QCOMPARE(manager().getRTAnswerState(42), 6);
        QVERIFY(std::isnan(manager().getRTAnswerState(41)));

        const MessageRequest question = ask();
        QCOMPARE(question.noLabel, text("MessageBox.Cancel"));
        // While the answers are being sent, a second yes must not send them again, and the way
        // back is taken without a new question. The list of calls below would show a third entry
        // otherwise.
        question.yes();
        question.yes(); // while the first is on its way
        QVERIFY(status().back());
        QVERIFY(m_session->screen.messages.isEmpty());
        QTRY_COMPARE(status().currentState(), STATE_EvalAward);
        // A choice goes out as true with -1 for its rating, a comment as false with its text, and
        // a table row as false with its rating. What was taken back (11, 23, 41 and 51) is missing
        // altogether.
        QCOMPARE(m_peer->calls,
                 (QStringList{u"2000000 Practical Short DE;EN"_s,
                              u"1000000 2000000 3000000 [[12 true -1] [13 false -1 <Fine> & ü] "
                              "[21 true -1] [22 true -1] [42 false 6]]"_s}));
        // The point Practical is booked as topic 2, in the settings as well as in what the session
        // sends.
        QVERIFY(SessionData::settings().evalTopic2Finished);
        QTRY_VERIFY(m_session->sent().contains("Eval.Topic2Finished"_L1));
        // The award takes the place of the question screen, so the way back does not lead into a
        // questionnaire that has been sent.
        QCOMPARE(status().stateList(), (QStringList{STATE_StartScreen, STATE_EvalStatus, STATE_EvalAward}));
    }

    void countsTheAnswersThemselves_data()
    {
        QTest::addColumn<std::function<void()>>("change");
        QTest::addColumn<bool>("isComplete");
        const auto row = [](const char *name, bool isComplete, const std::function<void()> &change) {
            QTest::newRow(name) << change << isComplete;
        };
        row("all answered", true, [] {});
        // Question 1 still has choice 11, so losing the comment leaves it answered. In the next
        // row it is the comment alone that keeps it answered.
        row("emptied comment beside a choice", true, [] {
            manager().setCommentAnswerState(13, u"x"_s);
            manager().setCommentAnswerState(13, u""_s);
        });
        row("choice taken back beside a comment", true, [] {
            manager().setCommentAnswerState(13, u"x"_s);
            manager().setMCAnswerState(11, false);
        });
        // Row 41 keeps its rating of 1, but a table is answered when all its rows are rated, so
        // one NaN makes it incomplete.
        row("a row of a table without a rating", false, [] {
            while (manager().currentQuestion()->type() != EVAL_QUESTION_TYPE_RadioTable)
                manager().next();
            manager().setRTAnswerState(42, std::nan(""));
        });
        row("choice taken back", false, [] { manager().setMCAnswerState(11, false); });
        // A counter would go from 1 to 0 to -1 and, with 12 chosen, back to 0, which looks
        // unanswered. Looking at the answers finds 12.
        row("taken back twice, then another", true, [] {
            manager().setMCAnswerState(11, false);
            manager().setMCAnswerState(11, false);
            manager().setMCAnswerState(12, true);
        });
    }
    void countsTheAnswersThemselves()
    {
        QFETCH(std::function<void()>, change);
        QFETCH(bool, isComplete);
        open();
        // Every question that can be answered gets an answer, then the walk goes back to question
        // 1, where the change of the row sets in.
        manager().next();
        manager().setMCAnswerState(21, true);
        manager().next();
        manager().setRTAnswerState(41, 1);
        manager().setRTAnswerState(42, 6);
        manager().next();
        manager().setCommentAnswerState(51, u"x"_s);
        while (manager().back()) {
        }
        manager().setMCAnswerState(11, true);
        change();
        // The hint about unanswered questions is put before the usual question; it does not keep
        // the student from sending.
        QCOMPARE(ask().message, (isComplete ? QString() : text("EvalStatus.UnansweredQuestions") + u' ') +
                                    text("EvalStatus.SendQuestionnaire"));
    }

    void tellsWhyThereIsNoQuestionnaire_data()
    {
        QTest::addColumn<QByteArray>("result");
        QTest::addColumn<QByteArray>("document");
        QTest::addColumn<int>("status");
        QTest::addColumn<QString>("message");
        const QString empty = u"There are no questions for you here at the moment. Please try again later."_s;
        QTest::newRow("refused") << QByteArray("Closed") << Questions << 200
                                 << u"The questionnaire is not available right now. Please try again later. "
                                    "(Closed)"_s;
        QTest::newRow("out of order")
            << QByteArray("Success") << Questions << 500
            << u"The questionnaire service cannot be reached. Please try again later. "
               "(InternalServerError)"_s;
        QTest::newRow("nothing") << QByteArray("Success") << QByteArray() << 200 << empty;
        QTest::newRow("other kinds") << QByteArray("Success") << QByteArray("<Q><X type='7'/><X/></Q>") << 200
                                     << empty;
        // The last 20 characters are missing, so the end tag is gone. A parser may have read the
        // earlier questions by then, but none of them may be shown.
        QTest::newRow("damaged") << QByteArray("Success") << Questions.chopped(20) << 200 << empty;
    }
    void tellsWhyThereIsNoQuestionnaire()
    {
        QFETCH(QByteArray, result);
        QFETCH(QByteArray, document);
        QFETCH(int, status);
        QFETCH(QString, message);
        m_peer->result = result;
        m_peer->document = document;
        m_peer->status = status;
        manager().startQuestionnaire(EVAL_POINT_Theory, u"Short"_s);
        // A second start while the first is loading is ignored: one call and one message are
        // expected.
        manager().startQuestionnaire(EVAL_POINT_Theory, u"Short"_s);
        QTRY_COMPARE(m_session->screen.errors(), QStringList(message));
        QCOMPARE(m_peer->calls.size(), 1);
        QVERIFY(!isLoading());
        QVERIFY(!manager().currentQuestion());
        // The fetched column named status hides the method status() here, so the manager is
        // reached by its instance.
        QCOMPARE(StatusManager::instance().currentState(), STATE_EvalStatus);
        // The next try is a new one.
        m_peer->result = "Success";
        m_peer->document = Questions;
        m_peer->status = 200;
        open();
    }

    void opensNothingOverAnotherScreen()
    {
        manager().startQuestionnaire(EVAL_POINT_Practical, u"Short"_s);
        // The student goes elsewhere while the questionnaire is loading. It still arrives and the
        // loading sign ends, but it must not push itself over the new screen.
        status().goToState(STATE_StartScreen);
        QTRY_VERIFY(!isLoading());
        QCOMPARE(m_peer->calls.size(), 1);
        QCOMPARE(status().currentState(), STATE_StartScreen);
    }

    void whoeverLeavesIsAskedFirst()
    {
        open();
        int left = 0;
        // An open questionnaire holds the action back until the student has decided, even with
        // nothing answered yet. Here no() means leaving without sending, and the action runs then.
        // Once another screen is shown, it runs at once.
        BackAction::leaveFor([&left] { ++left; });
        QCOMPARE(left, 0);
        m_session->screen.messages.takeLast().no();
        QCOMPARE(left, 1);
        status().goToState(STATE_StartScreen);
        BackAction::leaveFor([&left] { ++left; });
        QCOMPARE(left, 2);
    }

    void keepsAnswersThatWereNotTaken()
    {
        open();
        manager().setMCAnswerState(11, true);
        // The service receives the answers but does not take them. The screen stays, the topic is
        // not marked as finished, and the second attempt must send the very same fields.
        m_peer->result = "Full";
        ask().yes();
        QTRY_COMPARE(m_session->screen.errors().size(), 1);
        QCOMPARE(status().currentState(), STATE_EvalQuestion);
        QVERIFY(!SessionData::settings().evalTopic2Finished);
        m_peer->result = "Success";
        ask().yes();
        QTRY_COMPARE(status().currentState(), STATE_EvalAward);
        QCOMPARE(m_peer->calls.at(2), m_peer->calls.at(1));
    }

    /// The app may be killed, or the answer of the service get lost: nothing is answered or stored twice.
    void answersComeBack()
    {
        open();
        manager().setMCAnswerState(11, true);
        manager().next();
        for (const int answer : {21, 23})
            manager().setMCAnswerState(answer, true);
        // The peer notes the call and its key before the connection is dropped, so for the service
        // the answers have arrived, while the app sees a failure.
        m_peer->manner = HttpPeer::Manner::Drop;
        ask().yes();
        QTRY_COMPARE(m_session->screen.errors().size(), 1);
        m_peer->manner = HttpPeer::Manner::Whole;
        StudentTime::instance().end();
        open();
        // ask() had walked to the last of five questions. The position is restored along with the
        // answers.
        QCOMPARE(manager().currentIndex(), 4);
        manager().back();
        while (manager().back()) {
        }
        QVERIFY(manager().getMCAnswerState(11));
        // One choice too many still takes the earliest one back.
        manager().next();
        // The order of choosing must survive the restart too: 21 came before 23, so 22 pushes out
        // 21, and what goes out is 23, then 22.
        manager().setMCAnswerState(22, true);
        ask().yes();
        QTRY_COMPARE(status().currentState(), STATE_EvalAward);
        QCOMPARE(m_peer->calls.last(), u"1000000 2000000 3000000 [[11 true -1] [23 true -1] [22 true -1]]"_s);
        QVERIFY(!m_peer->keys.last().isEmpty());
        // Call 1 was the failed sending. The same key comes again although the answers have
        // changed since, so the service can tell a repeat from a second questionnaire.
        QCOMPARE(m_peer->keys.last(), m_peer->keys.at(1));
        // The next time is another one, and so is that of who has discarded the answers.
        open();
        QVERIFY(!manager().getMCAnswerState(11));
        manager().setMCAnswerState(12, true);
        manager().leave([] {});
        m_session->screen.messages.takeLast().no();
        open();
        QVERIFY(!manager().getMCAnswerState(12));
    }

    void nothingComesAfterALogOff_data()
    {
        QTest::addColumn<bool>("sends");
        QTest::newRow("questionnaire") << false;
        QTest::newRow("answers") << true;
    }
    void nothingComesAfterALogOff()
    {
        QFETCH(bool, sends);
        if (sends) {
            open();
            manager().setMCAnswerState(11, true);
        }
        const qsizetype calls = m_peer->calls.size();
        const auto usual = m_peer->answer;
        // The student is gone before the answer is.
        m_peer->answer = [&](const HttpPeer::Request &request) {
            const HttpPeer::Answer answer = usual(request);
            // The description is fetched without adding to calls, so the student leaves during the
            // SOAP call itself, before its answer is returned.
            if (m_peer->calls.size() > calls) {
                StudentTime::instance().end();
                status().switchToState(STATE_Login);
            }
            return answer;
        };
        if (sends)
            ask().yes();
        else
            manager().startQuestionnaire(EVAL_POINT_Practical, u"Short"_s);
        QTRY_COMPARE(m_peer->calls.size(), calls + 1);
        QVERIFY(!isLoading());
        QVERIFY(manager().questions().isEmpty());
        // The answer to the next student comes later than what was still on its way.
        m_peer->answer = usual;
        m_peer->result = "Closed";
        manager().startQuestionnaire(EVAL_POINT_Theory, u"Short"_s);
        // A single error proves that the late answer raised none of its own. Though the service
        // said "Success" to it, neither the state nor the settings of the next student may change.
        QTRY_COMPARE(m_session->screen.errors().size(), 1);
        QCOMPARE(status().currentState(), STATE_Login);
        QVERIFY(!manager().getMCAnswerState(11));
        QVERIFY(!SessionData::settings().evalTopic2Finished);
    }

    void theServiceFirstLearnsOfTheStart()
    {
        // Without a connection a start must leave no trace, or the app would take the service to
        // know of it.
        status().setOfflineMode(true);
        manager().startPoint(EVAL_POINT_Overall);
        QVERIFY(!SessionData::settings().evalTopic3Started);
        status().setOfflineMode(false);
        manager().startPoint(EVAL_POINT_Overall);
        manager().startPoint(EVAL_POINT_Overall);
        QTRY_VERIFY(m_session->sent().contains("Eval.Topic3Started"_L1));
        // The questionnaire is not requested before the session has confirmed the start. Two
        // starts in a row still lead to one call.
        m_session->answer({});
        QTRY_COMPARE(status().currentState(), STATE_EvalQuestion);
        QCOMPARE(m_peer->calls, {u"2000000 Overall Short DE;EN"_s});
        // From then on it knows.
        SessionData::settings().set(u"General.IsAcademy"_s, u"true"_s);
        // The start is known by now, so the questionnaire is loaded without another confirmation.
        // The academy setting turns "Short" into "Academy".
        manager().startPoint(EVAL_POINT_Overall);
        QTRY_COMPARE(m_peer->calls.size(), 2);
        QCOMPARE(m_peer->calls.last(), u"2000000 Overall Academy DE;EN"_s);
        QTRY_VERIFY(!isLoading());
    }

    void theWayBackAsksFirst()
    {
        open();
        bool isCommentAskedFor = false;
        // The text of a comment field may not have reached the manager yet, so the manager asks
        // for it before it puts its question.
        connect(&manager(), &EvalManager::saveComment, this, [&] { isCommentAskedFor = true; });
        QVERIFY(status().back());
        // The manager lives on after this test, and the lambda refers to a local variable, so the
        // connection has to go.
        manager().disconnect(this);
        QVERIFY(isCommentAskedFor);
        const MessageRequest question = m_session->screen.messages.takeLast();
        QCOMPARE(question.noLabel, text("MessageBox.Discard"));
        question.no();
        // Discarding leads past the status screen to the start screen, and nothing is sent: the
        // one call was the loading.
        QCOMPARE(status().stateList(), QStringList{STATE_StartScreen});
        QCOMPARE(m_peer->calls.size(), 1);
    }

    void readsTheStudentsLanguage()
    {
        const auto question = [](const QByteArray &texts) {
            const TestXml xml("<X questionId='17'>" + texts + "</X>");
            return EvalQuestion(xml).text();
        };
        const QByteArray fallback = StringTableContainer::FALLBACK_LANGUAGE_KEY().toUtf8();
        SessionData::stringTable().loadFromXML(u"FR"_s, StringTableSymbols().getStringTable(u"FR"_s));
        SessionData::stringTable().setActiveLanguageKey(u"FR"_s);
        // The order is the active language, then the fallback language, then whatever text there
        // is. An empty text counts as missing, and with no text left the question's id is shown.
        QCOMPARE(question("<Text language='FR' text='F'/><Text language='" + fallback + "' text='B'/>"),
                 u"F"_s);
        QCOMPARE(question("<Text language='FR' text=''/><Text language='" + fallback + "' text='B'/>"),
                 u"B"_s);
        QCOMPARE(question("<Text language='" + fallback + "' text='B'/>"), u"B"_s);
        QCOMPARE(question("<Text language='PL' text='P'/>"), u"P"_s);
        QCOMPARE(question("<Text language='PL' text=''/>"), u"[Question: 17]"_s);
    }
};

// No window system is needed. The class with Q_OBJECT is declared in this source file, so its moc
// output must be included below it.
QTEST_GUILESS_MAIN(TestEvalManager)
#include "tst_EvalManager.moc"
