#include <QAccessible>
#include <QSignalSpy>
#include <QTest>

#include "ListTest.h"
#include "Skins.h"

using namespace Qt::StringLiterals;

/// Shows the entries of a day, and does nothing itself.
class DayRow : public ItemRenderer
{
    Q_OBJECT

public:
    DayRow() { setInteractive(false); }
};

class TestDataGroup : public QObject
{
    Q_OBJECT

private slots:
    void onlyVisibleRowsExist()
    {
        ListTest t;
        DataGroup *list = t.showList();
        QCOMPARE(list->implicitHeight(), 50000);
        const QStringList first{u"0 0"_s, u"1 20"_s, u"2 40"_s, u"3 60"_s, u"4 80"_s};
        QCOMPARE(t.inSight(), first);
        for (int y = 0; y < 3000; y += 70)
            t.scroll(y);
        t.scroll(1010);
        QCOMPARE(t.inSight(),
                 (QStringList{u"50 -10"_s, u"51 10"_s, u"52 30"_s, u"53 50"_s, u"54 70"_s, u"55 90"_s}));
        QCOMPARE(TextRow::count, 6);
        // The list need not begin where the viewport does.
        list->setY(1000);
        t.frame();
        QCOMPARE(list->rowAt(0)->label(), u"0"_s);
        QVERIFY(!list->rowAt(50));
    }

    void newDataLeaveThePlace_data()
    {
        QTest::addColumn<QByteArray>("type");
        QTest::addColumn<double>("position");
        QTest::addColumn<QVariantList>("items");
        QTest::addColumn<QString>("first");
        const QVariantList all = ListTest::numbers(0, 100);
        const QVariantList more = ListTest::numbers(1000, 1003);
        const auto row = [](const char *name, const QByteArray &type, double position,
                            const QVariantList &items, const QString &first) {
            QTest::newRow(name) << type << position << items << first;
        };
        row("rows before", "DataGroup", 210, more + all, u"10 -10"_s);
        row("rows before, at the start", "DataGroup", 0, more + all, u"1000 0"_s);
        row("rows after", "DataGroup", 210, all.mid(0, 50) + more + all.mid(50), u"10 -10"_s);
        row("rows gone before", "DataGroup", 210, all.mid(4), u"10 -10"_s);
        row("the first in sight gone", "DataGroup", 210, all.mid(0, 10) + all.mid(11), u"9 -10"_s);
        row("rows before, the first in sight gone", "DataGroup", 210, more + all.mid(0, 10) + all.mid(11),
            u"9 -10"_s);
        row("changes before and behind", "DataGroup", 210, more + all.mid(5, 30) + more, u"10 -10"_s);
        row("hardly anything left", "DataGroup", 210, all.mid(0, 6), u"1 0"_s);
        row("other items", "DataGroup", 210, ListTest::numbers(200, 300), u"210 -10"_s);
        row("nothing", "DataGroup", 210, {}, {});
        row("fixed, rows before", "FixedDataGroup", 210, more + all, u"7 -10"_s);
        row("fixed, rows gone before", "FixedDataGroup", 210, all.mid(4), u"14 -10"_s);
    }
    void newDataLeaveThePlace()
    {
        QFETCH(QByteArray, type);
        QFETCH(double, position);
        QFETCH(QVariantList, items);
        QFETCH(QString, first);
        ListTest t;
        DataGroup *list = t.showList(type);
        list->setDataProvider(ListTest::numbers(0, 100));
        t.scroll(position);
        const QSignalSpy changes(list, &DataGroup::dataProviderChanged);
        list->setDataProvider(items);
        t.frame();
        QCOMPARE(t.inSight().value(0), first);
        QCOMPARE(list->implicitHeight(), items.size() * 20);
        QCOMPARE(changes.size(), 1);
    }

