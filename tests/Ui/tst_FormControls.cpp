#include <QAccessible>
#include <QSignalSpy>
#include <QTest>

#include "CheckBox.h"
#include "CustomRadioButton.h"
#include "HSlider.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestFormControls : public QObject
{
    Q_OBJECT

private slots:
    void aCheckBoxIsTickedByMouseAndKeyboard()
    {
        UiTest t;
        auto *box = t.show<CheckBox>("CheckBox { label: 'Stay logged in' }");
        const QSignalSpy changes(box, &CheckBox::selectedChanged);
        t.tap(t.find(u"Stay logged in"_s));
        QVERIFY(box->selected());
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QVERIFY(!box->selected());
        box->setSelected(true);
        box->setEnabled(false);
        t.tap(box);
        QCOMPARE(changes.size(), 3);
        QCOMPARE(box->skin()->currentState(), u"disabledAndSelected"_s);
        QCOMPARE(box->skin()->opacity(), 0.5);
    }

    void oneRadioButtonOfAGroupIsSelected()
    {
        UiTest t;
        auto *row = t.show("Row { spacing: 10; RadioButtonGroup { id: g }"
                           "RadioButton { group: g; label: 'All'; value: 'All' }"
                           "RadioButton { group: g; label: 'Images'; value: 'Image' }"
                           "RadioButton { enabled: false; group: g; label: 'Sounds'; value: 'Sound' }"
                           "RadioButton { group: g; label: 'Films'; value: 'Animation' }"
                           "CheckBox { label: 'Next' } }");
        auto *group = row->findChild<RadioButtonGroup *>();
        QStringList chosen;
        connect(group, &RadioButtonGroup::change, this, [&] { chosen += group->selectedValue().toString(); });
        group->setSelectedValue(u"Image"_s);
        QCOMPARE(chosen, QStringList());
        QVERIFY(qobject_cast<RadioButton *>(t.find(u"Images"_s))->selected());

        t.tap(t.find(u"All"_s));
        t.tap(t.find(u"All"_s));
        t.tap(t.find(u"Sounds"_s));
        QCOMPARE(chosen, QStringList{u"All"_s});
        QVERIFY(!qobject_cast<RadioButton *>(t.find(u"Images"_s))->selected());

        // From the last one on to the first, past what is disabled; the tabulator leaves the group.
        for (const Qt::Key key : {Qt::Key_Right, Qt::Key_Down, Qt::Key_Right, Qt::Key_Left})
            QTest::keyClick(&t.window(), key);
        QCOMPARE(chosen, (QStringList{u"All"_s, u"Image"_s, u"Animation"_s, u"All"_s, u"Animation"_s}));
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QCOMPARE(t.window().activeFocusItem(), t.find(u"Next"_s));
        QTest::keyClick(&t.window(), Qt::Key_Backtab);
        QCOMPARE(t.window().activeFocusItem(), t.find(u"Films"_s));

        group->setSelectedValue({});
        QVERIFY(!qobject_cast<RadioButton *>(t.find(u"Films"_s))->selected());
    }

    /// A component chooses before its skin has given the buttons their values.
    void aGroupKeepsAValueUntilItsButtonComes()
    {
        UiTest t;
        auto *group = qobject_cast<RadioButtonGroup *>(
            t.show("Item { property var g: RadioButtonGroup { selectedValue: 3 } }")
                ->property("g")
                .value<QObject *>());
        RadioButton one;
        RadioButton three;
        one.setValue(1);
        one.setGroup(group);
        three.setGroup(group);
        QVERIFY(!group->selection());
        three.setValue(3);
        QCOMPARE(group->selection(), &three);
        QVERIFY(three.selected());
    }

    void aCustomRadioButtonKeepsTheColorsThatItWasMadeWith()
    {
        UiTest t;
        const Fill before = Theme::instance().fill(u"themeFontColorSelected"_s);
        auto *button = t.show<CustomRadioButton>("CustomRadioButton { label: 'Yes' }");
        Theme::instance().setEntries({{u"themeFontColorSelected"_s, 0x123456}});
        const auto *label = button->skin()->property("labelDisplay").value<QQuickItem *>();
        QVERIFY(label->property("color").value<QColor>() != QColor(0x163D78));
        t.tap(button);
        QCOMPARE(label->property("color").value<QColor>(), QColor(0x163D78));
        Theme::instance().setEntries({{u"themeFontColorSelected"_s, before}});
    }

    void aSliderIsMovedByMouseAndKeyboard_data()
    {
        QTest::addColumn<bool>("rightToLeft");
        QTest::newRow("left to right") << false;
        QTest::newRow("right to left") << true;
    }
    void aSliderIsMovedByMouseAndKeyboard()
    {
        QFETCH(bool, rightToLeft);
        UiTest t;
        auto *slider =
            t.show<HSlider>("HSlider { accessibleName: 'Volume'; value: 200; maximumValue: 100; width: 228;"
                            "LayoutMirroring.childrenInherit: true; LayoutMirroring.enabled: " +
                            QByteArray(rightToLeft ? "true" : "false") + " }");
        QCOMPARE(slider->value(), 100);
        const QSignalSpy changes(slider, &HSlider::change);
        const auto at = [&](int way) { return QPoint(rightToLeft ? 228 - way : way, 22); };
        // The thumb is 28 wide, so each value has 2 units.
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, at(14 + 60));
        QCOMPARE(slider->value(), 30);
        QTest::mouseMove(&t.window(), at(14 + 100));
        QCOMPARE(slider->value(), 50);
        QTest::mouseMove(&t.window(), at(500));
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, at(500));
        QCOMPARE(slider->value(), 100);
        QCOMPARE(changes.size(), 3);
        // To take the thumb at its edge does not move it.
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, at(228 - 22));
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, at(228 - 22));
        QCOMPARE(slider->value(), 100);

        QTest::keyClick(&t.window(), rightToLeft ? Qt::Key_Right : Qt::Key_Left);
        QTest::keyClick(&t.window(), Qt::Key_PageDown);
        QCOMPARE(slider->value(), 89);
        slider->setEnabled(false);
        t.tap(slider);
        QCOMPARE(slider->value(), 89);
    }

    void whatAScreenReaderSetsIsTold()
    {
        UiTest t;
        auto *slider = t.show<HSlider>("HSlider { accessibleName: 'Volume'; value: 50 }");
        const QSignalSpy changes(slider, &HSlider::change);
        slider->setValue(60);
        QCOMPARE(changes.size(), 0);
        QAccessible::queryAccessibleInterface(slider)->valueInterface()->setCurrentValue(70);
        QCOMPARE(slider->value(), 70);
        QCOMPARE(changes.size(), 1);
    }

    void aScreenReaderSaysWhatIsLocked()
    {
        UiTest t;
        auto *box = t.show<CheckBox>("CheckBox { label: 'Stay logged in' }");
        QCOMPARE(t.spoken(), QStringList{u"Stay logged in"_s});
        box->setEnabled(false);
        QCOMPARE(t.spoken(), QStringList{u"Stay logged in, locked"_s});
        box->setEnabled(true);
        QCOMPARE(t.spoken(), QStringList{u"Stay logged in"_s});
    }
};

QTEST_MAIN(TestFormControls)
#include "tst_FormControls.moc"
