#include <QSignalSpy>
#include <QTest>

#include "CheckBox.h"
#include "ChoiceScroller.h"
#include "ChoiceSideScroller.h"
#include "DataGridRow.h"
#include "HSlider.h"
#include "RadioButton.h"
#include "TextArea.h"
#include "TextField.h"
#include "ToggleButton.h"
#include "TouchableDropDownList.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The form controls that stand on a list.
class TestFormLists : public QObject
{
    Q_OBJECT

private:
    static void drag(UiTest &t, QPoint from, const QPoint &distance)
    {
        static QPointingDevice *finger = QTest::createTouchDevice();
        QTest::touchEvent(&t.window(), finger).press(0, from);
        for (int i = 1; i <= 10; ++i) {
            QTest::qWait(10);
            QTest::touchEvent(&t.window(), finger).move(0, from + distance * i / 10);
        }
        // The finger rests before it leaves, so that nothing flies on.
        QTest::qWait(100);
        QTest::touchEvent(&t.window(), finger).release(0, from + distance);
        t.frame();
    }

private slots:
    void aTapChoosesAnEntry()
    {
        UiTest t;
        auto *root = t.show("Item { width: 640; height: 480; TouchableDropDownList { y: 100;"
                            "accessibleName: 'Recipient'; width: 300 } }");
        auto *list = root->findChild<TouchableDropDownList *>();
        QVariantList names;
        for (int i = 0; i < 30; ++i)
            names += u"Teacher %1"_s.arg(i);
        list->setDataProvider(names);
        QStringList chosen;
        connect(list, &TouchableDropDownList::change, this, [&] { chosen += list->selectedLabel(); });

        t.tap(t.find(u"Recipient"_s));
        t.frame();
        QVERIFY(list->isTouchableDropDownOpen());
        // A finger that scrolls chooses nothing.
        drag(t, t.center(t.find(u"Teacher 4"_s)), {0, -96});
        QVERIFY(list->isTouchableDropDownOpen());
        t.tap(t.find(u"Teacher 5"_s));
        QVERIFY(!list->isTouchableDropDownOpen());
        QCOMPARE(chosen, QStringList{u"Teacher 5"_s});
        QVERIFY(t.find(u"Recipient, Teacher 5"_s));
        t.frame();

        // The chosen entry is in sight again, and to tap it changes nothing.
        t.tap(t.find(u"Recipient, Teacher 5"_s));
        t.frame();
        t.tap(t.find(u"Teacher 5"_s));
        QVERIFY(!list->isTouchableDropDownOpen());
        t.frame();

        // A press beside the open list only closes it.
        t.tap(t.find(u"Recipient, Teacher 5"_s));
        t.frame();
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {600, 20});
        QVERIFY(!list->isTouchableDropDownOpen());
        QCOMPARE(chosen.size(), 1);

