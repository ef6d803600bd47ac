/*
 * Draws the staircases of learning steps and reads them back, by colour at computed points of the
 * picture and by the texts that spoken() returns. The helper progress() builds the state to show,
 * steps() turns the picture into nine characters, and the data rows pair a QML form with its
 * geometry and the expected result. The numbers for row and bottom describe the layout of that
 * form, so they have to change with it.
 */
#include <QTest>

#include "GuidedResultStatisticWithForecast.h"
#include "GuidedStatisticWithForecast.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

/// A state of the path: the step, the share of it in percent, and a forecast or none.
GuidedProgress progress(int step, int percentage, bool forecast)
{
    // Three steps make a level, so step 4 gives 4 / 3 = 1 finished level and step 9 gives all 3.
    GuidedProgress progress;
    progress.stepIndex = step;
    progress.stepCorrectPercentage = percentage;
    progress.completedNiveaus = step / 3;
    progress.totalStatus = 50;
    progress.showForecast = forecast;
    // One entry for each level; the staircase leaves out those of finished levels, as the rows at
    // step 4 show.
    progress.dates = {u"01.02.2025"_s, u"14.03.2025"_s, u"02.05.2025"_s};
    progress.remainingDays = {u"3 days"_s, u"9 days"_s, u"61 days"_s};
    progress.examsToGreen = 1;
    return progress;
}

/// Full and empty steps, and where a quarter and three quarters of a step differ, a half one.
QString steps(const QImage &picture, int width, int row, int bottom, bool mirrored = false)
{
    QString seen;
    for (int i = 0; i < 9; ++i) {
        // Steps are width + 1 apart and each level adds one pixel more: with a width of 20 they
        // start at 8, 29, 50, then 72, 93, 114, then 136, 157, 178.
        const int left = 8 + i / 3 * (3 * (width + 1) + 1) + i % 3 * (width + 1);
        const auto isGreen = [&](int x) {
            // A quarter of a row above the foot of the level: with bottom 192 and row 32 the
            // second level is read at 192 - 32 - 8 = 152.
            const int y = bottom - i / 3 * row - row / 4;
            // Mirrors the column within a picture 400 wide, so the result reads the same in both
            // directions.
            const QColor color = picture.pixelColor(mirrored ? 399 - x : x, y);
            return color.green() > color.blue() + 60;
        };
        const bool first = isGreen(left + width / 4);
        const bool second = isGreen(left + width * 3 / 4);
        // A slash is a step filled on its first side only. The question mark, filled on the far
        // side only, is in no expected text and so reveals a misplaced fill.
        seen += first ? (second ? u'#' : u'/') : (second ? u'?' : u'.');
    }
    return seen;
}

} // namespace

