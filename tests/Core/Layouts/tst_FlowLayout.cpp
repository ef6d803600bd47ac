/*
 * Checks where a layout that fills rows from left to right puts items of given sizes, and where a
 * dragged item would be dropped. The data rows hold sizes, room and expected rectangles. The
 * places that arrange() returns are also the input of dropIndex() and dropGap(). Unless a row sets
 * other values, gaps are 6 and paddings 0.
 */
#include <QTest>

#include "FlowLayout.h"

using namespace Qt::StringLiterals;

class TestFlowLayout : public QObject
{
    Q_OBJECT

private slots:
    void startsANewRowWhenTheWidthIsUsedUp_data()
    {
        QTest::addColumn<QVariantMap>("properties");
        QTest::addColumn<QList<QSizeF>>("sizes");
        QTest::addColumn<QSizeF>("room");
        QTest::addColumn<QList<QRectF>>("places");
        QTest::addColumn<QSizeF>("contentSize");
        const auto row = [](const char *name, const QVariantMap &properties, const QList<QSizeF> &sizes,
                            const QSizeF &room, const QList<QRectF> &places, const QSizeF &contentSize) {
            QTest::newRow(name) << properties << sizes << room << places << contentSize;
        };
        const QList<QSizeF> three(3, {40, 20});
        const QList<QRectF> twoRows{{0, 0, 40, 20}, {46, 0, 40, 20}, {0, 26, 40, 20}};
        // Two items need 40 + 6 + 40 = 86 of 100, a third would need 132. It starts the next row
        // at 20 + 6 = 26.
        row("two and one", {}, three, {100, 0}, twoRows, {86, 46});
        row("just room", {}, three, {86, 0}, twoRows, {86, 46});
        // An item wider than the room keeps its width and gets a row to itself.
        row("one too wide", {}, {{40, 20}, {150, 30}, {40, 20}}, {100, 0},
            {{0, 0, 40, 20}, {0, 26, 150, 30}, {0, 62, 40, 20}}, {150, 82});
        // The highest item sets the row height, so the next row begins at 50 + 6 = 56.
        row("unequal heights", {}, {{40, 20}, {40, 50}, {40, 20}}, {100, 0},
            {{0, 0, 40, 20}, {46, 0, 40, 50}, {0, 56, 40, 20}}, {86, 76});
        row("columns", {{u"columnWidth"_s, 60}}, {{40, 20}, {90, 20}}, {130, 0},
            {{0, 0, 60, 20}, {66, 0, 60, 20}}, {126, 20});
        // Each column gets (106 - 6) / 2 = 50. The third item is alone in its row and takes the
        // full 106.
        row("rows of two that share the width", {{u"columns"_s, 2}}, three, {106, 0},
            {{0, 0, 50, 20}, {56, 0, 50, 20}, {0, 26, 106, 20}}, {106, 46});
        // The width is just enough: 1 + 40 + 10 + 40 + 3 = 94. The height is 2 + 20 + 5 + 20 + 4 =
        // 51.
        row("paddings and gaps",
            {{u"paddingLeft"_s, 1},
             {u"paddingTop"_s, 2},
             {u"paddingRight"_s, 3},
             {u"paddingBottom"_s, 4},
             {u"horizontalGap"_s, 10},
             {u"verticalGap"_s, 5}},
            three, {94, 0}, {{1, 2, 40, 20}, {51, 2, 40, 20}, {1, 27, 40, 20}}, {94, 51});
        // Half of the spare height is 15.5, which is rounded to 16.
        row("middle", {{u"verticalAlign"_s, u"middle"_s}}, {{40, 20}}, {100, 51}, {{0, 16, 40, 20}},
            {40, 20});
        // The offset 10 - 20 may become negative and is not cut off at 0.
        row("bottom, higher than the room", {{u"verticalAlign"_s, u"bottom"_s}}, {{40, 20}}, {100, 10},
            {{0, -10, 40, 20}}, {40, 20});
        row("nothing", {}, {}, {100, 100}, {}, {0, 0});
    }
    void startsANewRowWhenTheWidthIsUsedUp()
    {
        QFETCH(QVariantMap, properties);
        QFETCH(QList<QSizeF>, sizes);
        QFETCH(QSizeF, room);
        QFETCH(QList<QRectF>, places);
        QFETCH(QSizeF, contentSize);
        FlowLayout layout;
        for (const auto &[name, value] : properties.asKeyValueRange())
            layout.setProperty(name.toLatin1(), value);
        const Arrangement result = layout.arrange(sizes, room);
        QCOMPARE(result.places, places);
        QCOMPARE(result.contentSize, contentSize);
        QCOMPARE(result.measuredSize.height(), contentSize.height());
    }

    void dropsBetweenTheNearest_data()
    {
        QTest::addColumn<QPointF>("point");
        QTest::addColumn<int>("index");
        QTest::addColumn<QRectF>("gap");
        QTest::newRow("first") << QPointF(5, 5) << 0 << QRectF(0, 0, 0, 20);
        QTest::newRow("between") << QPointF(30, 5) << 1 << QRectF(43, 0, 0, 20);
        // The nearest item is the second, so the index is 2, but the gap is drawn where the third
        // item starts, in the next row.
        QTest::newRow("end of the row") << QPointF(95, 5) << 2 << QRectF(0, 26, 0, 20);
        // The point is 2 below the first row and 4 above the second, so the first row wins.
        QTest::newRow("gap below a row") << QPointF(5, 22) << 0 << QRectF(0, 0, 0, 20);
        QTest::newRow("last") << QPointF(90, 90) << 3 << QRectF(40, 26, 0, 20);
    }
    void dropsBetweenTheNearest()
    {
        QFETCH(QPointF, point);
        QFETCH(int, index);
        QFETCH(QRectF, gap);
        const FlowLayout layout;
        const auto places = layout.arrange(QList<QSizeF>(3, {40, 20}), {100, 0}).places;
        QCOMPARE(layout.dropIndex(places, point), index);
        QCOMPARE(layout.dropGap(places, index), gap);
    }
};

QTEST_GUILESS_MAIN(TestFlowLayout)
#include "tst_FlowLayout.moc"
