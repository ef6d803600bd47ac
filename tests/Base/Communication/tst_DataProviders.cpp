#include <QSignalSpy>
#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "ExternalInterfaceDataProvider.h"
#include "HttpServiceDataProvider.h"
#include "IHostPage.h"
#include "Log4Flex.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "ServicePeer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "SyncDataProvider.h"
#include "TestApplication.h"
#include "TestDataCache.h"
#include "TestStorage.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

RequestManager &requests()
{
    return RequestManager::instance();
}

class HostPage : public IHostPage
{
public:
    HostPage() { install(this); }
    ~HostPage() override { install(nullptr); }

    void call(const QString &function, const QVariantList &arguments) override
    {
        calls.append({function, arguments});
        if (!immediateAnswer.isNull())
            callback(immediateAnswer);
    }
    void addCallback(const QString &name, std::function<void(const QString &)> function) override
    {
        if (name == "onCallComplete"_L1)
            callback = function;
    }

    QList<std::pair<QString, QVariantList>> calls;
    std::function<void(const QString &)> callback;
    QString immediateAnswer;
};

class Log : public ILog4FlexLogger
{
public:
    void log(int, const QDateTime &, const QString &, const LogMessage &message) override
    {
        text += message.text;
    }
    QString text;
};

} // namespace

class tst_DataProviders : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase() { TestDataCache::install(); }
    void init();
    void cleanup() { Log4Flex::removeAllLoggers(); }

    void theServiceGetsTheLogIn();
    void theHostEndpointGetsNone();
    void theHostPageLogsInByItself();
    void theHostPageMayAnswerAtOnce();
    void lateAnswersOfTheHostPageAreSkipped();
    void noSecretReachesTheLog();

private:
    TestApplication m_application;
    TestStorage m_storage;
};

void tst_DataProviders::init()
{
    SessionData::config().resetKeys();
    SessionData::reset(false);
    requests().initialize(&StatusManager::instance());
}

void tst_DataProviders::theServiceGetsTheLogIn()
{
    ServicePeer peer;
    SessionData::config().set(u"httpServiceUrl"_s, peer.description().toString());
    requests().initialize(&StatusManager::instance());
    requests().performLogin(u"ada"_s, u"secret"_s, false);
    QTRY_COMPARE(peer.calls.size(), 1);
    QCOMPARE(peer.calls[0].first(2), (QStringList{u"ada"_s, u"secret"_s}));

    // Nobody has an account yet who asks for one.
    requests().registerCheckEmailAddress(u"ada@mail.example"_s);
    QTRY_COMPARE(peer.calls.size(), 2);
    QCOMPARE(peer.calls[1].first(2), (QStringList{u"$REGISTER$"_s, u"$REGISTER$"_s}));
}

void tst_DataProviders::theHostEndpointGetsNone()
{
    RecordingScreen screen;
    HttpPeer peer;
    peer.answer = [](const HttpPeer::Request &) { return HttpPeer::Answer{"<ResultList/>"}; };
    SessionData::config().set(u"useTcpDataProvider"_s, peer.url(u"/host"_s).toString());
    requests().initialize(&StatusManager::instance());
    requests().dataProvider()->initialize(u"ada"_s, u"secret"_s, false, {});
    QSignalSpy done(requests().loadInfoPageByKey(u"a+b & ü=1#"_s, false), &Request::done);
    QTRY_COMPARE(peer.requests.size(), 1);
    const QUrl url = peer.requests[0].url;
    QCOMPARE(peer.requests[0].method, QHttpServerRequest::Method::Get);
    QCOMPARE(url.path(), u"/host/Command/ProcessRequest"_s);
    QVERIFY(!url.toString().contains("secret"_L1));
    const QString document = QUrlQuery(url).queryItemValue(u"request"_s, QUrl::FullyDecoded);
    QVERIFY2(document.contains(u"<string>a+b &amp; ü=1#</string>"_s), qPrintable(document));
    QTRY_COMPARE(done.size(), 1);

    peer.answer = [](const HttpPeer::Request &) {
        return HttpPeer::Answer{.manner = HttpPeer::Manner::Silence};
    };
    requests().setDataProvider(new SyncDataProvider(peer.url().toString(), 200ms));
    requests().loadAudioBookData();
    QTRY_COMPARE(screen.messages.size(), 1);
    QCOMPARE(StatusManager::instance().lastErrorCode(), Enum::FLEX_TcpServiceConnectionLost);
}

