/*
 * Drives the audio book and the video list of one running program against a service that offers
 * recordings. The tests find the parts of the screen by name, tap rows of the lists and compare
 * the row texts, the file in the player and its position. Each test enters its screen from the
 * start screen and leaves it with returnToPrevState, so the next one finds closed chapters and
 * nothing chosen. The last test changes the language and thus has to stay last.
 */
#include <QSignalSpy>
#include <QTest>

#include "AudioBookView.h"
#include "ComponentTest.h"
#include "DataGroup.h"
#include "Enum.h"
#include "INodeData.h"
#include "ItemRenderer.h"
#include "MessageBox.h"
#include "Mp3Player.h"
#include "PopUpStack.h"
#include "Preloader.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

/// The learning videos and the audio book as they come from the service. There is neither a screen nor a
/// loudspeaker.
class tst_LearningAids : public QObject
{
    Q_OBJECT

    static constexpr int Long = 30000;

private slots:
    void initTestCase()
    {
        // The service has to offer the recordings before the program starts and asks for what
        // there is.
        m_program.service().offerRecordings();
        m_program.service().setVaries(true);
        m_program.start();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        QTRY_VERIFY(!Application::instance().preloader());
    }

    void oneRecordingFollowsTheOther()
    {
        status().goToState(Enum::STATE_AudioBook);
        const QStringList closed{u"Lesson 1 - Right of way"_s, u"Lesson 2 - Speed and distance"_s};
        QTRY_COMPARE_WITH_TIMEOUT(rows("audioGroup"), closed, Long);
        auto *player = part<Mp3Player>("mp3Player");
        // Nothing has been chosen yet, so the button begins with the first recording of the book.
        part<TouchButton>("playPauseButton")->click();
        QTRY_VERIFY_WITH_TIMEOUT(player->position() > 0, Long);
        QCOMPARE(player->source().fileName(), u"1-1.mp3"_s);
        // Two chapters and the two rows inside the first one, which has opened with its recording.
        QCOMPARE(rows("audioGroup").size(), 4);
        for (const QString &next : {u"1-2.mp3"_s, u"2-1.mp3"_s}) {
            // Just before its end the recording runs out by itself, and the next one has to follow
            // without a click: first 1-2 in the same chapter, then 2-1 across the chapter's end.
            player->seek(player->duration() - 1);
            QTRY_COMPARE_WITH_TIMEOUT(player->source().fileName(), next, Long);
            QTRY_VERIFY_WITH_TIMEOUT(player->position() > 0, Long);
        }
        // Its chapter has opened, and the last one closed.
        QCOMPARE(rows("audioGroup").value(1), u"Lesson 2 - Speed and distance"_s);

        // The same once more begins anew.
        player->seek(3);
        // Row 2 is "2.1 - Two seconds", whose recording is already playing. The seek to 3 makes a
        // position below 2 proof that it started over.
        tap("audioGroup", 2);
        QTRY_VERIFY_WITH_TIMEOUT(player->playing() && player->position() < 2, Long);

        // The player may be deleted along with its screen; the QPointer is then null, which is as
        // good as silence.
        const QPointer<Mp3Player> left = player;
        status().returnToPrevState();
        QVERIFY(!left || !left->playing());
    }

    void turnsAtTheEndsOfTheBook()
    {
        status().goToState(Enum::STATE_AudioBook);
        QTRY_COMPARE_WITH_TIMEOUT(rows("audioGroup").size(), 2, Long);
        const auto *player = part<Mp3Player>("mp3Player");
        for (const QString &file : {u"2-2.mp3"_s, u"2-1.mp3"_s}) {
            // With nothing chosen, going back starts from the end of the book: 2-2, then 2-1.
            // Going forward twice then gives 2-2 and, past the end, 1-1.
            part<TouchButton>("prevButton")->click();
            QCOMPARE(player->source().fileName(), file);
            // The chapter around an inner one stays open with it.
            QCOMPARE(rows("audioGroup").contains(u"2.2.1 - Braking"_s), file == "2-2.mp3"_L1);
            QVERIFY(rows("audioGroup").contains(u"2.1 - Two seconds"_s));
        }
        for (const QString &file : {u"2-2.mp3"_s, u"1-1.mp3"_s}) {
            part<TouchButton>("nextButton")->click();
            QCOMPARE(player->source().fileName(), file);
        }
        status().returnToPrevState();
    }

