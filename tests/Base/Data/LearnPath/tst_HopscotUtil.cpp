/*
 * Runs HopscotUtil::startHopscot against a PracticeSession, whose service keeps the requests and
 * passes on an answer given by the test, and whose screen keeps the opened addresses and the
 * messages. Each test starts the trainer and then compares these records. Student, configuration
 * and offline mode live outside the session, so cleanup puts them back.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "HopscotUtil.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The way to the quick training, as far as the browser.
class TestHopscotUtil : public QObject
{
    Q_OBJECT

private slots:
    void cleanup()
    {
        StatusManager::instance().setOfflineMode(false);
        SessionData::config().set(u"mobile"_s, u"false"_s);
        SessionData::reset(false);
    }

    void everyAccountHasAnAddressOfItsOwn()
    {
        PracticeSession session;
        // A reference, so the later size checks see requests added after this line.
        const auto &requests = session.service->documents;
        HopscotUtil::startHopscot();
        HopscotUtil::startHopscot(); // a second tap before the answer
        QCOMPARE(requests.size(), 1);
        QVERIFY(requests[0].contains("ANDROID_Hopscot"_L1));
        session.service->answer("<ResultList><Token Uri='https://quick.example/1'/></ResultList>");
        QCOMPARE(session.screen.addresses, QList{QUrl(u"https://quick.example/1"_s)});

        // After 299 seconds the address still serves: a second page opens with no new request.
        session.wait(299s);
        HopscotUtil::startHopscot();
        QCOMPARE(session.screen.addresses.size(), 2);
        QCOMPARE(requests.size(), 1);
        // With another account loaded the kept address is not used: request 2 goes out, and
        // without its answer the pages stay at 2.
        SessionData::student().loadFromXML(TestXml("<StudentData AccountId='8'/>"));
        HopscotUtil::startHopscot();
        QCOMPARE(requests.size(), 2);
        QCOMPARE(session.screen.addresses.size(), 2);
    }

    void offlineItOffersToGoOnline()
    {
        PracticeSession session;
        SessionData::config().set(u"mobile"_s, u"true"_s);
        StatusManager::instance().setOfflineMode(true);
        QVERIFY(StatusManager::instance().offlineMode());
        // Emptied so that the one message counted below comes from startHopscot.
        session.screen.messages.clear();
        HopscotUtil::startHopscot();
        QCOMPARE(session.screen.messages.size(), 1);
        QVERIFY(session.screen.messages.first().yes);
        QVERIFY(session.service->documents.isEmpty());
    }
};

QTEST_GUILESS_MAIN(TestHopscotUtil)
#include "tst_HopscotUtil.moc"
