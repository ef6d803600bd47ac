#include <QSignalSpy>
#include <QTest>
#include <QWheelEvent>

#include "DeviceCapabilities.h"
#include "ScrollMemory.h"
#include "SmoothVScrollBar.h"
#include "TouchButton.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestScrollers : public QObject
{
    Q_OBJECT

private:
    static void turnWheel(UiTest &t, int delta, int pixels = 0)
    {
        QWheelEvent event({50, 50}, {50, 50}, {0, pixels}, {0, delta}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&t.window(), &event);
        t.frame();
    }

private slots:
    void theWheelMovesAsInOtherPrograms()
    {
        UiTest t;
        auto *outer = t.show("Scroller { width: 200; height: 200; Item { width: 200; height: 1000;"
                             "  Scroller { objectName: 'inner'; width: 200; height: 100;"
                             "    Item { width: 200; height: 400 } } } }");
        auto *inner = outer->findChild<QQuickItem *>("inner");
        const auto places = [&] {
            return QPointF(outer->property("contentY").toDouble(), inner->property("contentY").toDouble());
        };
        // Three lines for each notch, on the screen and not in design units.
        turnWheel(t, -120);
        QCOMPARE(places(), QPointF(0, 72));
        outer->setTransformOrigin(QQuickItem::TopLeft);
        outer->setScale(0.8);
        turnWheel(t, 60);
        QCOMPARE(places(), QPointF(0, 27));
        outer->setScale(1);
        turnWheel(t, 1200);
        // Touch pads move the content with the fingers.
        turnWheel(t, -120, -10);
        QCOMPARE(places(), QPointF(0, 10));
        turnWheel(t, -1200);
        // Its end; the scroller around it stays where it is.
        QCOMPARE(places(), QPointF(0, 300));
        turnWheel(t, -120);
        QCOMPARE(places(), QPointF(0, 300));
        // What does not scroll leaves the wheel to what is around it.
        inner->setHeight(400);
        turnWheel(t, -120);
        QCOMPARE(places().x(), 72);
    }

    void theThumbIsDragged()
    {
        UiTest t;
        auto *scroller = t.show("Scroller { width: 200; height: 100; Item { width: 200; height: 400 } }");
        auto *bar = scroller->findChild<SmoothVScrollBar *>();
        auto *thumb = bar->skin()->property("thumb").value<QQuickItem *>();
        QCOMPARE(thumb->height(), 25);
        const QPoint start = UiTest::center(thumb);
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, start);
        for (int y = 5; y <= 50; y += 5)
            QTest::mouseMove(&t.window(), start + QPoint(0, y));
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, start + QPoint(0, 50));
        QCOMPARE(scroller->property("contentY").toDouble(), 200);
        QCOMPARE(thumb->y(), 50);
        // A press beside it turns a page.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, UiTest::center(bar) - QPoint(0, 45));
        QCOMPARE(scroller->property("contentY").toDouble(), 100);
    }

    void returnsToTheStudentsPlace()
    {
        UiTest t;
        const auto open = [&](int height) {
            auto *screen =
                t.show("Item { Scroller { memory: 'Menu'; width: 200; height: 100; bottomMargin: 20;"
                       "  Item { height: " +
                       QByteArray::number(height) + " } } }");
            return screen->childItems().constFirst();
        };
        const auto place = [](QQuickItem *scroller) { return scroller->property("contentY").toDouble(); };
        const auto fill = [](QQuickItem *scroller, int height) {
            scroller->property("scrolledItem").value<QQuickItem *>()->setHeight(height);
        };
        open(400)->setProperty("contentY", 320); // its very end
        // The content comes late, or not before the student has left again.
        open(0);
        QQuickItem *scroller = open(0);
        fill(scroller, 200);
        QCOMPARE(place(scroller), 0);
        fill(scroller, 400);
        QCOMPARE(place(scroller), 320);
        // Whoever does something meanwhile is not moved away from it.
        scroller = open(200);
        turnWheel(t, -120);
        fill(scroller, 400);
        QCOMPARE(place(scroller), 72);
        t.show("Item {}");
        ScrollMemory::forget("Menu");
        QCOMPARE(place(open(400)), 0);
    }

    void theBarShowsItselfWhenItIsOfUse()
    {
        UiTest t;
        auto *scroller = t.show("Scroller { width: 200; height: 100; Item { width: 200; height: 90 } }");
        auto *bar = scroller->findChild<SmoothVScrollBar *>();
        QVERIFY(!bar->isVisible());
        scroller->setHeight(50);
        QVERIFY(bar->isVisible() && bar->showsItself());
        DeviceCapabilities::device.hasTouchscreen = true;
        QVERIFY(!bar->showsItself());
        scroller->setProperty("persistentBar", true);
        QVERIFY(bar->showsItself());
        DeviceCapabilities::device.hasTouchscreen = false;
    }

    void followsTheKeyboard()
    {
        UiTest t;
        auto *row = t.show("Row { Scroller { width: 200; height: 100; Column {"
                           "    TouchButton { label: 'One'; height: 60 }"
                           "    Item { width: 10; height: 300 }"
                           "    TouchButton { label: 'Two'; height: 60 } } }"
                           "TouchButton { label: 'Beside' } }");
        const auto *scroller = row->childItems().first();
        const auto position = [&] { return scroller->property("contentY").toDouble(); };
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QCOMPARE(position(), 0);
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QCOMPARE(position(), 320);
        QTest::keyClick(&t.window(), Qt::Key_PageUp);
        QCOMPARE(position(), 220);
        // From beside it as well, where nothing else takes the key.
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QVERIFY(t.find(u"Beside"_s)->hasActiveFocus());
        QTest::keyClick(&t.window(), Qt::Key_PageDown);
        QCOMPARE(position(), 320);
        // A finger's press must not move what it is on.
        QTest::keyClick(&t.window(), Qt::Key_PageUp);
        QTest::keyClick(&t.window(), Qt::Key_PageUp);
        QTest::keyClick(&t.window(), Qt::Key_PageUp);
        QCOMPARE(position(), 20);
        t.tap(t.find(u"One"_s));
        QCOMPARE(position(), 20);
    }

    void onTouchScreensTheContentBelowTheBarCanBeTapped()
    {
        UiTest t;
        DeviceCapabilities::device.hasTouchscreen = true;
        auto *scroller = t.show("Scroller { width: 200; height: 100; TouchButton { height: 400 } }");
        const QSignalSpy clicks(scroller->findChild<TouchButton *>(), &TouchButton::clicked);
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {197, 90});
        QCOMPARE(clicks.size(), 1);
        QCOMPARE(scroller->property("contentY").toDouble(), 0);
        DeviceCapabilities::device.hasTouchscreen = false;
    }
};

QTEST_MAIN(TestScrollers)
#include "tst_Scrollers.moc"
