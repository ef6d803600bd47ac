/*
 * Starts RoadlensUtil against a PracticeSession and checks which addresses the screen opens, which
 * messages it shows and whether the two offers in the settings are closed. The usual path is logIn
 * for the platform flag and empty settings, startRoadlens for the request, an answer supplied by
 * the test, and then a look at the screen. session.wait moves the time by which a kept address or
 * a message ages.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "FrameClock.h"
#include "PracticeSession.h"
#include "RoadlensUtil.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The way to the driving-video trainer, as far as the browser.
class TestRoadlensUtil : public QObject
{
    Q_OBJECT

private:
    static constexpr auto First = "https://videos.example/1"_L1;

    static void logIn(bool onPhone)
    {
        SessionData::config().set(u"mobile"_s, onPhone ? u"true"_s : u"false"_s);
        SessionData::settings().loadFromXML(TestXml("<L/>"));
    }

    // True while at least one of the two flags is unset, so !isOffered() proves that both are set.
    static bool isOffered()
    {
        return !SessionData::settings().studentRoadlensStep4Offered ||
               !SessionData::settings().studentRoadlensStatusGreenOffered;
    }

private slots:
    // The reset also drops a kept address, as the end of keepsTheAddressForAWhile shows, so no
    // test opens a page with the address of the one before.
    void cleanup()
    {
        StatusManager::instance().setOfflineMode(false);
        SessionData::config().set(u"mobile"_s, u"false"_s);
        SessionData::reset(false);
    }

    void keepsTheAddressForAWhile()
    {
        PracticeSession session;
        logIn(true);
        RoadlensUtil::startRoadlens();
        // Both offers are closed by the start itself, before the service has answered.
        QVERIFY(!isOffered());
        session.service->answer("<ResultList><Token Url='https://videos.example/1'/></ResultList>");
        QCOMPARE(session.screen.addresses, QList{QUrl(First)});
        QVERIFY(session.screen.messages.isEmpty());

        // The address serves at 300 seconds and no longer at 301. Using it at 300 does not renew
        // it, since request 2 goes out one second later.
        session.wait(300s);
        RoadlensUtil::startRoadlens();
        QCOMPARE(session.screen.addresses, (QList{QUrl(First), QUrl(First)}));
        QCOMPARE(session.service->documents.size(), 1);
        session.wait(1s);
        RoadlensUtil::startRoadlens();
        QCOMPARE(session.service->documents.size(), 2);
        session.service->answer("<ResultList><Token Url='https://videos.example/2'/></ResultList>");

        // The address is a log-in: the next student must not use it.
        SessionData::reset(false);
        RoadlensUtil::startRoadlens();
        QCOMPARE(session.service->documents.size(), 3);
    }

    void opensOnePageAfterTwoTaps()
    {
        PracticeSession session;
        logIn(true);
        RoadlensUtil::startRoadlens();
        RoadlensUtil::startRoadlens();
        // An answer is supplied for each tap, yet the page of the first one alone may open.
        session.service->answer("<ResultList><Token Url='https://videos.example/1'/></ResultList>");
        session.service->answer("<ResultList><Token Url='https://videos.example/2'/></ResultList>");
        QCOMPARE(session.screen.addresses, QList{QUrl(First)});
    }

    void tellsWhyNothingOpens()
    {
        PracticeSession session;
        logIn(true);
        RoadlensUtil::startRoadlens();
        session.service->answer(
            "<ResultList><Token Result='Failed' ErrorMessage='No more visits'/></ResultList>");
        QVERIFY(session.screen.addresses.isEmpty());
        QCOMPARE(session.screen.messages.size(), 1);
        // The ErrorMessage of the service reaches the student word for word.
        QCOMPARE(session.screen.messages.first().message, u"No more visits"_s);
    }

    void offlineStartEndsNoOffer()
    {
        PracticeSession session;
        logIn(true);
        StatusManager::instance().setOfflineMode(true);
        session.screen.messages.clear();
        RoadlensUtil::startRoadlens();
        QCOMPARE(session.screen.messages.size(), 1);
        QVERIFY(session.screen.messages.first().yes);
        // A start that ends in a question instead of the trainer must leave the offer standing.
        QVERIFY(isOffered());
    }

    void hintsAtBlockedWindows()
    {
        PracticeSession session;
        // Off the phone a message follows the answer; the phone run in keepsTheAddressForAWhile
        // shows none.
        logIn(false);
        RoadlensUtil::startRoadlens();
        session.service->answer("<ResultList><Token Url='https://videos.example/1'/></ResultList>");
        QCOMPARE(session.screen.messages.size(), 1);
        // The subject is still there after 9 seconds and gone after 9 + 2 = 11, so its life ends
        // in between.
        session.wait(9s);
        FrameClock::instance().advance(3);
        QVERIFY(session.screen.messages.first().subject);
        session.wait(2s);
        FrameClock::instance().advance(3);
        QVERIFY(!session.screen.messages.first().subject); // and with it the message closes
        // The handler is called when the subject is already gone, so it must not depend on it. It
        // opens the address once more, which makes two.
        session.screen.messages.first().yes();
        QCOMPARE(session.screen.addresses.size(), 2);
    }
};

QTEST_GUILESS_MAIN(TestRoadlensUtil)
#include "tst_RoadlensUtil.moc"
