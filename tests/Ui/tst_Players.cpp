/*
 * Checks the video players with a display that plays nothing and takes its position and state from
 * the test. A position goes from the display to the player at the next frame, and what the player
 * makes of it is read from its skin, its source, its signals and the messages on the stage.
 * Covered are the control bar, the ways in which a film ends, the handing over between the
 * embedded player and the full screen, and the places where the desktop layout puts a film.
 */
#include <QSignalSpy>
#include <QTest>

#include "Base/TestVideoDisplay.h"
#include "BaseEdition.h"
#include "DesktopLayout.h"
#include "DynamicTitleWindow.h"
#include "ElapsedClock.h"
#include "EmbeddedVideoPlayer.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "VideoDisplayManager.h"
#include "VideoPopUpElement.h"

using namespace Qt::StringLiterals;
using State = IVideoDisplay::State;

namespace {

/// A film that does what the test wants, in a player that shows it.
struct Film
{
    // Takes the name of the QML type to show, which may be any kind of VideoPlayer.
    explicit Film(const QByteArray &player = "VideoPlayer")
    {
        auto testDisplay = std::make_unique<TestVideoDisplay>();
        display = testDisplay.get();
        // The manager owns the display from here on, and the raw pointer is kept to steer it. It
        // is set before the player is shown, so the player meets this display.
        VideoDisplayManager::instance().initialize(std::move(testDisplay), {});
        video = t.show<VideoPlayer>(player + " { source: 'file:film.mp4'; width: 600; height: 400 }");
    }
    // Also runs when a failed check leaves the test early, so a clock set by one test does not
    // reach the next.
    ~Film() { ElapsedClock::setClock({}); }

    void play(double position)
    {
        // The player learns of the new position in the frame that follows.
        display->time = position;
        t.frame();
    }
    /// A touch of the film itself.
    void touch()
    {
        // Else the film learns at some later frame that the pointer has come.
        QTest::mouseMove(&t.window(), {300, 100});
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {300, 100});
        t.frame();
    }
    QString look() const { return video->skin()->currentState(); }

    UiTest t;
    TestVideoDisplay *display;
    VideoPlayer *video;
};

} // namespace

class tst_Players : public QObject
{
    Q_OBJECT

private slots:
    void writesTimes_data()
    {
        QTest::addColumn<double>("seconds");
        QTest::addColumn<QString>("text");
        QTest::newRow("unknown") << qQNaN() << u"--:--"_s;
        QTest::newRow("start") << 0. << u"0:00"_s;
        // 59.6 is rounded to 60 seconds before it is split, which gives 1:00 and not 0:60.
        QTest::newRow("rounded up to a minute") << 59.6 << u"1:00"_s;
        QTest::newRow("an hour") << 3725. << u"1:02:05"_s;
        // 90000 seconds are 25 hours. Whole days are dropped: 90000 - 86400 = 3600, hence 1:00:00.
        QTest::newRow("more than a day") << 90000. << u"1:00:00"_s;
    }
    void writesTimes()
    {
        QFETCH(double, seconds);
        QTEST(ScrubBar::timeText(seconds), "text");
    }

    void pausesOnlyForTheStudent()
    {
        Film film;
        film.play(1);
        // The display pauses of its own accord. For the player the film goes on, as only the
        // button changes what the student wants.
        film.display->enter(State::Paused);
        QVERIFY(film.video->playing());
        film.touch();
        // The button comes with the control bar, which the touch has called up.
        QTRY_VERIFY(film.t.find(u"Pause"_s));
        film.t.tap(film.t.find(u"Pause"_s));
        QVERIFY(!film.video->playing());
        film.t.frame();
        // A pause keeps the source, so that the play button can go on with the same film.
        QVERIFY(!film.video->source().isEmpty());
        film.t.tap(film.t.find(u"Play"_s));
        QVERIFY(film.video->playing());
    }

