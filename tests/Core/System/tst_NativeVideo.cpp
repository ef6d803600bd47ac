/*
 * Checks a player that passes films to a native extension through a callback and learns of their
 * end through onStatus(). Without the callback it refuses to play.
 */
#include <QTest>

#include "NativeVideo.h"

using namespace Qt::StringLiterals;

class TestNativeVideo : public QObject
{
    Q_OBJECT

private slots:
    void supportsNothingWithoutTheExtension()
    {
        NativeVideo video;
        bool called = false;
        QVERIFY(!video.isSupported());
        QCOMPARE(video.androidAPILevel(), -1);
        QVERIFY(!video.playVideo(u"film.mp4"_s, true, true, false, [&](const QString &) { called = true; }));
        // The handler of a refused film must not be kept, so this status reaches nobody.
        video.onStatus(u"PLAYBACK_DID_FINISH"_s, {});
        QVERIFY(!called);
    }

    void tellsTheEndOfTheLastFilmOnce()
    {
        QVariantList played;
        NativeVideo video([&](const QString &, const QVariantList &arguments) {
            played = arguments;
            return true;
        });
        QStringList ends;
        video.playVideo(u"a.mp4"_s, true, false, true,
                        [&](const QString &level) { ends += u"a "_s + level; });
        QVERIFY(video.playVideo(u"b.mp4"_s, true, false, true,
                                [&](const QString &level) { ends += u"b "_s + level; }));
        QCOMPARE(played, (QVariantList{u"b.mp4"_s, true, false, true}));
        // PAUSED is no end. The first finish calls the handler of b, which replaced that of a, and
        // uses it up, so the second finds none.
        video.onStatus(u"PAUSED"_s, u"1"_s);
        video.onStatus(u"PLAYBACK_DID_FINISH"_s, u"2"_s);
        video.onStatus(u"PLAYBACK_DID_FINISH"_s, u"3"_s);
        QCOMPARE(ends, QStringList{u"b 2"_s});
    }
};

QTEST_GUILESS_MAIN(TestNativeVideo)
#include "tst_NativeVideo.moc"
