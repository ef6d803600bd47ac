/*
 * Checks two notification bars: the information button is there only while the bar has a key for
 * its explanation, and closing the notice of new packages is kept in the settings.
 */
#include <QTest>

#include "Base/RecordingScreen.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "UiTest.h"
#include "ValidationNotificationBar.h"

using namespace Qt::StringLiterals;

class TestNotificationBar : public QObject
{
    Q_OBJECT

private slots:
    void anExplanationNeedsAKey()
    {
        UiTest t;
        // Takes the messages that the tap brings up, so it has to exist before the tap.
        RecordingScreen screen;
        auto *bar = t.show<ValidationNotificationBar>(
            "ValidationNotificationBar { text: 'No'; width: 400; height: 60 }");
        t.frame();
        QVERIFY(!t.find(u"Information"_s));
        bar->setInfoButtonString(u"Login.EmptyData"_s);
        t.frame();
        t.tap(t.find(u"Information"_s));
        QCOMPARE(screen.messages.last().message, u"Please fill in both fields."_s);
        // A key without a text is one all the same.
        bar->setInfoButtonString(u""_s);
        t.frame();
        QVERIFY(t.find(u"Information"_s));
        // A null string, unlike the one before, takes the button away.
        bar->setInfoButtonString({});
        t.frame();
        QVERIFY(!t.find(u"Information"_s));
    }

    void theNoticeOfNewPackagesIsClosedForGood()
    {
        UiTest t;
        // A flag kept from earlier would let the check below pass without the tap.
        SessionData::settings().cleanup();
        t.show("PracticalPackagesNotificationBar { text: 'New'; width: 400; height: 60 }");
        t.tap(t.find(u"Close"_s));
        QVERIFY(SessionData::settings().studentPracticalPackagesNotificationClosed());
        SessionData::settings().cleanup();
    }
};

QTEST_MAIN(TestNotificationBar)
#include "tst_NotificationBar.moc"