    void closesWhenTheFilmIsOver_data()
    {
        QTest::addColumn<double>("position");
        QTest::addColumn<State>("state");
        QTest::addColumn<bool>("closes");
        QTest::addColumn<int>("messages");
        QTest::newRow("goes on") << 30. << State::Playing << false << 0;
        QTest::newRow("paused in its last second") << 60.5 << State::Paused << false << 0;
        QTest::newRow("has ended") << 60.9 << State::Ended << true << 0;
        // The state decides and not the position: a film that ends at 30 closes the player like
        // one that ends at 60.9, while a pause at 60.5 does not.
        QTest::newRow("shorter than it says") << 30. << State::Ended << true << 0;
        QTest::newRow("cannot go on") << 30. << State::PlaybackError << true << 1;
    }
    void closesWhenTheFilmIsOver()
    {
        QFETCH(double, position);
        QFETCH(State, state);
        Film film;
        QSignalSpy closed(film.video, &VideoPlayer::closed);
        film.play(position);
        film.display->enter(state);
        film.t.frame();
        film.t.frame();
        QTEST(!closed.isEmpty(), "closes");
        QTEST(int(film.t.messages().size()), "messages");
        // The display has an address just as long as the player has a source, so neither is left
        // with a film the other has given up.
        QCOMPARE(film.display->address.isEmpty(), film.video->source().isEmpty());
    }

    void givesUpAFilmThatStandsStill()
    {
        Film film;
        QSignalSpy closed(film.video, &VideoPlayer::closed);
        const auto stand = [&] {
            // Any limit above 1700 and up to about 3400 frames passes. The move to 1.1 starts the
            // count anew: without that, the second run would reach 3400 and close the player too
            // early.
            for (int i = 0; i < 1700; ++i)
                film.t.frame();
        };
        film.play(1);
        stand();
        film.play(1.1);
        stand();
        QCOMPARE(closed.size(), 0);
        stand();
        QCOMPARE(closed.size(), 1);
        QCOMPARE(film.t.messages().size(), 1);
    }

    void showsTheControlsWhileTheyAreWanted()
    {
        Film film;
        const auto start = ElapsedClock::now();
        const auto waitUntil = [&](int milliseconds) {
            // The time is counted from the start and not from the last call, and the clock stands
            // still there until the next one. Both values are copied, as the function outlives
            // this call.
            ElapsedClock::setClock([=] { return start + std::chrono::milliseconds(milliseconds); });
            film.t.frame();
            film.t.frame();
        };
        waitUntil(10000);
        QCOMPARE(film.look(), u"videoOnly"_s);
        film.touch();
        // The touch came at 10000, so 1.9 seconds later the controls are still in sight.
        waitUntil(11900);
        QCOMPARE(film.look(), u"videoWithControlBar"_s);
        film.display->enter(State::Buffering);
        // Ten seconds after the touch, only the buffering keeps the controls up. They go as soon
        // as the film plays again.
        waitUntil(20000);
        QCOMPARE(film.look(), u"videoWithControlBar"_s);
        film.display->enter(State::Playing);
        waitUntil(20001);
        QCOMPARE(film.look(), u"videoOnly"_s);
        film.video->setAllowControlBar(false);
        film.touch();
        QCOMPARE(film.look(), u"videoOnly"_s);
    }

    void handsItsFilmOverToTheWholeStage()
    {
        Film film("EmbeddedVideoPlayer");
        film.play(12);
        film.t.tap(film.t.find(u"Full screen"_s));
        film.t.frame();
        // The embedded player has let go of the film, while the display plays on for the one on
        // the whole stage, at the same position.
        QVERIFY(!film.video->playing());
        QVERIFY(film.display->isPlaying());
        QCOMPARE(film.display->time, 12.);
        QVERIFY(film.t.popUps().closeTopMostPopUp());
        // The window takes some frames to close before the film is back in its place.
        for (int i = 0; i < 20; ++i)
            film.t.frame();
        QVERIFY(film.video->playing());
        QCOMPARE(film.video->position(), 12.);
        film.video->stop();
        film.t.frame();
        QCOMPARE(film.look(), u"noVideo"_s);
    }

