#include <QTest>

#include "Base/RecordingScreen.h"
#include "Base/TestEdition.h"
#include "Enum.h"
#include "FrameClock.h"
#include "PopUpStack.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "TileBase.h"
#include "UiTest.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// Every kind of account finds its tiles, and each of them leads somewhere.
class TestAccounts : public QObject
{
    Q_OBJECT

    static StatusManager &status() { return StatusManager::instance(); }

    static QList<TileBase *> tiles(const QQuickItem *item)
    {
        QList<TileBase *> found;
        for (QQuickItem *child : item->childItems()) {
            if (auto *tile = qobject_cast<TileBase *>(child))
                found += tile;
            else
                found += tiles(child);
        }
        return found;
    }

    static QStringList commands(const QQuickItem *screen)
    {
        QStringList names;
        for (const TileBase *tile : tiles(screen))
            names += tile->command();
        names.sort();
        return names;
    }

    /// What a tap has led to: another state, an address, or the key of a message.
    static QString outcome(const RecordingScreen &screen, const QString &from, bool wasOffline)
    {
        if (status().currentState() != from)
            return status().currentState();
        if (!screen.addresses.isEmpty())
            return screen.addresses.last().toString(QUrl::RemoveQuery | QUrl::RemovePort);
        if (status().offlineMode() != wasOffline)
            return wasOffline ? u"online"_s : u"offline"_s;
        for (const MessageRequest &message : screen.messages) {
            for (const QString &key :
                 {u"OfflineMode.NotSupported"_s, u"Info.Roadlens.StartApp"_s, u"Info.BasicMenu.DifficultQuestion"_s,
                  u"NV_BKF_MainMenu.ExamSimulation.Info"_s}) {
                if (message.message == SessionData::stringTable().getText(key))
                    return key;
            }
            return message.message;
        }
        return {};
    }

private slots:
    void cleanup()
    {
        status().setOfflineMode(false);
        SessionData::reset(false);
        setEdition({});
    }

    void everyTileLeadsSomewhere_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("account");
        QTest::addColumn<bool>("offline");
        QTest::addColumn<QString>("state");
        QTest::addColumn<QStringList>("ways");
        QTest::newRow("probe") << QString() << u"ApplicationType=Summit"_s << false << QString(STATE_StartScreen) << QStringList();
    }
    void everyTileLeadsSomewhere()
    {
        QFETCH(QString, edition);
        QFETCH(QString, account);
        QFETCH(bool, offline);
        QFETCH(QString, state);
        QFETCH(QStringList, ways);
        UiTest t;
        setEdition(edition);
        SessionData::config().set(u"mobile"_s, u"true"_s);
        t.showScreen(STATE_StartScreen);
        const QString own = u"LicenseClassesKeys=B LicenseClasses=4 QMV=1 "_s;
        RecordingScreen screen;
        UiTest::loadAccount(own + account);
        status().setOfflineMode(offline);
        QCOMPARE(status().offlineMode(), offline);

        const auto enter = [&] {
            status().setOfflineMode(offline);
            status().clearStates();
            status().goToState(STATE_StartScreen);
            if (state != STATE_StartScreen)
                status().goToState(state);
            t.frame();
            screen.messages.clear();
            screen.addresses.clear();
        };
        enter();
        QStringList found;
        for (const QString &command : commands(t.window().contentItem())) {
            enter();
            for (TileBase *tile : tiles(t.window().contentItem())) {
                if (tile->command() != command)
                    continue;
                tile->click();
                break;
            }
            (void)QTest::qWaitFor([&] { FrameClock::instance().advance(); return !outcome(screen, state, offline).isEmpty(); }, 3000);
            found += command + u" > "_s + outcome(screen, state, offline);
        }
        QCOMPARE(found, ways);
    }
};

QTEST_MAIN(TestAccounts)
#include "tst_Accounts.moc"