    void theSameDataOnceMoreRenewTheRows()
    {
        ListTest t;
        DataGroup *list = t.showList();
        t.scroll(210);
        ItemRenderer *row = list->rowAt(12);
        row->setLabel(u"old"_s);
        list->setDataProvider(list->dataProvider());
        t.frame();
        QCOMPARE(list->rowAt(12), row);
        QCOMPARE(row->label(), u"12"_s);
        QCOMPARE(t.position(), 210);
    }

    void aRowMayGiveItsListNewData()
    {
        ListTest t;
        DataGroup *list = t.showList();
        connect(
            list->rowAt(1), &ItemRenderer::dataChanged, list,
            [list] {
                list->setDataProvider(ListTest::numbers(300, 303));
                QCOMPARE(list->dataProvider().size(), 3);
                list->rowAt(2);
            },
            Qt::SingleShotConnection);
        list->setDataProvider(ListTest::numbers(200, 2000));
        t.frame();
        QCOMPARE(t.inSight(), (QStringList{u"300 0"_s, u"301 20"_s, u"302 40"_s}));
        QCOMPARE(list->implicitHeight(), 60);
    }

    /// To take other rows for them would build the whole list anew.
    void newItemsTakeOverTheRows()
    {
        ListTest t;
        DataGroup *list = t.showList();
        const QList<ItemRenderer *> rows{list->rowAt(0), list->rowAt(1)};
        list->setDataProvider(ListTest::numbers(200, 300));
        QCOMPARE((QList<ItemRenderer *>{list->rowAt(0), list->rowAt(1)}), rows);
        QCOMPARE(rows.first()->label(), u"200"_s);
    }

    /// Whoever presses a row means the item that was there. The keyboard stays at its place in the list.
    void aPressDoesNotReachTheNextItem()
    {
        ListTest t;
        DataGroup *list = t.showList();
        QSignalSpy clicked(list->rowAt(1), &PushButton::clicked);
        list->rowAt(1)->forceActiveFocus();
        t.press(list->rowAt(1));
        list->setDataProvider(ListTest::numbers(200, 300));
        t.frame();
        QVERIFY(!list->rowAt(1)->isDown());
        t.release(list->rowAt(1));
        QCOMPARE(clicked.size(), 0);
        QVERIFY(list->rowAt(1)->hasActiveFocus());
        QCOMPARE(t.find(u"201"_s), list->rowAt(1));
        t.tap(list->rowAt(1));
        QCOMPARE(clicked.size(), 1);
    }

    void aFunctionChoosesTheRows()
    {
        ListTest t;
        DataGroup *list = t.showList();
        ItemRenderer *kept = list->rowAt(1);
        list->setItemRendererFunction(
            [](const QVariant &item) { return item.toInt() % 2 ? u"TextRow"_s : u"HighRow"_s; });
        t.frame();
        QCOMPARE(t.inSight(), (QStringList{u"0 0"_s, u"1 40"_s, u"2 60"_s}));
        QCOMPARE(list->rowAt(1), kept);
        QCOMPARE(list->implicitHeight(), 75000);
    }

    void rowsMayGrow()
    {
        ListTest t;
        DataGroup *list = t.showList();
        t.scroll(210);
        // What changes above the first row in sight does not move it.
        list->rowAt(12)->setImplicitHeight(30);
        t.frame();
        QCOMPARE(t.inSight().mid(0, 4), (QStringList{u"10 -10"_s, u"11 10"_s, u"12 30"_s, u"13 60"_s}));
        list->scrollTo(2499);
        QCOMPARE(t.inSight().last(), u"2499 80"_s);
        list->scrollTo(0);
        QCOMPARE(t.position(), 0);
    }

