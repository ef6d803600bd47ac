#include <QTest>

#include "AirDocumentManager.h"
#include "ConfigContainer.h"
#include "FileUtil.h"
#include "HttpCall.h"
#include "HttpPeer.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TestApplication.h"
#include "TestStorage.h"
#include "TestXml.h"
#include "UnsentChanges.h"

#include <QStandardPaths>

using namespace Qt::StringLiterals;

using End = void (*)();
Q_DECLARE_METATYPE(End)

class tst_StudentTime : public QObject
{
    Q_OBJECT

private slots:
    void leavesNothingToTheNextStudent_data()
    {
        QTest::addColumn<End>("end");
        QTest::newRow("log-off") << End([] { StatusManager::instance().logOff(); });
        QTest::newRow("log-in after the app was killed")
            << End([] { RequestManager::instance().performLogin(u"next"_s, u"secret"_s, false); });
    }
    void leavesNothingToTheNextStudent()
    {
        QFETCH(const End, end);
        QStandardPaths::setTestModeEnabled(true);
        const TestApplication application;
        const TestStorage storage;
        const RecordingScreen screen;
        HttpPeer server;
        server.answer = [](const HttpPeer::Request &request) -> HttpPeer::Answer {
            // The next student's session has cookies of its own.
            return {.body = "<Answer/>",
                    .headers = request.url.path() == "/cookie"_L1 ? "Set-Cookie: session=1\r\n" : ""};
        };
        SessionData::config().set(u"mobile"_s, u"true"_s);
        SessionData::config().set(u"httpServiceUrl"_s, server.url().toString());
        RequestManager::instance().initialize(&StatusManager::instance());
        const AirDocumentManager documents(nullptr);

        const QString messages = storage.path(u"data/null/MessageData.dat"_s);
        const QString document =
            QStandardPaths::writableLocation(QStandardPaths::CacheLocation) + u"/documents/d7.pdf"_s;
        for (const QString &file : {messages, document})
            QVERIFY(FileUtil::replace(file, "<MessageData/>"));
        QVERIFY(UnsentChanges::instance().add(u"7"_s, UnsentChanges::PRACTICE, TestXml("<Run/>")));
        cookieOfNextCall(server);
        QCOMPARE(cookieOfNextCall(server), "session=1");

        end();
        QVERIFY(!QFile::exists(messages));
        QVERIFY(!QFile::exists(document));
        QCOMPARE(cookieOfNextCall(server), QByteArray());
        QCOMPARE(UnsentChanges::instance().list(u"7"_s, UnsentChanges::PRACTICE).size(), 1);
        RequestManager::instance().reset();
    }

private:
    static QByteArray cookieOfNextCall(HttpPeer &server)
    {
        QObject owner;
        bool hasEnded = false;
        const HttpCall *call = HttpCall::get(server.url(u"/cookie"_s), std::chrono::seconds(5), &owner);
        connect(call, &HttpCall::finished, &owner, [&hasEnded] { hasEnded = true; });
        (void)QTest::qWaitFor([&hasEnded] { return hasEnded; });
        QByteArray cookie;
        for (const HttpPeer::Request &request : std::as_const(server.requests)) {
            if (request.url.path() != "/cookie"_L1)
                continue;
            cookie.clear();
            for (const auto &[name, value] : request.headers) {
                if (name.compare("Cookie", Qt::CaseInsensitive) == 0)
                    cookie = value;
            }
        }
        return cookie;
    }
};

QTEST_GUILESS_MAIN(tst_StudentTime)
#include "tst_StudentTime.moc"