    void aFilmThatFailedCannotBePlayed_data()
    {
        QTest::addColumn<bool>("isFullScreen");
        QTest::newRow("in its place") << false;
        QTest::newRow("on the whole stage") << true;
    }
    void aFilmThatFailedCannotBePlayed()
    {
        QFETCH(bool, isFullScreen);
        Film film("EmbeddedVideoPlayer");
        // Looked up while there is only one player, so it is sure to be the button of the embedded
        // one.
        const auto *play = film.t.part<PushButton>("playPauseButton");
        film.play(3);
        QVERIFY(play->isEnabled());
        // The error then reaches the film while it is on the whole stage, and the embedded player
        // has to learn of it all the same.
        if (isFullScreen)
            film.t.tap(film.t.find(u"Full screen"_s));
        film.t.frame();
        film.display->enter(State::PlaybackError);
        QTRY_VERIFY((film.t.frame(), !play->isEnabled()));
    }

    void endsAFilmThatNobodyTakesBack()
    {
        Film film("EmbeddedVideoPlayer");
        film.play(12);
        film.t.tap(film.t.find(u"Full screen"_s));
        film.t.frame();
        // Unlike closing the topmost pop-up, this does not give the film back to the embedded
        // player, so it has to stop.
        film.t.popUps().closeAll(); // as at a log-off
        film.t.frame();
        QVERIFY(!film.display->isPlaying());
    }

    void desktopsShowTheWholeFilmInItsWindow()
    {
        UiTest t;
        VideoDisplayManager::instance().initialize(std::make_unique<TestVideoDisplay>(), {});
        wearBaseEdition(t, false);
        DesktopLayout<>(t.window()).initialize();
        t.showScreen(Enum::STATE_StartScreen);
        IScreenServices::instance().showPopUp(u"VideoPopUpElement"_s,
                                              {{u"source"_s, QUrl(u"file:film.mp4"_s)}});
        t.frame();
        t.picture(); // gives the window its place
        auto *film = t.part<VideoPlayer>("videoPlayer");
        QVERIFY(film);
        const DynamicTitleWindow *window = t.window().findChild<VideoPopUpElement *>()->popUp();
        QVERIFY(film->height() > 450);
        // Both rectangles are brought into the coordinates of the scene, as the film and its
        // window each have their own.
        QVERIFY(window->mapRectToScene(window->boundingRect())
                    .contains(film->mapRectToScene(film->boundingRect())));
        QVERIFY(film->skin()->property("volumeBar").isValid());
    }

    void desktopsPlayVideosBesideTheirList()
    {
        UiTest t;
        auto testDisplay = std::make_unique<TestVideoDisplay>();
        const TestVideoDisplay *display = testDisplay.get();
        VideoDisplayManager::instance().initialize(std::move(testDisplay), {});
        wearBaseEdition(t, false);
        DesktopLayout<>(t.window()).initialize();
        t.showScreen(Enum::STATE_VideoList);
        const auto open = [&t](const QString &row) {
            // Waits for the row, which may come into being only through the tap on the one before.
            QTRY_VERIFY((t.frame(), t.find(row)));
            t.waitUntilUncovered();
            t.picture(); // gives the rows their places
            t.tap(t.find(row));
        };
        open(u"Right of way"_s);
        open(u"Right before left"_s);
        QTRY_VERIFY((t.frame(), !display->address.isEmpty()));
        QVERIFY(!t.popUps().isPopUpVisible());
        QCOMPARE(t.part<EmbeddedVideoPlayer>("videoPlayer")->skin()->currentState(), u"videoOnly"_s);
        // The next one takes its place.
        const QUrl first = display->address;
        open(u"Helping others"_s);
        open(u"Making room for an ambulance"_s);
        QTRY_VERIFY((t.frame(), !display->address.isEmpty() && display->address != first));
        t.showScreen(Enum::STATE_StartScreen);
        QVERIFY(display->address.isEmpty());
    }
};

QTEST_MAIN(tst_Players)
#include "tst_Players.moc"