    void rowsTellWhatIsChosen()
    {
        ListTest t;
        DataGroup *list = t.showList();
        QList<int> chosen;
        connect(list, &DataGroup::bubbling, list, [&](BubblingEvent *event) {
            QCOMPARE(event->type, u"change"_s);
            chosen += event->data.value<IndexChange>().newIndex;
        });
        t.scroll(210);
        t.tap(t.find(u"12"_s));
        // From there on with the arrow keys, past the edge of what is in sight.
        for (int i = 0; i < 4; ++i)
            QTest::keyClick(&t.window(), Qt::Key_Down);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QCOMPARE(t.inSight().last(), u"16 80"_s);
        QTest::keyClick(&t.window(), Qt::Key_End);
        QTest::keyClick(&t.window(), Qt::Key_Up);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QTest::keyClick(&t.window(), Qt::Key_Home);
        QTest::keyClick(&t.window(), Qt::Key_Up);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QCOMPARE(chosen, (QList<int>{12, 16, 2498, 0}));
        // A row that is scrolled out of sight keeps the keyboard, and no other gets it.
        t.scroll(1000);
        QCOMPARE(qobject_cast<ItemRenderer *>(t.window().activeFocusItem())->label(), u"0"_s);
    }

    void aRowShowsTheStateOfItsItem()
    {
        ListTest t;
        DataGroup *list = t.showList();
        ItemRenderer *row = list->rowAt(2);
        const auto state = [&] {
            t.frame();
            return row->skin()->currentState();
        };
        QCOMPARE(state(), u"normal"_s);
        QTest::mouseMove(&t.window(), t.center(row));
        QCOMPARE(state(), u"hovered"_s);
        t.press(row);
        QCOMPARE(state(), u"down"_s);
        t.release(row);
        row->setSelected(true);
        QCOMPARE(state(), u"selected"_s);
    }

    /// Rows that hold lists come into sight before these have theirs.
    void theKeyboardGoesOnInListsInsideRows()
    {
        ListTest t;
        qmlRegisterType<DayRow>("Varn.Components", 1, 0, "DayRow");
        Skins::updateSkinClass(u"DayRow"_s,
                               t.skin("property ItemRenderer hostComponent; skinStates: 'normal'\n"
                                      "implicitHeight: 60; implicitWidth: 100\n"
                                      "DataGroup { itemRenderer: 'TextRow'; width: 100\n"
                                      "dataProvider: [1, 2, 3] }"));
        DataGroup *days = t.showList();
        days->setItemRenderer(u"DayRow"_s);
        t.frame();
        t.frame();
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        for (int i = 0; i < 9; ++i)

            QTest::keyClick(&t.window(), Qt::Key_Down);
        const QQuickItem *day = t.window().activeFocusItem();
        while (day && !qobject_cast<const DayRow *>(day))
            day = day->parentItem();
        QVERIFY(day);
        QCOMPARE(static_cast<const DayRow *>(day)->itemIndex(), 3);
    }

    void columnsRunFromTheStartOfTheLine()
    {
        ListTest t;
        auto *flickable =
            t.show("Flickable { width: 200; height: 40; contentWidth: list.width; contentHeight: height;"
                   "LayoutMirroring.enabled: true; LayoutMirroring.childrenInherit: true;"
                   "DataGroup { id: list; itemRenderer: 'TextRow'; height: 40;"
                   "  layout: ListLayout { horizontal: true; gap: 10 } } }");
        auto *list = flickable->findChild<DataGroup *>();
        list->setDataProvider(ListTest::numbers(0, 100));
        t.frame();
        const auto place = [&](int index) { return t.center(list->rowAt(index)); };
        QCOMPARE(list->implicitWidth(), 5990);
        QCOMPARE(place(0), QPoint(175, 20));
        QCOMPARE(place(1), QPoint(115, 20));
        QVERIFY(!list->rowAt(5));
        list->scrollTo(9);
        QCOMPARE(place(9), QPoint(25, 20));
        // More columns come in front of it, and behind it.
        list->setDataProvider(ListTest::numbers(200, 210) + ListTest::numbers(0, 200));
        t.frame();
        QCOMPARE(place(19), QPoint(25, 20));
    }
};

QTEST_MAIN(TestDataGroup)
#include "tst_DataGroup.moc"
