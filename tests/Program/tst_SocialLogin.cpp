/*
 * Logs in through a social network, with the test in the role of the browser. The app's request to
 * open a page lands in open(), which keeps the address in m_page; choose() fetches that page,
 * follows one of its links and ends at the address where the app listens for the answer. begin()
 * starts such a log-in and has to come before choose(), appAddress() and isListening(), which all
 * read m_page. The tests share one program and one service, so a profile connected in one test is
 * known in the next ones.
 */
#include <QDesktopServices>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QRegularExpression>
#include <QSignalSpy>
#include <QTcpSocket>
#include <QTest>
#include <QUrlQuery>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "ISocialManager.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SocialLogin.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TextField.h"

using namespace Qt::StringLiterals;

namespace {

// Gathers all messages in one string, whatever their level, so that a test can search it.
struct Log : ILog4FlexLogger
{
    void log(int, const QDateTime &, const QString &, const LogMessage &message) override
    {
        text += message.text;
    }
    QString text;
};

} // namespace

/// The log-in with a social network, on the real screens and with a browser that the learning service leads
/// through the network's pages. Each test goes on where the last one ended.
class tst_SocialLogin : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

public:
    /// The system's browser.
    Q_INVOKABLE void open(const QUrl &address) { m_page = address; }

private slots:
    void initTestCase()
    {
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        // The program gets the network's address before it starts, so its log-in pages come from
        // the test's service.
        SessionData::config().set(u"linkSocialNetwork"_s, m_program.service().networkAddress());
        m_program.start();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
    }
    // The handler points to this object and must not outlive it.
    void cleanupTestCase() { QDesktopServices::unsetUrlHandler(u"http"_s); }

    void theStudentMayRefuse()
    {
        begin();
        // The second tap of two opens the same page again, not another log-in.
        const QUrl page = m_page;
        begin();
        // begin() has emptied m_page in between, so the equal address was really opened a second
        // time.
        QCOMPARE(m_page, page);
        choose(u"Cancel"_s);
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"Error.1002"_s), Long);
        // m_page still holds the address of this log-in, so this asks at the very port where the
        // app was waiting.
        QVERIFY(!isListening());
    }

    void anAnswerFromElsewhereIsNone()
    {
        begin();
        QVERIFY(isListening());
        // Not an answer at all.
        QVERIFY(visit(appAddress().resolved(QUrl(u"/favicon.ico"_s))).isNull());
        QVERIFY(isListening());
        QUrl answer = appAddress();
        // The state does not belong to this log-in. Unlike the request for the icon, this counts
        // as an answer: it brings an error and ends the waiting.
        answer.setQuery(u"state=x&code=y"_s);
        visit(answer);
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"Error.1001"_s), Long);
        QVERIFY(!isListening());
    }

    void whoLeavesIsNotCalledBack()
    {
        begin();
        QVERIFY(isListening());
        StatusManager::instance().goToState(Enum::STATE_PasswordLost);
        // The port may close a little after the change of the screen, so this check waits.
        QTRY_VERIFY_WITH_TIMEOUT(!isListening(), Long);
        QVERIFY(StatusManager::instance().back());
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
    }

    void aNewProfileTakesAnAccount()
    {
        // The same account as in the log-in.
        const QString usernamePrompt = part<TextField>("txtUsername")->prompt();
        // The wrong password comes first. It leads back to the log-in screen, from which the
        // second round can begin.
        for (const QString &password : {u"wrong"_s, u"demo"_s}) {
            begin();
            choose(u"Continue as Robin"_s);
            QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_FacebookConnect, Long);
            QVERIFY(m_program.tapPart("txtUsername"));
            QCOMPARE(part<TextField>("txtUsername")->prompt(), usernamePrompt);
            part<TextField>("txtUsername")->setText(u"demo"_s);
            part<TextField>("txtPassword")->setText(password);
            // A set keeps equal addresses once, so a size of 1 after two taps means that both
            // opened the same page.
            QSet<QUrl> pages;
            for (int tap = 0; tap < 2; ++tap) {
                m_page.clear();
                QVERIFY(m_program.tap(u"Login.ConnectWithFacebook"_s));
                QTRY_VERIFY_WITH_TIMEOUT(!m_page.isEmpty(), Long);
                pages += m_page;
            }
            QCOMPARE(pages.size(), 1);
            // Connecting asks the network a second time; the first visit only showed that the
            // profile has no account yet.
            choose(u"Continue as Robin"_s);
            if (password == "wrong"_L1) {
                QTRY_VERIFY_WITH_TIMEOUT(shows(u"Login.IncorrectData"_s), Long);
                QCOMPARE(m_program.state(), Enum::STATE_Login);
            }
        }
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
    }

    void aKnownProfileLogsIn()
    {
        // Read before the log-off, to compare it with the student who comes back through the
        // profile alone.
        const QString name = SessionData::student().name();
        StatusManager::instance().returnToLogin();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        begin();
        choose(u"Continue as Robin"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        QCOMPARE(SessionData::student().name(), name);
    }

    /// The code has been used by then.
    void aLostAnswerTakesAnotherCode()
    {
        StatusManager::instance().returnToLogin();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        begin();
        // The service deals with one request but its reply is lost, so the code is spent although
        // the app knows no result.
        m_program.service().setFailure(LearningService::Failure::StoredNoReply, 1);
        choose(u"Continue as Robin"_s);
        const auto retry = [this] { return part<QQuickItem>("btnYes"); };
        QTRY_VERIFY_WITH_TIMEOUT(retry(), Long);
        // Emptied first, so that the wait below ends with a newly opened page and not with the old
        // one.
        m_page.clear();
        QVERIFY(m_program.tapPart("btnYes"));
        QTRY_VERIFY_WITH_TIMEOUT(!m_page.isEmpty(), Long);
        choose(u"Continue as Robin"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
    }

    void aCodeWorksOnceAndIsNotLogged()
    {
        StatusManager::instance().returnToLogin();
        SessionData::config().set(u"mobile"_s, u"false"_s);
        const auto log = std::make_shared<Log>();
        Log4Flex::addLogger(log);
        // With debug messages on, the search below covers as much of the log as possible.
        Log4Flex::isDebugLogEnabled = true;
        m_page.clear();
        const SocialLogin *login = StatusManager::instance().social().authenticateWithFacebook(this);
        // The spy is in place before the page is followed, so it cannot miss the signal.
        QSignalSpy codes(login, &SocialLogin::succeeded);
        QTRY_VERIFY_WITH_TIMEOUT(!m_page.isEmpty(), Long);
        choose(u"Continue as Robin"_s);
        QTRY_COMPARE_WITH_TIMEOUT(codes.size(), 1, Long);
        QStringList results;
        for (int i = 1; i <= 2; ++i) {
            // Both rounds send the same login with the same code. The first must succeed and the
            // second must fail.
            const Request *request = RequestManager::instance().facebookLogin(*login);
            connect(request, &Request::done, this,
                    [&, request] { results += request->event().tokenResult(); });
            // Waits for each reply before the next request goes out, which keeps the results in
            // order.
            QTRY_COMPARE_WITH_TIMEOUT(results.size(), i, Long);
        }
        QCOMPARE(results, (QStringList{u"Success"_s, u"Failed"_s}));
        // Proves that the request was logged at all. With an empty log the next two checks would
        // pass without meaning anything.
        QVERIFY(log->text.contains("FacebookLogin"_L1));
        QVERIFY(!log->text.contains(login->verifier()));
        QVERIFY(!log->text.contains(login->code()));
    }

private:
    template <typename T>
    T *part(const char *name) const
    {
        return ComponentTest::part<T>(m_program.window(), name);
    }
    bool shows(const QString &textKey) const
    {
        return ComponentTest::find(m_program.window(), SessionData::stringTable().getText(textKey));
    }

    // Emptying m_page first makes the wait end with the page of this tap.
    void begin()
    {
        m_page.clear();
        QVERIFY(m_program.tap(u"Command.FacebookLogin"_s));
        QTRY_VERIFY_WITH_TIMEOUT(!m_page.isEmpty(), Long);
    }
    QUrl appAddress() const
    {
        // The app tells the network where to send the answer, and that is where it listens. The
        // value is encoded inside the query, so it is decoded in full.
        return QUrl(QUrlQuery(m_page).queryItemValue(u"redirect_uri"_s, QUrl::FullyDecoded));
    }
    bool isListening() const
    {
        // Tries a real connection and sends nothing over it, so a waiting app gets no answer from
        // this.
        QTcpSocket socket;
        socket.connectToHost(appAddress().host(), quint16(appAddress().port()));
        return socket.waitForConnected(1000);
    }

    /// Null when the page is not there.
    QByteArray visit(const QUrl &address)
    {
        const std::unique_ptr<QNetworkReply> reply(m_browser.get(QNetworkRequest(address)));
        // The spy lives just for this line; its wait() runs the event loop until the reply has
        // finished or the time is over.
        QSignalSpy(reply.get(), &QNetworkReply::finished).wait(Long);
        // Qt counts HTTP errors such as 404 as errors too, so those also give null.
        return reply->error() ? QByteArray() : reply->readAll();
    }
    /// Follows the link with that text.
    void choose(const QString &text)
    {
        // The text goes into the pattern as it is, so it must not contain characters with a
        // meaning in regular expressions.
        const QRegularExpression link(u"href=\"([^\"]*)\">%1<"_s.arg(text));
        const QString target = link.match(QString::fromUtf8(visit(m_page))).captured(1);
        QVERIFY(!target.isEmpty());
        // The link stands in HTML, where "a=1&amp;b=2" means "a=1&b=2". It may be relative, so it
        // is resolved against the page.
        const QByteArray end = visit(m_page.resolved(QUrl(QString(target).replace(u"&amp;"_s, u"&"_s))));
        // The last page has to be the app's own, which sends the student back to it.
        QVERIFY(end.contains(SessionData::stringTable().getText(u"Login.BackToApp"_s).toUtf8()));
    }

    RunningProgram m_program;
    QNetworkAccessManager m_browser;
    QUrl m_page;
};

int main(int argc, char **argv)
{
    // Has to exist before the test, whose members include a program and a network manager.
    EventLoop application(argc, argv);
    tst_SocialLogin test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_SocialLogin.moc"
