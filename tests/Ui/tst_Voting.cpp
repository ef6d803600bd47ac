/*
 * Plays a lesson from both ends: a student works the voting screen with taps and keys, while the
 * test, as the instructor, opens questions at the service. Lesson shows the screen to a voter and
 * opens the lesson; a test then joins, asks and answers in that order, and reads with votes() what
 * has reached the service. Answers from the service take time, so the waits draw a frame in each
 * try before they look. The time of questions and thanks comes from ElapsedClock, which init ties
 * to m_time, so a test moves it by hand.
 */
#include <QAccessible>
#include <QSignalSpy>
#include <QTest>

#include "BaseEdition.h"
#include "ClientVotingManager.h"
#include "DataGroup.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "FailsafeImage.h"
#include "ItemRenderer.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SoapMessage.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TextField.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

const QString Code = u"BIRCH7"_s;

ClientVotingManager &client()
{
    return ClientVotingManager::instance();
}

/// A student on the voting screen, and the instructor of the lesson.
class Lesson : public UiTest
{
public:
    explicit Lesson(bool phone = false) : UiTest(phone, u"voter"_s)
    {
        wearBaseEdition(*this, phone);
        showScreen(Enum::STATE_VotingWithBlendedLearning);
        waitUntilUncovered();
        // Opens the lesson with an empty kind, so whoever joins finds no question yet and waits
        // until ask() opens one.
        service().votes().open(Code, {});
    }

    // Needs the field for the code in sight, as at the start or after an error. It returns right
    // after the tap, when the service may not have replied yet, so the caller has to wait for what
    // follows.
    void join(const QString &code = Code)
    {
        QTRY_VERIFY((frame(), part<TextField>("tiLoginCode")));
        part<TextField>("tiLoginCode")->setText(code);
        tapPart("btnLogin");
    }

    /// Waits until the student sees the question.
    void ask(const QString &kind, int seconds = 60)
    {
        QVERIFY(service().votes().open(Code, kind, seconds));
        // The send button comes with the question, so once it is there the question has made its
        // way from the service to the screen.
        QTRY_VERIFY((frame(), part<TouchButton>("btnSendVote")));
    }

    void tapPart(const char *name)
    {
        // A part that does not turn up in time ends the helper here, before a null pointer could
        // be tapped.
        QTRY_VERIFY((frame(), part<QQuickItem>(name)));
        picture(); // has everything in its place
        tap(part<QQuickItem>(name));
    }
    // Finds the answer by its words, so it does not depend on the place that the answer has in the
    // list.
    void tapAnswer(const QString &text)
    {
        QTRY_VERIFY((frame(), find(text)));
        picture();
        tap(find(text));
    }

    // The keys go to whatever has the focus in the window, so tap the field first. toLatin1()
    // turns a character outside Latin-1 into 0; such text has to be put into the field directly.
    void type(const QString &text)
    {
        for (const QChar key : text)
            QTest::keyClick(&window(), key.toLatin1());
    }

    QString status()
    {
        // The label is missing while another part of the screen is shown. An empty text then lets
        // a waiting check try again.
        const auto *label = part<QQuickItem>("statusDisplay");
        return label ? label->property("text").toString() : QString();
    }

    // The data just as the service holds it, with one entry for each student who has voted.
    QStringList votes()
    {
        QStringList votes;
        for (const ServiceVotes::Vote &vote : service().votes().votes(Code))
            votes.append(vote.data);
        return votes;
    }

    static QString text(const char *key)
    {
        return SessionData::stringTable().getText(QString::fromLatin1(key));
    }
};

} // namespace

