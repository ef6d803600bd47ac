#include <QSignalSpy>
#include <QTest>

#include "AirMediaCache.h"
#include "ApplicationFeatureContainer.h"
#include "Credentials.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "InfoPageContainer.h"
#include "MediaCacheContainer.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestDataCache.h"
#include "TestDataProvider.h"
#include "TestEdition.h"
#include "TestKeychain.h"
#include "TestStorage.h"
#include "TestXml.h"
#include "ThemeManager.h"
#include "Xml.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

StatusManager &status()
{
    return StatusManager::instance();
}

QByteArray setting(const char *key, const char *value)
{
    return QByteArray("<Setting Key='") + key + "' Value='" + value + "'/>";
}

const QByteArray Accepted =
    setting("Student.AGBAccepted", "true") + setting("Student.DataPrivacyAccepted", "true");

} // namespace

class tst_StartupSequence : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase();
    void init();

    void gates_data();
    void gates();
    void tellsOnceOfChanges();
    void loadsWhatIsMissing_data();
    void loadsWhatIsMissing();
    void keepsTheLogInOnlyOfWhoWantsIt_data();
    void keepsTheLogInOnlyOfWhoWantsIt();
    void getsInWithoutWhatCanWait_data();
    void getsInWithoutWhatCanWait();
    void givesUpOnAnIncompleteAccount_data();
    void givesUpOnAnIncompleteAccount();
    void runsOnlyAfterALogIn();
    void goesOnOffline();
    void presentsQuestions();
    void presentsAPictureHelp_data();
    void presentsAPictureHelp();
    void presentsPagesOfTheBook();
    void hasNothingToPresent();
    void offersANewVersion_data();
    void offersANewVersion();

private:
    TestApplication m_application;
    TestStorage m_storage;
    RecordingScreen m_screen;
    TestKeychain m_keychain;
    AirMediaCache m_media;
    TestDataProvider *m_provider = nullptr;
};

void tst_StartupSequence::initTestCase()
{
    TestDataCache::install();
    MediaCacheContainer::initialize(&m_media);
    RequestManager::instance().initialize(&status());
    status().startup(m_keychain);
    QTRY_COMPARE(status().currentState(), STATE_Login);
}

void tst_StartupSequence::init()
{
    setEdition({});
    status().setOfflineMode(false);
    SessionData::reset(false);
    RequestManager::instance().initialize(&status());
    m_provider = new TestDataProvider;
    RequestManager::instance().setDataProvider(m_provider);
    status().returnToState(STATE_Login);
    m_screen.messages.clear();
}

void tst_StartupSequence::gates_data()
{
    QTest::addColumn<QString>("edition");
    QTest::addColumn<QByteArray>("account");
    QTest::addColumn<QByteArray>("settings");
    QTest::addColumn<QString>("state");

    const QString edition = ApplicationKey_ZUKT;
    const QByteArray offer = "QMV='1' QuestionMaterialUpgradeAvailable='V2'";
    const QByteArray asked = setting("Student.QuestionMaterialUpgradeAsked", "V2");
    QTest::newRow("terms and privacy")
        << edition << QByteArray("QMV='1'") << QByteArray() << QString(STATE_AGB);
    QTest::newRow("privacy") << edition << QByteArray("QMV='1'") << setting("Student.AGBAccepted", "true")
                             << QString(STATE_DataPrivacy);
    QTest::newRow("new material") << edition << offer << Accepted << QString(STATE_QMVUpgrade);
    QTest::newRow("new material, declined")
        << edition << offer << Accepted + asked << QString(STATE_StartScreen);
    QTest::newRow("new material, obligatory")
        << edition << offer + " QuestionMaterialUpgradeObligatory='true'" << Accepted + asked
        << QString(STATE_QMVUpgrade);
    QTest::newRow("new material after the test")
        << edition << offer << Accepted + setting("Student.TheoreticalTestPassed", "true")
        << QString(STATE_StartScreen);
    QTest::newRow("new material for drivers")
        << QString() << QByteArray("NVQMV='1' NVQuestionMaterialUpgradeAvailable='V2'") << Accepted
        << QString(STATE_NVQMVUpgrade);
    QTest::newRow("media") << QString() << QByteArray("QMV='1'") << Accepted << QString(STATE_MediaItemCache);
    QTest::newRow("media, in this edition")
        << edition << QByteArray("QMV='1'") << Accepted << QString(STATE_StartScreen);
}