    void aChapterInsideAnotherOpensWithIt()
    {
        status().goToState(Enum::STATE_AudioBook);
        QTRY_COMPARE_WITH_TIMEOUT(rows("audioGroup").size(), 2, Long);
        tap("audioGroup", 1);
        // Tapping row 1 puts the two children of lesson 2 at rows 2 and 3. Row 3 is a chapter
        // again, so the tap on it adds row 4.
        QCOMPARE(rows("audioGroup").mid(2), (QStringList{u"2.1 - Two seconds"_s, u"2.2 - Stopping"_s}));
        tap("audioGroup", 3);
        QCOMPARE(rows("audioGroup").mid(4), QStringList{u"2.2.1 - Braking"_s});
        status().returnToPrevState();
    }

    void saysWhenARecordingCannotBePlayed()
    {
        status().goToState(Enum::STATE_AudioBook);
        QTRY_COMPARE_WITH_TIMEOUT(rows("audioGroup").size(), 2, Long);
        const QString address = SessionData::settings().urlAudioForeignLanguage();
        // The longer address leads to no recording. The old one is put back below, since the
        // settings are shared by the whole process.
        SessionData::settings().set(u"URL.AudioForeignLanguage"_s, address + u"missing/"_s);
        tap("audioGroup", 0);
        // The first tap has opened lesson 1, so row 1 is now its first recording and no longer
        // lesson 2.
        tap("audioGroup", 1);
        QTRY_VERIFY_WITH_TIMEOUT(PopUpStack::instance().isPopUpVisible(), Long);
        QVERIFY(PopUpStack::instance().findChild<MessageBox *>()->request().message.contains("recording"_L1));
        // No loudspeaker beside a silent one.
        QVERIFY(!part<DataGroup>("audioGroup")->rowAt(1)->property("isPlaying").toBool());
        PopUpStack::instance().closeAll();
        SessionData::settings().set(u"URL.AudioForeignLanguage"_s, address);
        status().returnToPrevState();
    }

    void playsAVideo()
    {
        status().goToState(Enum::STATE_VideoList);
        const QStringList closed{u"Rules and signs"_s, u"Right of way"_s, u"On the road"_s,
                                 u"Helping others"_s};
        QTRY_COMPARE_WITH_TIMEOUT(rows("videoGroup"), closed, Long);
        tap("videoGroup", 1);
        // The four chapters and two videos inside the second one.
        QCOMPARE(rows("videoGroup").size(), 6);
        QCOMPARE(rows("videoGroup").value(2), u"Right before left"_s);
        // The second round shows that a closed video can be opened again from the same row.
        for (int round = 0; round < 2; ++round) {
            tap("videoGroup", 2);
            QTRY_VERIFY_WITH_TIMEOUT(PopUpStack::instance().isPopUpVisible(), Long);
            PopUpStack::instance().closeAll();
            QTRY_VERIFY_WITH_TIMEOUT(!PopUpStack::instance().isPopUpVisible(), Long);
        }
        tap("videoGroup", 1);
        QCOMPARE(rows("videoGroup"), closed);

        // Whoever has chosen another language since finds no titles of the last one.
        status().returnToPrevState();
        // The spy is there before the language changes. wait() counts only what is emitted while
        // it runs, so the texts must arrive later through the event loop.
        QSignalSpy changed(&Texts::instance(), &Texts::changed);
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        QVERIFY(changed.wait());
        status().goToState(Enum::STATE_VideoList);
        QTRY_COMPARE_WITH_TIMEOUT(rows("videoGroup").value(1), u"Vorfahrt"_s, Long);
    }

private:
    static StatusManager &status() { return StatusManager::instance(); }
    template <typename T>
    T *part(const char *name)
    {
        return ComponentTest::part<T>(m_program.window(), name);
    }

    /// What the list shows.
    QStringList rows(const char *name)
    {
        QStringList texts;
        // Without the list the result is empty, so a QTRY comparison can keep asking while the
        // screen is still being built.
        if (const auto *group = part<DataGroup>(name)) {
            for (const QVariant &item : group->dataProvider())
                texts += item.value<std::shared_ptr<INodeData>>()->text();
        }
        return texts;
    }
    void tap(const char *name, int index)
    {
        // Grabbing renders a frame at once, so layout that is still due is done before the row is
        // looked up.
        m_program.window().grabWindow();
        part<DataGroup>(name)->rowAt(index)->click();
    }

    RunningProgram m_program;
};

QTEST_MAIN(tst_LearningAids)
#include "tst_LearningAids.moc"
