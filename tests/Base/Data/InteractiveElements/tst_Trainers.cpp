/*
 * Checks what is read from the service about two kinds of training: the percentages over the exams
 * of the video trainer, and the verdict on a 360-degree video, which follows from its events. The
 * exam figures come from a local status object, the videos from the container in SessionData,
 * whose change signal needs the FrameClock to advance.
 */
#include <QTest>

#include "FrameClock.h"
#include "Interactive360Video.h"
#include "Interactive360VideosContainer.h"
#include "RoadlensStatusContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "TestApplication.h"
#include "TestXml.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

/// What the service tells of the driving-video trainer and of the 360-degree videos.
class TestTrainers : public QObject
{
    Q_OBJECT

private slots:
    void countsTheExamsOfTheVideoTrainer_data()
    {
        QTest::addColumn<QByteArray>("exams");
        /// Remaining to 100: never, once, twice; then progress and attempts.
        QTest::addColumn<QList<int>>("figures");
        const QByteArray none = "<exam/>";
        // Only the exact spelling 'true' is a pass, so this exam was taken but not passed.
        const QByteArray failed = "<exam><examTaken passed='True'/></exam>";
        const QByteArray once = "<exam><examTaken passed='true'/></exam>";
        const QByteArray twice =
            "<exam><examTaken passed='true'/><examTaken/><examTaken passed='true'/></exam>";
        QTest::newRow("none") << QByteArray() << QList{0, 0, 0, 0, 0};
        // Of seven exams, two were never taken (28 %), three passed once (42 %) and one twice (14
        // %), all rounded down. The first figure is the rest: 100 - 28 - 42 - 14 = 16. A single
        // pass is worth half, so progress is 2.5 / 7, rounded to 36.
        QTest::newRow("seven") << none + none + failed + once + once + once + twice
                               << QList{16, 42, 14, 36, 7};
        // No exam was failed here. The 1 is left over from 100 - 66 - 33.
        QTest::newRow("the rest of rounding") << none + once + none << QList{1, 33, 0, 17, 1};
        QTest::newRow("all") << twice << QList{0, 0, 100, 100, 3};
    }
    void countsTheExamsOfTheVideoTrainer()
    {
        QFETCH(QByteArray, exams);
        QFETCH(QList<int>, figures);
        RoadlensStatusContainer status;
        status.fromXml(TestXml("<R><student><exams>" + exams + "</exams></student></R>"));
        const auto read = [&status] {
            const ExamCollection &all = status.exams();
            return QList{all.neverPassedPercentage(), all.passedOncePercentage(), all.passedTwicePercentage(),
                         all.progressPercentage(), all.takenCount()};
        };
        QCOMPARE(read(), figures);
        // A reply without exams throws before anything is replaced, so the old figures stay.
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, status.fromXml(TestXml("<R><student/></R>")));
        QCOMPARE(read(), figures);
    }

    void judgesAVideo()
    {
        TestApplication application;
        auto &videos = SessionData::interactive360Videos();
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        videos.loadFromXML(TestXml(
            "<V><VideoList><A src='clip.mp4'><Event/><Event/><ResultMessage langKey='EN' failed='Look!'/>"
            "</A></VideoList><VideoList><B src='clip'/></VideoList></V>"));
        QCOMPARE(videos.videoCollection().size(), 2);
        Interactive360Video &video = *videos.videoCollection().first();
        QCOMPARE(video.extension(), u".mp4"_s);
        QCOMPARE(video.resultMessage(), u"Look!"_s);
        // A video without events has nothing to miss and is correct at once.
        QVERIFY(videos.videoCollection().last()->correct());
        QVERIFY(videos.videoCollection().last()->resultMessage().isNull());

        const QSignalSpy changes(&videos, &Interactive360VideosContainer::change);
        video.setStarted(true);
        video.eventList[0].setPassed(true);
        QVERIFY(!video.correct());
        video.eventList[1].setPassed(true);
        QVERIFY(video.correct());
        QCOMPARE(video.resultMessage(), u""_s);
        FrameClock::instance().advance(2);
        // Three changes were made, but they are gathered into one signal.
        QCOMPARE(changes.size(), 1);
        videos.cleanup();
        QVERIFY(!videos.isLoaded());
    }
};

QTEST_GUILESS_MAIN(TestTrainers)
#include "tst_Trainers.moc"