void tst_StartupSequence::gates()
{
    QFETCH(const QString, edition);
    QFETCH(const QByteArray, account);
    QFETCH(const QByteArray, settings);
    setEdition(edition);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7' " + account + "/>"));
    SessionData::settings().loadFromXML(TestXml("<SettingList>" + settings + "</SettingList>"));
    SessionData::applicationFeatures().loadFromXML(TestXml(
        "<ApplicationFeatureList><Setting Key='ApplicationType' Value='Ascent'/></ApplicationFeatureList>"));
    auto &media = SessionData::getMediaCacheByProductId(PRODUCT_TARNWICK);
    media.loadFromXML(TestXml("<List><Group type='questionVideo' quality='low'>"
                              "<Item mediaItemLanguageId='1' url='http://127.0.0.1:9/1.mp4' hash='a' "
                              "size='2' applicationType='Ascent'/>"
                              "</Group></List>"));
    status().continueApplicationStartup3();
    QTEST(status().currentState(), "state");
    if (status().currentState() == STATE_MediaItemCache) {
        status().continueApplicationStartup3(true);
        QCOMPARE(status().currentState(), STATE_StartScreen);
        // Nobody is asked to download nothing.
        media.loadFromXML(TestXml("<List/>"));
        status().continueApplicationStartup3();
        QCOMPARE(status().currentState(), STATE_StartScreen);
    } else if (status().currentState() == STATE_QMVUpgrade || status().currentState() == STATE_NVQMVUpgrade) {
        status().setOfflineMode(true);
        status().continueApplicationStartup3(true);
        QVERIFY(status().isIn({STATE_StartScreen, STATE_ProductSelection}));
    }
}

void tst_StartupSequence::tellsOnceOfChanges()
{
    setEdition(ApplicationKey_ZUKT);
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7' QMV='1'/>"));
    SessionData::settings().loadFromXML(TestXml(
        "<SettingList>" + Accepted + setting("Student.ShowExamMaturityInfo", "true") + "</SettingList>"));
    for (int logIn = 0; logIn < 2; ++logIn) {
        status().continueApplicationStartup3();
        QCOMPARE(status().currentState(), STATE_StartScreen);
        QCOMPARE(m_screen.messages.size(), 1);
    }
}

void tst_StartupSequence::loadsWhatIsMissing_data()
{
    QTest::addColumn<QString>("edition");
    QTest::addColumn<QString>("wanted");
    QTest::addColumn<QString>("request");
    QTest::newRow("exams") << QString() << u"4"_s << u"OfflineExamSimulation\"><string>4<"_s;
    QTest::newRow("the pool of this edition")
        << QString(ApplicationKey_ZUKT) << u"0"_s << u"ExamQuestionList"_s;
    QTest::newRow("nothing") << QString() << u"0"_s << QString();
}

void tst_StartupSequence::loadsWhatIsMissing()
{
    QFETCH(const QString, edition);
    QFETCH(const QString, wanted);
    QFETCH(const QString, request);
    setEdition(edition);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/><SettingList>" + Accepted +
                       setting("Student.ExamSimulationCacheCount", wanted.toLatin1()) +
                       "</SettingList></ResultList>");
    if (request.isNull()) {
        QCOMPARE(m_provider->documents.size(), 1);
    } else {
        QCOMPARE(m_provider->documents.size(), 2);
        QVERIFY2(m_provider->documents.last().contains(request), qPrintable(m_provider->documents.last()));
        QCOMPARE(status().currentState(), STATE_Login);
        m_provider->answer("<ResultList/>");
    }
}

void tst_StartupSequence::keepsTheLogInOnlyOfWhoWantsIt_data()
{
    QTest::addColumn<bool>("isWanted");
    QTest::newRow("stays logged in") << true;
    QTest::newRow("does not") << false;
}