void tst_DataProviders::theHostPageLogsInByItself()
{
    HostPage page;
    SessionData::config().set(u"useExternalInterface"_s, u"true"_s);
    requests().initialize(&StatusManager::instance());
    requests().performLogin(u"ada"_s, u"secret"_s, true);
    QCOMPARE(page.calls.size(), 1);
    QCOMPARE(page.calls[0].first, u"StartOnlineSession"_s);
    QCOMPARE(page.calls[0].second, (QVariantList{u"ada"_s, u"secret"_s, true, u"ONLINE"_s}));

    page.callback(u"<StartSessionResponse/>"_s);
    QTRY_COMPARE(page.calls.size(), 2);
    QCOMPARE(page.calls[1].first, u"GetData"_s);
    QVERIFY(page.calls[1].second[1].toMap().value(u"StudentData"_s).toBool());
    page.callback(u"<ResultList/>"_s);
}

void tst_DataProviders::theHostPageMayAnswerAtOnce()
{
    HostPage page;
    requests().setDataProvider(new ExternalInterfaceDataProvider(page));
    page.immediateAnswer = u"<ResultList/>"_s;
    // Whoever asks must have the time to connect.
    QSignalSpy done(requests().loadAudioBookData(), &Request::done);
    QTRY_COMPARE(done.size(), 1);
}

void tst_DataProviders::lateAnswersOfTheHostPageAreSkipped()
{
    HostPage page;
    requests().setDataProvider(new ExternalInterfaceDataProvider(page));
    requests().requestToken(u"first"_s);
    requests().reset();
    requests().setDataProvider(new ExternalInterfaceDataProvider(page));
    QPointer<Request> second = requests().requestToken(u"second"_s);
    page.callback(u"<ResultList><Token Url='first'/></ResultList>"_s);
    page.callback(u"<ResultList><Token Url='second'/></ResultList>"_s);
    QString url;
    connect(second, &Request::done, this, [&] { url = second->event().tokenUrl(); });
    QTRY_COMPARE(url, u"second"_s);
}

void tst_DataProviders::noSecretReachesTheLog()
{
    ServicePeer peer;
    peer.respond = [](const QStringList &) {
        return HttpPeer::Answer{
            "<ResultList><Token Result='Success' Url='https://course.example/hidden1?key=hidden2'/>"
            "<InfoPage><Login Username='hidden3' Password='hidden4'/></InfoPage><DocumentUrl "
            "Url='files/hidden5'/>"
            "<SettingList><Setting Key='URI.LRS' Value='see https://user:a@hidden6@lrs.example/x#hidden7'/>"
            "<Setting Key='Push.Token' Value='hidden8'/><Setting Key='General.Language' "
            "Value='shown1'/></SettingList>"
            "<MessageData><Inbox><M Sender='hidden15'>hidden16</M></Inbox></MessageData>"
            "<Page>Read http://info.example/a?b=hidden9</Page></ResultList>"};
    };
    const auto log = std::make_shared<Log>();
    Log4Flex::isDebugLogEnabled = Log4Flex::isInfoLogEnabled = Log4Flex::isErrorLogEnabled = true;
    Log4Flex::addLogger(log);

    requests().setDataProvider(new HttpServiceDataProvider(peer.description()));
    requests().dataProvider()->initialize(u"ada"_s, u"hidden10"_s, true, u"ONLINE"_s);
    const auto run = [](Request *request) {
        QSignalSpy done(request, &Request::done);
        QTRY_COMPARE(done.size(), 1);
    };
    run(requests().registerCreateAccount({.firstName = u"shown2"_s, .password = u"hidden11"_s}));
    run(requests().changePassword(u"hidden19"_s, u"hidden20"_s));
    run(requests().requestToken(u"shown3"_s, u"hidden12"_s));
    run(requests().saveMessages(
        TestXml("<Messages><Message Subject='hidden17'>hidden18</Message></Messages>"), {}));
    peer.respond = [](const QStringList &) { return HttpPeer::Answer{.manner = HttpPeer::Manner::Drop}; };
    requests().requestToken(u"shown4"_s, u"https://course.example/hidden13"_s);
    QTRY_COMPARE(StatusManager::instance().lastErrorCode(), Enum::FLEX_HttpServiceFailed);

    peer.answer = [](const HttpPeer::Request &) {
        return HttpPeer::Answer{
            "<Envelope><Body><Fault><faultstring>No such password: hidden14</faultstring></Fault>"
            "</Body></Envelope>",
            500};
    };
    StatusManager::instance().resetLastError();
    requests().startNextRequest();
    QTRY_COMPARE(StatusManager::instance().lastErrorCode(), Enum::DOTNET_ServiceUnavailable);

    Log4Flex::isDebugLogEnabled = Log4Flex::isInfoLogEnabled = Log4Flex::isErrorLogEnabled = false;
    QVERIFY2(!log->text.contains("hidden"_L1), qPrintable(log->text));
    for (const QString &shown :
         {u"shown1"_s, u"shown2"_s, u"shown3"_s, u"shown4"_s, u"https://lrs.example/"_s})
        QVERIFY2(log->text.contains(shown), qPrintable(shown + log->text));
}

QTEST_GUILESS_MAIN(tst_DataProviders)
#include "tst_DataProviders.moc"