class TestStaircases : public QObject
{
    Q_OBJECT

private slots:
    void showsTheWay_data()
    {
        QTest::addColumn<QByteArray>("form");
        QTest::addColumn<GuidedProgress>("shown");
        // The height of a row, and where the lowest one ends.
        QTest::addColumn<int>("row");
        QTest::addColumn<int>("bottom");
        QTest::addColumn<QString>("expected");
        QTest::addColumn<QString>("spoken");
        // Turns plain literals into the types of the columns above, which must match those that
        // QFETCH and QTEST look up.
        const auto row = [](const char *name, const char *form, const GuidedProgress &shown, int row,
                            int bottom, const char *expected, const char *spoken) {
            QTest::newRow(name) << QByteArray(form) << shown << row << bottom << QString::fromLatin1(expected)
                                << QString::fromLatin1(spoken);
        };
        row("plain", "", progress(4, 50, false), 27, 192, "####/....", "");
        row("tile", "tileMode: true", progress(4, 50, false), 32, 192, "####/....", "1. 2. 3. 4.");
        row("tile, mirrored", "tileMode: true; LayoutMirroring.enabled: true", progress(4, 50, false), 32,
            192, "####/....", "1. 2. 3. 4.");
        row("tile with dates", "tileMode: true", progress(4, 50, true), 23, 156, "####/....",
            "1. 2. 3. 4. 14.03. 2025 02.05. 2025");
        // The first level is done, so its date may be empty. The year is expected apart from the
        // rest whether a slash or a dot comes before it.
        GuidedProgress abroad = progress(4, 50, true);
        abroad.dates = {u""_s, u"14/03/2025"_s, u"02. 05. 2025."_s};
        row("tile with dates of other languages", "tileMode: true", abroad, 23, 156, "####/....",
            "1. 2. 3. 4. 14/03/ 2025 02. 05.  2025.");
        // No level is finished, so all three dates come, each with its remaining days.
        row("progress with dates", "dashboardMode: true", progress(0, 0, true), 17, 131, ".........",
            "1. 2. 3. 4. 01.02.2025 3 days 14.03.2025 9 days 02.05.2025 61 days");
        row("done", "tileMode: true", progress(9, 0, false), 32, 192, "#########", "1. 2. 3. 4.");
        // All levels are done: in place of dates the forecast tells how many exams are missing,
        // from examsToGreen = 1.
        row("near green", "tileMode: true", progress(9, 0, true), 32, 192, "#########",
            "1. 2. 3. 4. Exam-ready 1 more exam to go");
    }
    void showsTheWay()
    {
        QFETCH(QByteArray, form);
        QFETCH(GuidedProgress, shown);
        QFETCH(int, row);
        QFETCH(int, bottom);
        UiTest t;
        auto *staircase = t.show<GuidedStatisticWithForecast>(
            "GuidedStatisticWithForecast { width: 400; height: 200; " + form + " }");
        staircase->setProgress(shown);
        QTEST(steps(t.picture(), 20, row, bottom, form.contains("Mirroring")), "expected");
        QTEST(t.spoken().join(u' '), "spoken");

        // Another state leaves nothing of this one.
        staircase->setProgress(progress(0, 100, false));
        // At step 0 with 100 percent the first step alone is full, so a row that had nine full
        // ones would show its leftovers here.
        QCOMPARE(steps(t.picture(), 20, 32, 192, form.contains("Mirroring")).left(4), u"#..."_s);
    }

    void ticksTheFinishedStep()
    {
        UiTest t;
        // The staircase starts at y 80, which leaves room in the picture for what it draws above
        // itself.
        QQuickItem *room = t.show("Item { width: 400; height: 280\n"
                                  "GuidedResultStatisticWithForecast { y: 80; width: 400; height: 200 } }");
        auto *staircase = room->findChild<GuidedResultStatisticWithForecast *>();
        // The tick of the last level stands above the staircase.
        const auto hasTick = [&](int left) {
            // 41 wide and 32 high, from y 48 down to the upper edge of the staircase at 80.
            const QImage above = t.picture().copy(left, 48, 41, 32);
            // One counter walks through all 41 * 32 = 1312 pixels; 50, for example, is column 9 of
            // row 1.
            for (int i = 0; i < above.width() * above.height(); ++i) {
                // Compares the whole value, so only a fully opaque pixel of this very colour
                // counts and blended edges do not.
                if (above.pixel(i % above.width(), i / above.width()) == 0xFF589700)
                    return true;
            }
            return false;
        };
        // Steps 6 and 7 are the first two of the last level. Their windows start at 270 and 312
        // and do not overlap (270 + 41 = 311), so a tick is found at its own step only.
        staircase->setProgress(progress(6, 100, true));
        QVERIFY(hasTick(270));
        QVERIFY(!hasTick(312));
        QCOMPARE(t.spoken().join(u' '), u"Estimated learning time 02.05.2025 61 days"_s);
        staircase->setProgress(progress(7, 100, false));
        QVERIFY(hasTick(312));
        QVERIFY(t.spoken().isEmpty());
    }
};

QTEST_MAIN(TestStaircases)
#include "tst_Staircases.moc"