void tst_StartupSequence::keepsTheLogInOnlyOfWhoWantsIt()
{
    QFETCH(const bool, isWanted);
    // The app was killed before anna logged off.
    status().credentials().store(u"anna"_s, u"p"_s);
    m_provider->initialize(u"ben"_s, u"q"_s, isWanted, {});
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/><SettingList/></ResultList>");
    QCOMPARE(status().credentials().login(), isWanted ? u"ben"_s : QString());

    // The session goes on with another password, and so does the next start.
    RequestManager::instance().changePassword(u"q"_s, u"r"_s);
    QCOMPARE(m_provider->hashedPassword(), u"q"_s);
    m_provider->answer("<ResultList/>");
    QCOMPARE(m_provider->hashedPassword(), u"r"_s);
    QCOMPARE(TestDataCache::get().stored.last(), u"ben"_s);
    QCOMPARE(status().credentials().hashedPassword(), isWanted ? u"r"_s : QString());
}

void tst_StartupSequence::getsInWithoutWhatCanWait_data()
{
    QTest::addColumn<QByteArray>("answer");
    QTest::newRow("exams refused") << QByteArray("<ErrorResponse ResultCode='-99'/>");
    QTest::newRow("no service for a while") << QByteArray("<ErrorResponse ResultCode='-7'/>");
    QTest::newRow("no connection") << QByteArray();
}

void tst_StartupSequence::getsInWithoutWhatCanWait()
{
    QFETCH(const QByteArray, answer);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    auto &runs = TestDataCache::get().runs;
    runs[1] = "<Questions ProductId='1' PracticeType='4' Timestamp='1'><Exam><ExamClass><Question "
              "QuestionId='1'/></ExamClass></Exam><Question QuestionId='1'/></Questions>";
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/><SettingList>" +
                       setting("Student.ExamSimulationCacheCount", "4") + "</SettingList></ResultList>");
    QVERIFY(m_provider->documents.last().contains("OfflineExamSimulation"_L1));
    if (answer.isNull())
        m_provider->fail(FLEX_HttpServiceFailed);
    else
        m_provider->answer(answer);
    QTRY_VERIFY(m_provider->documents.last().contains("QuestionId=\"1\""_L1));
    QCOMPARE(m_screen.messages.size(), 0);

    // The answers of the last time stay on the device.
    m_provider->fail(FLEX_HttpServiceFailed);
    m_screen.messages.takeFirst().no();
    QTRY_COMPARE(status().currentState(), STATE_AGB);
    QCOMPARE(SessionData::practiceData().getAnsweredQuestionCount(PRODUCT_TARNWICK), 1);
    QCOMPARE(runs.size(), 1);
    runs.clear();
}

void tst_StartupSequence::givesUpOnAnIncompleteAccount_data()
{
    QTest::addColumn<QByteArray>("account");
    QTest::newRow("no questions") << QByteArray("AccountId='7' QMV='1'");
    QTest::newRow("no id") << QByteArray("QMV='1'");
}

void tst_StartupSequence::givesUpOnAnIncompleteAccount()
{
    QFETCH(const QByteArray, account);
    TestDataCache::get().hasMaterial = true;
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData " + account + "/></ResultList>");
    QCOMPARE(status().currentState(), STATE_Login);
    QVERIFY(!SessionData::student().isDataLoaded());
    QCOMPARE(status().lastErrorCode(), DOTNET_Failed);
}

void tst_StartupSequence::runsOnlyAfterALogIn()
{
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7' QMV='1'/>"));
    QSignalSpy states(&status(), &StatusManager::stateChanged);
    // Another theme was chosen.
    ThemeManager::instance().initialize();
    QCOMPARE(states.size(), 0);
}

void tst_StartupSequence::goesOnOffline()
{
    setEdition(ApplicationKey_ZUKT);
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7' QMV='1'/>"));
    SessionData::settings().loadFromXML(TestXml("<SettingList>" + Accepted + "</SettingList>"));
    SessionData::settings().setLocalQMVIdentifier(u"1"_s);
    TestDataCache::get().setLoadedQMVIdentifier(u"1"_s);
    status().setOfflineMode(true);
    emit status().startedOffline();
    QTRY_COMPARE(status().currentState(), STATE_StartScreen);
    QCOMPARE(m_provider->documents.size(), 0);
}