/// Students answer the questions that the instructor opens in class.
class TestVoting : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        m_time = 5h;
        // The clock reads m_time anew at each call, so adding to it is enough to let time pass.
        // The function holds a pointer to this object, which is why cleanup takes it away again.
        ElapsedClock::setClock([this] { return m_time; });
    }
    void cleanup() { ElapsedClock::setClock({}); }

    void theSchoolGetsWhatTheStudentEntered_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("kind");
        // Each row brings its gestures as a function, because every kind of question is answered
        // in another way. The vote beside it is compared letter by letter.
        QTest::addColumn<std::function<void(Lesson &)>>("answer");
        QTest::addColumn<QString>("vote");
        const auto row = [](const char *name, bool phone, const QString &kind,
                            const std::function<void(Lesson &)> &answer,
                            const QString &vote) { QTest::newRow(name) << phone << kind << answer << vote; };
        const auto send = [](Lesson &t) { t.tapPart("btnSendVote"); };
        row(
            "several", false, u"choices"_s,
            [send](Lesson &t) {
                t.tapAnswer(u"I stop and let her cross."_s);
                t.tapAnswer(u"I sound the horn so that she waits."_s);
                t.tapAnswer(u"I slow down in good time."_s);
                // The second tap on the same answer takes it back. Indexes 0, 1 and 2 were chosen,
                // and 0 and 2 are left.
                t.tapAnswer(u"I sound the horn so that she waits."_s);
                send(t);
            },
            uR"(<MultipleChoiceVote><Answer index="0"/><Answer index="2"/></MultipleChoiceVote>)"_s);
        row(
            "one", true, u"choice"_s,
            [send](Lesson &t) {
                t.tapAnswer(u"Nobody"_s);
                // With a single choice the second tap replaces the first answer, so index 1 is
                // sent alone.
                t.tapAnswer(u"A car and a cyclist"_s);
                send(t);
            },
            uR"(<SingleChoiceVote><Answer index="1"/></SingleChoiceVote>)"_s);
        row(
            "one, taken back", false, u"choice"_s,
            [send](Lesson &t) {
                t.tapAnswer(u"Nobody"_s);
                // Tapping the chosen answer again leaves none. The vote is sent all the same, as
                // an element without an answer.
                t.tapAnswer(u"Nobody"_s);
                send(t);
            },
            u"<SingleChoiceVote/>"_s);
        row(
            "order", true, u"order"_s,
            [send](Lesson &t) {
                // The list begins as 1, 2, 0, as the untouched row below shows. Each Ctrl+Up lifts
                // the chosen car by one place: 1, 0, 2 after the first and 0, 1, 2 after the
                // second.
                t.tapAnswer(u"The red car"_s);
                QTest::keyClick(&t.window(), Qt::Key_Up, Qt::ControlModifier);
                t.frame();
                QTest::keyClick(&t.window(), Qt::Key_Up, Qt::ControlModifier);
                send(t);
            },
            uR"(<SortVote isAnswered="true"><Answer sortIndex="0"/><Answer sortIndex="1"/><Answer sortIndex="2"/></SortVote>)"_s);
        // Sending without a move still delivers the order as it was shown, with isAnswered at
        // false to tell it from a real answer.
        row("order, untouched", false, u"order"_s, send,
            uR"(<SortVote isAnswered="false"><Answer sortIndex="1"/><Answer sortIndex="2"/><Answer sortIndex="0"/></SortVote>)"_s);
        row(
            "number", false, u"number"_s,
            [send](Lesson &t) {
                t.tapPart("answerInput");
                // The letters a and m are refused, the comma between the thousands is dropped and
                // the point is sent as a comma. The Arabic digit three, which type() cannot send,
                // arrives as 3, which makes 1012,3.
                t.type(u"a1,012.m"_s);
                t.part<TextField>("answerInput")->insertText(u"\u0663"_s);
                send(t);
            },
            uR"(<NumericVote answer="1012,3"/>)"_s);
        row(
            "text", true, u"text"_s,
            [](Lesson &t) {
                t.tapPart("answerInput");
                t.type(u"Light & sound"_s);
                // Return sends the vote here, with no tap on the button. The & has to reach the
                // service escaped, as it stands in an attribute.
                QTest::keyClick(&t.window(), Qt::Key_Return);
            },
            uR"(<TextVote answer="Light &amp; sound"/>)"_s);
    }
    void theSchoolGetsWhatTheStudentEntered()
    {
        QFETCH(const bool, phone);
        QFETCH(const QString, kind);
        QFETCH(const std::function<void(Lesson &)>, answer);
        QFETCH(const QString, vote);
        Lesson t(phone);
        // The code is entered in small letters and must still lead to the lesson with the capital
        // ones.
        t.join(Code.toLower());
        t.ask(kind);
        answer(t);
        QTRY_COMPARE(t.votes(), QStringList(vote));

        // The thanks stay for ten seconds.
        QTRY_COMPARE((t.frame(), t.status()), Lesson::text("Voting.LoadingWithThanks"));
        m_time += 9999ms;
        t.frame();
        QCOMPARE(t.status(), Lesson::text("Voting.LoadingWithThanks"));
        // 9999 ms and 1 ms make exactly ten seconds, and at that moment the thanks must already be
        // gone.
        m_time += 1ms;
        t.frame();
        QCOMPARE(t.status(), Lesson::text("Voting.Loading"));
    }

    void whatIsTooLongForAPhoneScrolls()
    {
        Lesson t(true);
        t.join();
        t.ask(u"steps"_s);
        t.picture();
        // Moves by way in ten small steps, for -50 thus -5, -10 and so on, as a finger would and
        // not in one jump. The result tells how far the item itself has travelled on the screen;
        // below zero means upwards.
        const auto drag = [&t](const QQuickItem *item, int way) {
            const QPoint start = UiTest::center(item);
            const double before = item->mapToScene({}).y();
            QTest::mousePress(&t.window(), Qt::LeftButton, {}, start);
            for (int step = 1; step <= 10; ++step)
                QTest::mouseMove(&t.window(), start + QPoint(0, way * step / 10));
            QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, start + QPoint(0, way));
            t.frame();
            return item->mapToScene({}).y() - before;
        };
        const auto *question = t.part<QQuickItem>("questionDisplay");
        // The question must be long enough to matter and still be shown in full, not cut off with
        // dots.
        QVERIFY(question->property("text").toString().size() > 300 &&
                !question->property("truncated").toBool());

        auto *answers = t.part<DataGroup>("cntAnswers");
        const QVariantList order = answers->dataProvider();
        const auto part = [&](const char *name) {
            return answers->rowAt(1)->skin()->property(name).value<QQuickItem *>();
        };
        // A drag that starts on the words scrolls and must leave the order alone. Only the handle,
        // used further down, moves the answer to another place.
        QVERIFY(drag(part("labelDisplay"), -50) < 0);
        QCOMPARE(answers->dataProvider(), order);
        drag(part("handle"), 70);
        QVERIFY(answers->dataProvider() != order);
    }

    void theQuestionStaysUntilItsTimeIsOver()
    {
        Lesson t;
        t.join();
        t.ask(u"text"_s);
        // The last second reads 0.
        m_time += 59s;
        t.frame();
        QCOMPARE(t.part<QQuickItem>("timerDisplay")->property("text").toString(), u"0:00"_s);
        QVERIFY(t.part<TouchButton>("btnSendVote"));
        // 59 and 1 make up the 60 seconds that ask() gives by default.
        m_time += 1s;
        QTRY_VERIFY((t.frame(), !t.part<TouchButton>("btnSendVote")));
        QCOMPARE(t.status(), Lesson::text("Voting.Loading"));
        // Only the question ends, not the lesson: the student keeps the code and waits for the
        // next question, and no vote is sent in her name.
        QCOMPARE(client().loginCode(), Code);
        QCOMPARE(t.votes(), QStringList());
    }

    void aNewScreenShowsTheOpenQuestion()
    {
        Lesson t;
        t.join();
        t.ask(u"choices"_s);
        // Puts up another voting view while the question is already open. Nothing is opened anew
        // at the service, so the view has to show what is running.
        t.show("ClientVotingView { anchors.fill: parent }");
        QTRY_VERIFY((t.frame(), t.find(u"I stop and let her cross."_s)));
        QTRY_VERIFY((t.frame(), !t.part<FailsafeImage>("imageDisplay")->source().toString().isEmpty()));

        t.tapPart("btnZoomImage");
        QTRY_VERIFY((t.frame(), t.popUps().isPopUpVisible()));
        t.tapPart("btnBack");
        t.waitUntilUncovered();
    }

    /// Its time runs.
    void aNewQuestionClosesThePictureOfTheLast()
    {
        Lesson t;
        t.join();
        t.ask(u"choices"_s);
        t.tapPart("btnZoomImage");
        QTRY_VERIFY((t.frame(), t.popUps().isPopUpVisible()));
        // The new question arrives while the picture still covers the screen. Nobody taps btnBack
        // in this test, so the pop-up has to go by itself.
        QVERIFY(t.service().votes().open(Code, u"text"_s));
        QTRY_VERIFY((t.frame(), t.part<TextField>("answerInput")));
        t.waitUntilUncovered();
    }

    void eachStudentHasOneVoteForAQuestion()
    {
        Lesson t;
        QVERIFY(t.service().votes().open(Code, u"text"_s));
        // Plays students who have no screen here: it writes the SendVote call by hand, gives it
        // straight to the service and tells whether the reply reports success.
        const auto vote = [&t](const char *student, const char *data) {
            const QByteArray call = SoapMessage::envelope([&](pugi::xml_node body) {
                pugi::xml_node request = body.append_child("SendVote").append_child("request");
                for (const auto &[name, value] : {std::pair{"LoginCode", "BIRCH7"},
                                                  {"VotingId", "1"},
                                                  {"StudentLogin", student},
                                                  {"Data", data}})
                    request.append_child(name).text().set(value);
            });
            bool waits = false;
            return t.service().votes().answer(call, waits).contains("Success");
        };
        // The calls run from left to right, and all must succeed. Anna's second vote replaces her
        // first and keeps its place before Ben's, so two votes are left of three.
        QVERIFY(vote("anna", "first") && vote("ben", "his") && vote("anna", "second"));
        QCOMPARE(t.votes(), (QStringList{u"second"_s, u"his"_s}));
    }

    void thePictureFadesToTheSolution()
    {
        Lesson t;
        t.join();
        t.ask(u"choice"_s);
        QTRY_VERIFY(
            (t.frame(), !t.part<FailsafeImage>("imageSolutionDisplay")->source().toString().isEmpty()));
        // The picture has to fade out completely, which gets up to 30 seconds in place of the
        // usual five of such a check.
        QTRY_COMPARE_WITH_TIMEOUT((t.frame(), t.part<QQuickItem>("imageDisplay")->opacity()), 0, 30000);
        t.tapPart("btnZoomImage");
        // The button can still be tapped, but once the solution is shown it opens no picture.
        QVERIFY(!t.popUps().isPopUpVisible());
    }

    void anErrorLeadsBackToTheCode()
    {
        Lesson t;
        t.join(u"OAK"_s);
        QTRY_COMPARE(t.messages(), QStringList(Lesson::text("Voting.LoginInvalid")));
        t.dismissMessage();
        // Whoever types at once begins another one.
        QCOMPARE(t.part<TextField>("tiLoginCode")->text(), QString());

        t.join();
        t.ask(u"text"_s);
        // Not before, or a poll that is on its way takes the question from the screen.
        connect(&client(), &ClientVotingManager::saveVote, &t.window(),
                [&t] { t.service().setFailure(LearningService::Failure::Fault); });
        t.tapPart("btnSendVote");
        QTRY_COMPARE(t.messages().value(0), Lesson::text("Error.VotingServerNotFound"));
        // The failed vote also ends the lesson for the client: the code is null again, and the
        // student is back at the field for it.
        QTRY_VERIFY(client().loginCode().isNull());
        t.dismissMessage();

        t.service().setFailure(LearningService::Failure::None);
        // With the service working again, the same code must lead into the lesson and on to a new
        // question.
        t.join();
        t.ask(u"number"_s);
    }

    void theKeyboardGoesWithItsField()
    {
        Lesson t(true);
        t.tapPart("tiLoginCode");
        t.type(Code.toLower());
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QTRY_VERIFY((t.frame(), !t.part<TextField>("tiLoginCode")));
        // The field with the focus has gone after Return. If the focus stayed on it, further keys
        // would go to something that the student cannot see.
        QVERIFY(t.window().activeFocusItem()->isVisible());
        t.ask(u"text"_s);
        t.tapPart("answerInput");
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QTRY_VERIFY((t.frame(), !t.part<TextField>("answerInput")));
        QVERIFY(t.window().activeFocusItem()->isVisible());
    }

    /// It had gone elsewhere, since there was nothing to do.
    void theKeyboardBeginsWithTheAnswers()
    {
        Lesson t;
        t.join();
        QTRY_VERIFY((t.frame(), !t.part<TextField>("tiLoginCode")));
        // Moves the focus on while no question is there, so that the answers cannot have it by
        // chance when the question comes.
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        t.ask(u"order"_s);
        const auto *answers = t.part<QQuickItem>("answerArea");
        QTRY_VERIFY((t.frame(), answers->isAncestorOf(t.window().activeFocusItem())));
    }

    void whoListensHearsTheQuestion()
    {
        Lesson t;
        t.join();
        // Begins to listen before the question is opened, since the words are spoken as it appears
        // and an earlier signal cannot be read later.
        const QSignalSpy said(&ScreenReader::instance(), &ScreenReader::said);
        t.ask(u"choice"_s);
        QCOMPARE(said.last().first(), t.part<QQuickItem>("questionDisplay")->property("text"));
        QTRY_VERIFY((t.frame(), t.find(u"Nobody"_s)));
        // Only one answer can be chosen here, and a screen reader has to learn this from the role.
        QCOMPARE(QAccessible::queryAccessibleInterface(t.find(u"Nobody"_s))->role(),
                 QAccessible::RadioButton);
    }

    void whoLeavesTheScreenLeavesTheLesson_data()
    {
        QTest::addColumn<std::function<void()>>("leave");
        // The type is written out because a lambda has a type of its own, which would not match
        // the column.
        const std::function<void()> back = [] { StatusManager::instance().back(); };
        const std::function<void()> logOff = [] { StatusManager::instance().returnToLogin(); };
        QTest::newRow("back") << back;
        QTest::newRow("log-off") << logOff;
    }
    void whoLeavesTheScreenLeavesTheLesson()
    {
        QFETCH(const std::function<void()>, leave);
        Lesson t;
        t.join();
        t.ask(u"order"_s);
        leave();
        t.frame();
        QVERIFY(StatusManager::instance().currentState() != Enum::STATE_VotingWithBlendedLearning);
        // The manager is shared and outlives the screen. Had it kept the code or the open
        // question, the student would still be in the lesson after leaving.
        QVERIFY(client().loginCode().isNull());
        QVERIFY(!client().votingElement());
    }

private:
    // The time that ElapsedClock tells. init sets it to five hours before each test and row, and
    // from there tests only move it forward.
    std::chrono::milliseconds m_time;
};

QTEST_MAIN(TestVoting)
#include "tst_Voting.moc"
