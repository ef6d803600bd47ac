/*
 * Takes one student through a lesson in which the service opens questions and the program shows
 * them. The tests build on each other: the student joins with the code, votes, loses the service
 * and joins again, is led out of the lesson by a course, and joins once more before returning to
 * the log-in. ServiceVotes is the school's side, where questions are opened and votes arrive;
 * ClientVotingManager is the student's side, with the code and the question on show.
 */
#include <QDesktopServices>
#include <QTest>
#include <QUrlQuery>

#include "ClientVotingManager.h"
#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TextField.h"

using namespace Qt::StringLiterals;

/// A lesson with votes, as a student of the base edition goes through it.
class tst_Lesson : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

public slots:
    // Called by name through QDesktopServices. As a public slot it is not run as a test, which Qt
    // Test does with private slots only.
    void open(const QUrl &address) { m_opened.append(address); }

private slots:
    void initTestCase()
    {
        // Addresses with http now end up in open() instead of a browser.
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        SessionData::config().set(u"applicationKey"_s, QString());
        // On devices the media come before the first screen.
        SessionData::config().set(u"mobile"_s, u"false"_s);
        // The lesson exists before anyone joins, but has no question yet.
        QVERIFY(lesson().open(u"BIRCH7"_s, {}));
        m_program.start(MobileApplication::Form::Tablet);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        logIn();
    }
    void cleanupTestCase() { QDesktopServices::unsetUrlHandler(u"http"_s); }

    void aWrongCodeIsAskedForAgain()
    {
        // There is no lesson "oak". The box has to be gone before the field can be used again;
        // "birch7" then joins BIRCH7, so small letters do.
        join("oak");
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        waitUntilUncovered();
        join("birch7");
    }

    void theSchoolSeesTheAnswer()
    {
        QVERIFY(lesson().open(u"BIRCH7"_s, u"choices"_s));
        QVERIFY(m_program.tapNamed(u"I stop and let her cross."_s));
        QVERIFY(m_program.tap(u"Command.Submit"_s));
        QTRY_COMPARE_WITH_TIMEOUT(lesson().votes(u"BIRCH7"_s).size(), 1, Long);
        const ServiceVotes::Vote vote = lesson().votes(u"BIRCH7"_s).constFirst();
        QCOMPARE(vote.studentLogin, u"voter"_s);
        QCOMPARE(vote.studentName, u"Noah Reed"_s);
        // The tapped sentence is the answer with index 2, and that index is what is sent.
        QCOMPARE(vote.data, uR"(<MultipleChoiceVote><Answer index="2"/></MultipleChoiceVote>)"_s);
    }

    void theServiceIsGoneAndBack()
    {
        m_program.service().setFailure(LearningService::Failure::Fault);
        // The poll that still waits ends with another question; the next one fails.
        QVERIFY(lesson().open(u"BIRCH7"_s, u"text"_s));
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        // The service has to answer again before the student joins, or the code would meet the
        // same failure.
        m_program.service().setFailure(LearningService::Failure::None);
        waitUntilUncovered();
        join("birch7");
        QVERIFY(lesson().open(u"BIRCH7"_s, u"choice"_s, 3));
        QTRY_VERIFY_WITH_TIMEOUT(client().votingElement(), Long);
        // Nobody answers.
        QTRY_VERIFY_WITH_TIMEOUT(!client().votingElement(), Long);
        // The question went away unanswered: the student is still in the lesson, and the one vote
        // is that of the earlier test.
        QCOMPARE(client().loginCode(), u"BIRCH7"_s);
        QCOMPARE(lesson().votes(u"BIRCH7"_s).size(), 1);
    }

    void aCourseOpensInTheBrowser()
    {
        QVERIFY(lesson().open(u"BIRCH7"_s, u"course"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_opened.size(), 1, Long);
        QVERIFY(m_opened.constFirst().path().endsWith("/secure-loads"_L1));
        QVERIFY(QUrlQuery(m_opened.constFirst())
                    .queryItemValue(u"actor"_s, QUrl::FullyDecoded)
                    .contains(uR"("vcode":"BIRCH7")"_s));
        waitUntilUncovered();
        // The course has ended the lesson for the program, so the next test has to join again.
        QVERIFY(client().loginCode().isNull());
    }

    void theNextStudentHearsNothingOfIt()
    {
        QVERIFY(lesson().open(u"BIRCH7"_s, u"number"_s));
        join("birch7");
        QTRY_VERIFY_WITH_TIMEOUT(client().votingElement(), Long);
        // Leaves while a question is on show; neither it nor the code may reach the next log-in.
        StatusManager::instance().returnToLogin();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        QVERIFY(!client().votingElement());
        logIn();
        QVERIFY(client().loginCode().isNull());
        QTRY_VERIFY_WITH_TIMEOUT(ComponentTest::part<TextField>(m_program.window(), "tiLoginCode"), Long);
    }

private:
    static ClientVotingManager &client() { return ClientVotingManager::instance(); }
    ServiceVotes &lesson() { return m_program.service().votes(); }

    void logIn()
    {
        m_program.logIn(u"voter"_s, u"voter"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        // Reaching the state is not enough for a tap, as the loading screen or a pop-up may still
        // cover the button.
        waitUntilUncovered();
        QVERIFY(m_program.tap(u"State.VotingWithBlendedLearning"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_VotingWithBlendedLearning, Long);
        waitUntilUncovered();
    }

    void join(const char *code)
    {
        // Searched for at each call, since the field comes only with its screen.
        const auto input = [this] {
            return ComponentTest::part<TextField>(m_program.window(), "tiLoginCode");
        };
        QTRY_VERIFY_WITH_TIMEOUT(input(), Long);
        input()->setText(QString::fromLatin1(code));
        QVERIFY(m_program.tap(u"Command.StartVoting"_s));
    }

    void waitUntilUncovered()
    {
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered() && !PopUpStack::instance().isPopUpVisible(), Long);
    }

    RunningProgram m_program;
    QList<QUrl> m_opened;
};

QTEST_MAIN(tst_Lesson)
#include "tst_Lesson.moc"