void tst_StartupSequence::presentsQuestions()
{
    SessionData::config().loadFromApplicationParameters(
        {{u"presentationSystemMode"_s, u"1"_s}, {u"showQuestions"_s, u"7;8"_s}, {u"showTopic"_s, u"3"_s}});
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData/></ResultList>");
    QCOMPARE(m_screen.messages.size(), 1);
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/></ResultList>");
    QCOMPARE(m_provider->documents.size(), 3);
    QVERIFY(m_provider->documents.last().contains("ShowQuestions"_L1));
    SessionData::getQuestionsByProductId(PRODUCT_TARNWICK)
        .loadFromXML(TestXml("<L><Q QuestionId='7' Type='1'/><Q QuestionId='8' Type='1'/></L>"));
    m_provider->answer("<ResultList><Questions ProductId='1' PracticeType='4' Timestamp='5'>"
                       "<Exam ExamSimulationId='e'><C LicenseClass='4' LicenseClassKey='B'>"
                       "<Q QuestionId='7'/><Q QuestionId='8'/></C></Exam></Questions></ResultList>");
    QCOMPARE(status().currentState(), STATE_ExamSimulation);
    const ExamSimulationContainer &exam = SessionData::examSimulation();
    QCOMPARE(exam.count(), 2);
    QVERIFY(exam.currentQuestion());
    QCOMPARE(exam.timeLimit(), 0);
}

void tst_StartupSequence::presentsAPictureHelp_data()
{
    QTest::addColumn<QByteArray>("answer");
    QTest::addColumn<bool>("opens");
    QTest::newRow("pictures") << QByteArray("<SmartQuestionHelp DefaultPicture='a.jpg'/>") << true;
    QTest::newRow("a video alone") << QByteArray("<SmartQuestionHelp StartVideo='5'/>") << false;
    QTest::newRow("none") << QByteArray() << false;
}

void tst_StartupSequence::presentsAPictureHelp()
{
    QFETCH(const QByteArray, answer);
    QFETCH(const bool, opens);
    SessionData::config().loadFromApplicationParameters(
        {{u"presentationSystemMode"_s, u"1"_s}, {u"showSmartQuestionHelp"_s, u"fog"_s}});
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/></ResultList>");
    QVERIFY(m_provider->documents.last().contains("fog"_L1));
    m_screen.popUps.clear();
    m_provider->answer("<ResultList>" + answer + "</ResultList>");
    const bool isOpen =
        !m_screen.popUps.isEmpty() && m_screen.popUps.first().first == "SmartQuestionHelpPopUpElement"_L1;
    QCOMPARE(isOpen, opens);
}

void tst_StartupSequence::presentsPagesOfTheBook()
{
    SessionData::config().loadFromApplicationParameters(
        {{u"presentationSystemMode"_s, u"1"_s}, {u"showBookPage"_s, u"B 3"_s}});
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/></ResultList>");
    QVERIFY(m_provider->documents.last().contains("ShowBookPage"_L1));
    m_provider->answer("<ResultList><InfoPage LanguageKey='DE'><P>B 3</P></InfoPage></ResultList>");
    QCOMPARE(status().currentState(), STATE_SyncBookPageSelection);
    QCOMPARE(Xml::content(SessionData::infoPages().getDataById(0).first_child()), u"B 3"_s);
}

void tst_StartupSequence::hasNothingToPresent()
{
    SessionData::config().loadFromApplicationParameters({{u"presentationSystemMode"_s, u"1"_s}});
    RequestManager::instance().loadCommonData(false);
    m_provider->answer("<ResultList><StudentData AccountId='7'/></ResultList>");
    QCOMPARE(m_screen.errors().size(), 1);
}

void tst_StartupSequence::offersANewVersion_data()
{
    QTest::addColumn<bool>("forced");
    QTest::newRow("optional") << false;
    QTest::newRow("forced") << true;
}

void tst_StartupSequence::offersANewVersion()
{
    QFETCH(const bool, forced);
    m_screen.addresses.clear();
    RequestManager::instance().loadCommonData(true);
    m_provider->answer(QByteArray("<ResultList><TWMobileVersion AppStoreLink='https://store.example/app' ") +
                       "CurrentVersion='2.0' ForceUpdate='" + (forced ? "True" : "False") +
                       "'/></ResultList>");
    QCOMPARE(m_screen.messages.size(), 1);
    const MessageRequest &message = m_screen.messages.first();
    QCOMPARE(bool(message.ok), forced);
    QCOMPARE(bool(message.yes), !forced);
    forced ? message.ok() : message.yes();
    QCOMPARE(m_screen.addresses, {QUrl(u"https://store.example/app"_s)});
}

QTEST_GUILESS_MAIN(tst_StartupSequence)
#include "tst_StartupSequence.moc"
