#include <QTest>

#include "DragGroup.h"
#include "DragGroupDragProxy.h"
#include "ListTest.h"
#include "TestApplication.h"

using namespace Qt::StringLiterals;

class TestDragGroup : public QObject
{
    Q_OBJECT

private:
    /// The numbers 0 to 3 and what the list tells of them. Consumes "changing" when asked to.
    struct Fixture : ListTest
    {
        explicit Fixture(const QByteArray &viewport = {}, int count = 4)
        {
            list = qobject_cast<DragGroup *>(showList("DragGroup", viewport));
            list->setDataProvider(numbers(0, count));
            frame();
            connect(list, &DataGroup::bubbling, list, [this](BubblingEvent *event) {
                const auto change = event->data.value<IndexChange>();
                log += u"%1 %2 %3"_s.arg(event->type).arg(change.oldIndex).arg(change.newIndex);
                event->consumed = forbids;
            });
        }
        QString order() const
        {
            QString order;
            for (const QVariant &item : list->dataProvider())
                order += item.toString();
            return order;
        }
        DragGroupDragProxy *image()
        {
            return qobject_cast<DragGroupDragProxy *>(window().contentItem()->childItems().last());
        }
        bool allShown() const
        {
            return std::ranges::all_of(list->childItems(),
                                       [](QQuickItem *item) { return item->opacity() == 1; });
        }

        DragGroup *list;
        QStringList log;
        bool forbids = false;
    };

private slots:
    void dropsWhereThePointerIs_data()
    {
        QTest::addColumn<QPoint>("to");
        QTest::addColumn<bool>("forbids");
        QTest::addColumn<QString>("order");
        QTest::addColumn<QStringList>("log");
        const auto row = [](const char *name, const QPoint &to, const QString &order, const QStringList &log,
                            bool forbids = false) { QTest::newRow(name) << to << forbids << order << log; };
        // From the middle of the first row.
        row("a small move is a tap", {55, 15}, u"0123"_s, {u"change -1 0"_s});
        row("before the last", {50, 58}, u"1203"_s, {u"changing 0 2"_s, u"change 0 2"_s});
        row("behind the last", {50, 79}, u"1230"_s, {u"changing 0 3"_s, u"change 0 3"_s});
        row("just behind itself", {50, 28}, u"0123"_s, {});
        row("forbidden", {50, 58}, u"0123"_s, {u"changing 0 2"_s}, true);
        row("below the list", {50, 90}, u"0123"_s, {});
        row("outside the window", {-50, 30}, u"0123"_s, {});
    }
    void dropsWhereThePointerIs()
    {
        QFETCH(QPoint, to);
        QFETCH(bool, forbids);
        QFETCH(QString, order);
        QFETCH(QStringList, log);
        for (const bool byFinger : {false, true}) {
            Fixture t;
            t.forbids = forbids;
            const QPoint from(50, 10);
            if (byFinger) {
                static QPointingDevice *finger = QTest::createTouchDevice();
                QTest::touchEvent(&t.window(), finger).press(0, from);
                QTest::touchEvent(&t.window(), finger).move(0, (from + to) / 2);
                QTest::touchEvent(&t.window(), finger).move(0, to);
                QTest::touchEvent(&t.window(), finger).release(0, to);
            } else {
                QTest::mousePress(&t.window(), Qt::LeftButton, {}, from);
                QTest::mouseMove(&t.window(), (from + to) / 2);
                QTest::mouseMove(&t.window(), to);
                QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, to);
            }
            t.frame();
            QCOMPARE(t.order(), order);
            QCOMPARE(t.log, log);
            QVERIFY(t.allShown() && !t.image() && !DragGroup::isDragging());
        }
    }

    void aCopyFollowsThePointer()
    {
        Fixture t;
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {50, 10});
        QTest::mouseMove(&t.window(), {60, 50});
        QTest::mouseMove(&t.window(), {70, 57});
        QVERIFY(DragGroup::isDragging());
        QCOMPARE(t.image()->position(), QPointF(20, 47));
        QCOMPARE(t.image()->findChild<TextRow *>()->label(), u"0"_s);
        QCOMPARE(t.list->rowAt(0)->opacity(), 0);
        // Data that come meanwhile do not mislead it: its item is the third now.
        t.list->setDataProvider({u"8"_s, u"9"_s, u"0"_s, u"1"_s});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {50, 5});
        QCOMPARE(t.order(), u"0891"_s);
    }

    void anItemThatHasLeftTheListIsNotDropped()
    {
        Fixture t;
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {50, 10});
        QTest::mouseMove(&t.window(), {50, 50});
        t.list->setDataProvider({u"7"_s, u"8"_s, u"9"_s});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {50, 50});
        t.frame();
        QCOMPARE(t.order(), u"789"_s);
        QCOMPARE(t.log, QStringList());
        QVERIFY(t.allShown() && !t.image() && !DragGroup::isDragging());
    }

    void anotherListTakesNothing()
    {
        Fixture t;
        auto *other = qobject_cast<DragGroup *>(
            t.create("DragGroup { y: 200; width: 200; height: 40; itemRenderer: 'TextRow' }"));
        other->setParent(t.list);
        other->setParentItem(t.window().contentItem());
        other->setDataProvider({u"7"_s, u"8"_s});
        t.frame();
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {50, 10});
        QTest::mouseMove(&t.window(), {50, 50});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {50, 215});
        QCOMPARE(t.order(), u"0123"_s);
        QCOMPARE(other->dataProvider().size(), 2);
    }

    void theKeyboardMovesItems()
    {
        Fixture t;
        t.list->rowAt(1)->forceActiveFocus(Qt::TabFocusReason);
        QTest::keyClick(&t.window(), Qt::Key_Down, Qt::ControlModifier);
        QTest::keyClick(&t.window(), Qt::Key_Down, Qt::ControlModifier);
        QTest::keyClick(&t.window(), Qt::Key_Down, Qt::ControlModifier);
        QCOMPARE(t.order(), u"0231"_s);
        QTest::keyClick(&t.window(), Qt::Key_Up);
        QTest::keyClick(&t.window(), Qt::Key_Up, Qt::ControlModifier);
        QCOMPARE(t.order(), u"0321"_s);
        QCOMPARE(t.log.mid(0, 2), (QStringList{u"changing 1 2"_s, u"change 1 2"_s}));
    }

    void scrollsAtTheEdges()
    {
        const TestApplication application;
        Fixture t("property bool scrollsWhileDragging: true;", 10);
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {50, 10});
        QTest::mouseMove(&t.window(), {50, 50});
        t.frame();
        QCOMPARE(t.position(), 0);
        QTest::mouseMove(&t.window(), {50, 76});
        t.frame();
        t.frame();
        const double speed = 6 * application.scaleFactor();
        QCOMPARE(t.position(), 2 * speed);
        for (int i = 0; i < 100; ++i)
            t.frame();
        QCOMPARE(t.position(), 100);
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {50, 98});
        t.frame();
        QCOMPARE(t.order(), u"1234567890"_s);
        QCOMPARE(t.position(), 100);
    }
};

QTEST_MAIN(TestDragGroup)
#include "tst_DragGroup.moc"
