#include <QSignalSpy>
#include <QTest>

#include "ConfigContainer.h"
#include "ISoundOutput.h"
#include "RecordingScreen.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "SoundManager.h"
#include "TestApplication.h"
#include "TestVideoDisplay.h"
#include "VideoDisplayManager.h"

using namespace Qt::StringLiterals;

namespace {

struct Output : ISoundOutput
{
    std::unique_ptr<QObject> load(const QUrl &, std::function<void(bool)> done) override
    {
        loads.append(done);
        return std::make_unique<QObject>();
    }
    std::unique_ptr<QObject> play(const QUrl &address, double volume, std::function<void()> finished) override
    {
        played.append(u"%1 %2"_s.arg(address.toString()).arg(volume));
        ends.append(finished);
        auto sound = std::make_unique<QObject>();
        sounds.append(sound.get());
        return sound;
    }
    QList<std::function<void(bool)>> loads;
    QStringList played;
    QList<std::function<void()>> ends;
    QList<QPointer<QObject>> sounds;
};

} // namespace

class tst_SoundManager : public QObject
{
    Q_OBJECT

    TestApplication m_application;
    SoundManager &m_manager = SoundManager::instance();
    Output m_output;

private slots:
    void init()
    {
        m_output = {};
        m_manager.initialize(&m_output);
    }

    void playsUntilTheEnd()
    {
        SessionData::config().set("mobile", "false");
        SessionData::settings().set("Student.Volume", "40");
        QSignalSpy ended(&m_manager, &SoundManager::soundComplete);
        m_manager.playPrepared();
        QCOMPARE(m_manager.currentChannelCount(), 0);
        m_manager.playEmbedded(QUrl("qrc:/tick.wav"));
        m_manager.prepareUrl(QUrl("https://x/1.mp3"));
        m_manager.playPrepared();
        QCOMPARE(m_output.played, (QStringList{"qrc:/tick.wav 0.4", "https://x/1.mp3 0.4"}));
        m_output.ends[0]();
        QCOMPARE(ended.size(), 1);
        QCOMPARE(m_manager.currentChannelCount(), 1);

        m_manager.stopAllChannels();
        QVERIFY(!m_output.sounds[1]);
        m_output.ends[1]();
        QCOMPARE(ended.size(), 1);
        QCOMPARE(m_manager.currentChannelCount(), 0);
    }

    void tellsOfTheLastPreparedSound()
    {
        QSignalSpy loaded(&m_manager, &SoundManager::complete);
        // The next address of a chain is tried from within the failure.
        const auto context = std::make_unique<QObject>();
        connect(&m_manager, &SoundManager::ioError, context.get(),
                [this] { m_manager.prepareUrl(QUrl("https://x/3.mp3")); });
        m_manager.prepareUrl(QUrl("https://x/1.mp3"));
        m_manager.prepareUrl(QUrl("https://x/2.mp3"));
        m_output.loads[0](true);
        QCOMPARE(loaded.size(), 0);
        m_output.loads[1](false);
        QCOMPARE(m_output.loads.size(), 3);
        m_output.loads[2](true);
        QCOMPARE(loaded.size(), 1);
    }

    void theStartGoesOnWithoutThePlugin_data()
    {
        QTest::addColumn<bool>("canLoad");
        QTest::newRow("loaded") << true;
        QTest::newRow("failed") << false;
    }
    void theStartGoesOnWithoutThePlugin()
    {
        QFETCH(bool, canLoad);
        RecordingScreen screen;
        VideoDisplayManager &manager = VideoDisplayManager::instance();
        QSignalSpy complete(&manager, &VideoDisplayManager::complete);
        auto display = std::make_unique<TestVideoDisplay>();
        display->canLoadPlugin = canLoad;
        manager.initialize(std::move(display), u"streams"_s);
        QCOMPARE(complete.size(), 1);
        QCOMPARE(screen.errors().size(), canLoad ? 0 : 1);
        QVERIFY(manager.videoDisplay());
    }
};

QTEST_GUILESS_MAIN(tst_SoundManager)
#include "tst_SoundManager.moc"