        names.removeFirst();
        list->setDataProvider(names);
        QCOMPARE(list->selectedIndex(), 4);
        list->setSelectedItem({});
        QCOMPARE(list->selectedIndex(), -1);
    }

    void theKeyboardChoosesAnEntry()
    {
        UiTest t;
        auto *list = t.show<TouchableDropDownList>("TouchableDropDownList { width: 300 }");
        list->setLabelFunction([](const QVariant &year) { return u"Class of %1"_s.arg(year.toInt()); });
        list->setDataProvider({2023, 2024, 2025});
        list->setSelectedItem(2024);
        const auto press = [&](Qt::Key key) {
            QTest::keyClick(&t.window(), key);
            t.frame();
        };
        press(Qt::Key_Tab);
        press(Qt::Key_Space);
        press(Qt::Key_Down);
        press(Qt::Key_Return);
        QCOMPARE(list->selectedItem(), 2025);
        QVERIFY(!list->isTouchableDropDownOpen());
        // The focus is back on the field, and its ring with it.
        press(Qt::Key_Space);
        QVERIFY(list->isTouchableDropDownOpen());
        press(Qt::Key_Escape);
        QVERIFY(!list->isTouchableDropDownOpen());
        auto *field = qobject_cast<PushButton *>(t.window().activeFocusItem());
        QVERIFY(field && field->hasKeyboardFocus());
        QCOMPARE(list->selectedItem(), 2025);
    }

    void aDrumChoosesWhatStandsInTheMiddle()
    {
        UiTest t;
        auto *drum = t.show<ChoiceScroller>("ChoiceScroller { accessibleName: 'Minutes'; selectedItem: '90';"
                                            "dataProvider: ['45', '90', '135', '180', '225'] }");
        QStringList heard;
        connect(drum, &ChoiceScroller::selectedItemChanged, this, [&] { heard += drum->selectedItem(); });
        QCOMPARE(drum->selectedItem(), u"90"_s);
        const QPoint middle = t.center(drum);

        drag(t, middle, {0, -66 - 20});
        QTRY_COMPARE(drum->selectedItem(), u"135"_s);
        // It has snapped into place: half a text less does not move on.
        QTest::qWait(250);
        drag(t, middle, {0, 30});
        QCOMPARE(heard, QStringList{u"135"_s});
        QTest::qWait(250);

        t.tap(t.find(u"Minutes, Down"_s));
        QTest::keyClick(&t.window(), Qt::Key_Down);
        t.tap(t.find(u"Minutes, Down"_s));
        QCOMPARE(heard, (QStringList{u"135"_s, u"180"_s, u"225"_s}));
        drum->setSelectedItem(u"45"_s);
        drum->setSelectedItem(u"45"_s);
        t.tap(t.find(u"Minutes, Up"_s));
        QCOMPARE(heard.mid(3), QStringList{u"45"_s});

        // What is not offered is kept until the drum moves.
        drum->setSelectedItem(u"60"_s);
        t.tap(t.find(u"Minutes, Up"_s));
        QCOMPARE(heard.mid(4), QStringList{u"60"_s});
        t.tap(t.find(u"Minutes, Down"_s));
        QCOMPARE(drum->selectedItem(), u"45"_s);
    }

    void newTextsKeepAChoiceThatIsSetWithThem()
    {
        UiTest t;
        auto *drum = t.show<ChoiceScroller>("ChoiceScroller { dataProvider: ['45', '90', '135'] }");
        QCOMPARE(drum->selectedItem(), u"45"_s);
        const QSignalSpy changes(drum, &ChoiceScroller::selectedItemChanged);
        drum->setDataProvider({u"30"_s, u"60"_s, u"90"_s, u"120"_s});
        drum->setSelectedItem(u"120"_s);
        t.picture();
        QCOMPARE(drum->selectedItem(), u"120"_s);
        QCOMPARE(changes.size(), 1);
    }

    void aStripStartsWhereItIsTold_data()
    {
        QTest::addColumn<bool>("rightToLeft");
        QTest::newRow("left to right") << false;
        QTest::newRow("right to left") << true;
    }
    void aStripStartsWhereItIsTold()
    {
        QFETCH(bool, rightToLeft);
        UiTest t;
        auto *strip = t.show<ChoiceSideScroller>(
            "ChoiceSideScroller { accessibleName: 'Minutes'; startingItem: '20'; width: 550;"
            "choiceScrollerElementList: ['5', '10', '15', '20', '25', '30', '35', '40'];"
            "LayoutMirroring.childrenInherit: true; LayoutMirroring.enabled: " +
            QByteArray(rightToLeft ? "true" : "false") + " }");
        QCOMPARE(strip->currentCenterItem(), u"20"_s);
        const int forwards = rightToLeft ? 1 : -1;
        drag(t, t.center(strip), {forwards * 220, 0});
        QTRY_COMPARE(strip->currentCenterItem(), u"25"_s);
        QTest::qWait(250);
        QTest::keyClick(&t.window(), rightToLeft ? Qt::Key_Right : Qt::Key_Left);
        QTRY_COMPARE(strip->currentCenterItem(), u"20"_s);

        strip->setCurrentCenterItem(u"5"_s);
        QCOMPARE(strip->currentCenterItemIndex(), 0);
        strip->scrollToItem(u"7"_s);
        QCOMPARE(strip->currentCenterItem(), u"5"_s);
        strip->scrollToItem(u"40"_s);
        QCOMPARE(strip->currentCenterItem(), u"40"_s);
    }

    void aGridShowsItsRecordsAnew()
    {
        UiTest t;
        auto *grid = t.show<DataGrid>("DataGrid { width: 600; height: 300;"
                                      "DataGridColumn { dataField: 'from'; headerText: 'Sender'; width: 200 }"
                                      "DataGridColumn { dataField: 'about'; headerText: 'Subject' } }");
        QSet<QString> unread{u"b"_s};
        grid->setTextFunction(
            [](const QVariant &item, const QString &field) { return field + u' ' + item.toString(); });
        grid->setBoldFunction([&](const QVariant &item) { return unread.contains(item.toString()); });
        const QVariantList messages{u"a"_s, u"b"_s, u"c"_s};
        grid->setDataProvider(messages);
        t.picture();
        const QSignalSpy chosen(grid, &DataGrid::selectionChange);
        auto *row = qobject_cast<DataGridRow *>(t.find(u"from b, about b"_s));
        QVERIFY(row && row->isBold());

        // Near the edge, past the last text.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, row->mapToScene({595, 45}).toPoint());
        QCOMPARE(grid->selectedItem(), u"b"_s);
        QVERIFY(row->selected());
        QSignalSpy refreshed(row, &DataGridRow::refreshed);
        unread.clear();
        grid->setDataProvider(messages);
        QVERIFY(!refreshed.isEmpty() && !row->isBold() && row->selected());

        QTest::keyClick(&t.window(), Qt::Key_Down);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QCOMPARE(grid->selectedIndex(), 2);
        QCOMPARE(chosen.size(), 2);
        grid->setDataProvider({u"c"_s, u"d"_s});
        t.picture();
        QCOMPARE(grid->selectedIndex(), 0);
        QVERIFY(qobject_cast<DataGridRow *>(t.find(u"from c, about c"_s))->selected());
    }

    void aWholeFormIsFilledInByKeyboardAlone_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void aWholeFormIsFilledInByKeyboardAlone()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        auto *form = t.show(
            "Grid { columns: 3; spacing: 10; RadioButtonGroup { id: g }"
            "TextField { prompt: 'Name'; width: 200 } TextField { prompt: 'Subject'; width: 200 }"
            "TextArea { prompt: 'Message'; height: 80; width: 200 }"
            "QuestionKeyboard { height: 160; width: 200 }" // the tabulator passes its keys
            "TouchableDropDownList { dataProvider: ['Car', 'Lorry']; width: 200 }"
            "RadioButton { group: g; label: 'Yes'; value: 1 } RadioButton { group: g; label: 'No'; value: 2 }"
            "CheckBox { label: 'Terms' } ToggleButton { accessibleName: 'Remind me' }"
            "HSlider { accessibleName: 'Volume'; value: 50; width: 200 }"
            "ChoiceScroller { dataProvider: ['45', '90'] }"
            "ChoiceSideScroller { choiceScrollerElementList: ['5', '10']; width: 200 }"
            "DataGrid { width: 200; dataProvider: [{ a: 'Monday' }, { a: 'Friday' }];"
            "DataGridColumn { dataField: 'a' } }"
            "TouchButton { label: 'Send' } }");
        t.picture();
        const auto press = [&](std::initializer_list<Qt::Key> keys) {
            for (const Qt::Key key : keys) {
                QTest::keyClick(&t.window(), key);
                t.frame();
            }
        };
        const auto type = [&](const QString &text) {
            for (const char32_t c : text.toStdU32String())
                QTest::sendKeyEvent(QTest::Click, &t.window(), Qt::Key_unknown, QString::fromUcs4(&c, 1),
                                    Qt::NoModifier);
        };
        press({Qt::Key_Tab});
        type(u"Léna"_s);
        press({Qt::Key_Tab});
        type(u"مرحبا"_s);
        press({Qt::Key_Tab});
        type(u"Hi"_s);
        press({Qt::Key_Return});
        type(u"\U0001F697"_s);
        press({Qt::Key_Tab, Qt::Key_Space, Qt::Key_Down, Qt::Key_Return});
        press({Qt::Key_Tab, Qt::Key_Right});
        press({Qt::Key_Tab, Qt::Key_Space});
        press({Qt::Key_Tab, Qt::Key_Space});
        press({Qt::Key_Tab, Qt::Key_Right});
        press({Qt::Key_Tab, Qt::Key_Down});
        press({Qt::Key_Tab, Qt::Key_Right});
        press({Qt::Key_Tab, Qt::Key_Down, Qt::Key_Return});
        const QSignalSpy sent(qobject_cast<TouchButton *>(t.find(u"Send"_s)), &TouchButton::clicked);
        press({Qt::Key_Tab, Qt::Key_Return});

        const auto fields = form->findChildren<TextField *>();
        QCOMPARE(fields[0]->text(), u"Léna"_s);
        QCOMPARE(fields[1]->text(), u"مرحبا"_s);
        QCOMPARE(form->findChild<TextArea *>()->text(), u"Hi\n\U0001F697"_s);
        QCOMPARE(form->findChild<TouchableDropDownList *>()->selectedLabel(), u"Lorry"_s);
        QCOMPARE(form->findChild<RadioButtonGroup *>()->selectedValue(), 2);
        QVERIFY(form->findChild<CheckBox *>()->selected());
        QVERIFY(form->findChild<ToggleButton *>()->selected());
        QCOMPARE(form->findChild<HSlider *>()->value(), 51);
        QCOMPARE(form->findChild<ChoiceScroller *>()->selectedItem(), u"90"_s);
        QCOMPARE(form->findChild<ChoiceSideScroller *>()->currentCenterItem(), u"10"_s);
        QCOMPARE(form->findChild<DataGrid *>()->selectedIndex(), 1);
        QCOMPARE(sent.size(), 1);
    }
};

QTEST_MAIN(TestFormLists)
#include "tst_FormLists.moc"
