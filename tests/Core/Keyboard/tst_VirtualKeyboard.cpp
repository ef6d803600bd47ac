/*
 * Taps the keys of an on-screen keyboard and checks what arrives in two text fields and a text
 * area. Each test builds its own Fixture, which registers minimal skins, shows the controls in a
 * window and gives the inputs to the keyboard as its tab order. From there type() finds keys by
 * label or access name and taps them. The focused input receives the text; without one, the tests
 * pin which input the keyboard chooses instead.
 */
#include <QSignalSpy>
#include <QTest>

#include "ComponentTest.h"
#include "Skins.h"
#include "TextArea.h"
#include "TextField.h"
#include "VirtualKeyboard.h"

using namespace Qt::StringLiterals;

class TestVirtualKeyboard : public QObject
{
    Q_OBJECT

private:
    /// Two fields, a text area and a keyboard that serves them.
    struct Fixture : ComponentTest
    {
        // The skin classes are registered before show() creates the controls that are to use them.
        Fixture()
        {
            Skins::updateSkinClass(
                u"VirtualKeyboardButton"_s,
                skin("property VirtualKeyboardButton hostComponent; property alias labelDisplay: text;"
                     "skinStates: 'up over down disabled'; Text { id: text }"));
            // Field and area share this skin text and differ in host type and inner editor. The
            // binding of input to the host component ties the editor to its control.
            const auto input = [this](const QByteArray &type, const QByteArray &text) {
                return skin("property " + type + " hostComponent; property alias textDisplay: text;" +
                            "skinStates: 'normal disabled normalWithPrompt disabledWithPrompt';" + text +
                            " { id: text; anchors.fill: parent; input: skin.hostComponent }");
            };
            Skins::updateSkinClass(u"TextField"_s, input("TextField", "EditableLine"));
            Skins::updateSkinClass(u"TextArea"_s, input("TextArea", "EditableText"));
            auto *root = show(R"(Item { width: 640; height: 480
                TextField { objectName: "first"; width: 200; height: 40 }
                TextField { objectName: "second"; x: 200; width: 200; height: 40 }
                TextArea { objectName: "area"; x: 400; width: 200; height: 40 }
                VirtualKeyboard { y: 100; spacing: 0 } })");
            first = root->findChild<TextField *>(u"first"_s);
            second = root->findChild<TextField *>(u"second"_s);
            area = root->findChild<TextArea *>(u"area"_s);
            keyboard = root->findChild<VirtualKeyboard *>();
            // The tests of TAB and of the default input depend on this order.
            keyboard->setTabOrder({first, second, area});
        }

        /// Taps the keys of these labels, or commands.
        void type(const QStringList &keys)
        {
            for (const QString &key : keys) {
                // More than one character with a capital in front means a command: SHIFT becomes
                // Access.Key.SHIFT, while A, 1 and .com are looked up as they are. Letters must be
                // named as the keyboard shows them at that moment, so A comes after SHIFT or CAPS.
                const bool isCommand = key.size() > 1 && key.front().isUpper();
                tap(find(isCommand ? u"Access.Key."_s + key : key));
            }
        }

        TextField *first;
        TextField *second;
        TextArea *area;
        VirtualKeyboard *keyboard;
    };

private slots:
    void types_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QStringList>("keys");
        QTest::addColumn<QString>("result");
        const auto row = [](const char *name, const QString &text, const QString &keys,
                            const QString &result) {
            // The bar separates the keys, so a row can't name a bar as a key.
            QTest::newRow(name) << text << keys.split(u'|') << result;
        };
        row("letters", {}, u"a|b"_s, u"ab"_s);
        row("shift is for one key", {}, u"SHIFT|A|b"_s, u"Ab"_s);
        row("shift twice", {}, u"SHIFT|SHIFT|a"_s, u"a"_s);
        row("caps lock stays", {}, u"CAPS|A|B"_s, u"AB"_s);
        row("caps lock after shift", {}, u"SHIFT|CAPS|A|B"_s, u"AB"_s);
        row("caps lock twice", {}, u"CAPS|CAPS|a"_s, u"a"_s);
        // SHIFT ends caps lock here instead of reversing it for one key, so both following letters
        // are small.
        row("shift ends caps lock", {}, u"CAPS|A|SHIFT|a|b"_s, u"Aab"_s);
        row("signs with shift", {}, u"2|SHIFT|\"|2"_s, u"2\"2"_s);
        row("space", {}, u"a|SPACE|CAPS|SPACE|B"_s, u"a  B"_s);
        row("several characters at once", u"me"_s, u"@|.com"_s, u"me@.com"_s);
        row("sharp s", {}, u"ß"_s, u"ß"_s);
        row("delete", u"abc"_s, u"DELETE|DELETE"_s, u"a"_s);
        row("nothing to delete", {}, u"DELETE"_s, {});
        // The emoji takes two UTF-16 units. Removing just one would leave half a character behind.
        row("delete a surrogate pair", u"a😀"_s, u"DELETE"_s, u"a"_s);
        row("type after a surrogate pair", u"😀"_s, u"a|DELETE|DELETE"_s, {});
        // The text is edited in its logical order: the last letter goes and the 1 is appended,
        // whatever the display direction.
        row("Arabic", u"سلام"_s, u"DELETE|1"_s, u"سلا1"_s);
        // The last letter and the vowel sign on it are two code points, but one DELETE takes both.
        row("a letter with its vowel sign", u"سلَ"_s, u"DELETE"_s, u"س"_s);
    }
    void types()
    {
        QFETCH(QString, text);
        QFETCH(QStringList, keys);
        QFETCH(QString, result);
        // A new Fixture for each kind of input keeps shift and caps lock from carrying over.
        for (const bool inArea : {false, true}) {
            Fixture t;
            TextControl *input = inArea ? static_cast<TextControl *>(t.area) : t.second;
            input->setText(text);
            input->forceActiveFocus();
            t.type(keys);
            QCOMPARE(input->text(), result);
            // Tapping keys must not take the focus away from the input.
            QVERIFY(input->hasActiveFocus());
            // The first field is the default target, so its staying empty shows that the focus
            // decided.
            QCOMPARE(t.first->text(), QString());
        }
    }

    void typesAtTheEnd()
    {
        Fixture t;
        t.first->setText(u"abc"_s);
        t.first->forceActiveFocus();
        // The caret now stands before abc, yet the tapped d is appended. The Backspace afterwards
        // removes that d, which shows that the caret moved to the end as well.
        QTest::keyClick(&t.window(), Qt::Key_Home);
        t.type({u"d"_s});
        QCOMPARE(t.first->text(), u"abcd"_s);
        QTest::keyClick(&t.window(), Qt::Key_Backspace);
        QCOMPARE(t.first->text(), u"abc"_s);
    }

    void whatIsComposedComesFirst()
    {
        for (const bool inArea : {false, true}) {
            Fixture t;
            TextControl *input = inArea ? static_cast<TextControl *>(t.area) : t.first;
            input->forceActiveFocus();
            // The first argument is preedit text, so the letter is not yet part of the input's
            // text when the 1 is tapped.
            QInputMethodEvent composed(u"\u0628"_s, {});
            QCoreApplication::sendEvent(t.window().activeFocusItem(), &composed);
            t.type({u"1"_s});
            // The pending letter is committed before the 1 is added. The escape takes exactly four
            // hex digits, so the final 1 is a character of its own.
            QCOMPARE(input->text(), u"\u06281"_s);
        }
    }

    void aDisabledInputStaysAsItIs()
    {
        Fixture t;
        t.first->setText(u"a"_s);
        t.first->setEnabled(false);
        QSignalSpy enter(t.first, &TextField::enter);
        // Nothing has the focus, so the keys are meant for the first field, which is disabled.
        t.type({u"DELETE"_s, u"b"_s, u"ENTER"_s});
        QCOMPARE(t.first->text(), u"a"_s);
        QVERIFY(enter.isEmpty());
    }

    void tellsOfChanges()
    {
        Fixture t;
        QSignalSpy change(t.keyboard, &VirtualKeyboard::change);
        t.type({u"a"_s, u"DELETE"_s, u"DELETE"_s});
        // The second DELETE finds an empty field and still counts: the signal tells of the key,
        // not of a different text.
        QCOMPARE(change.size(), 3);
        t.type({u"TAB"_s, u"SHIFT"_s, u"CAPS"_s, u"ENTER"_s});
        QCOMPARE(change.size(), 3);
    }

    void theTabKeyGoesRound()
    {
        Fixture t;
        // Without a target the first input is meant.
        t.type({u"TAB"_s, u"b"_s, u"TAB"_s, u"c"_s, u"TAB"_s, u"a"_s});
        QCOMPARE(t.first->text(), u"a"_s);
        QCOMPARE(t.second->text(), u"b"_s);
        QCOMPARE(t.area->text(), u"c"_s);

        // Also when another one was the last.
        t.area->forceActiveFocus();
        // No input has the focus now, but the area was the last one. It turns c into ca, and TAB
        // then wraps round to the first field.
        t.area->setFocus(false);
        t.type({u"a"_s, u"TAB"_s, u"b"_s});
        QCOMPARE(t.area->text(), u"ca"_s);
        QCOMPARE(t.first->text(), u"ab"_s);
    }

    /// After a look at something else.
    void goesOnWhereItWas_data()
    {
        QTest::addColumn<QString>("used");
        QTest::addColumn<bool>("isPassword");
        QTest::addColumn<QString>("first");
        QTest::addColumn<QString>("second");
        QTest::newRow("in the number") << u"first"_s << false << u"18"_s << QString();
        QTest::newRow("in the other one") << u"second"_s << false << u"1"_s << u"8"_s;
        // Nothing was used before, so the 8 passes over the filled first field and goes to the
        // empty second one.
        QTest::newRow("in the empty one") << QString() << false << u"1"_s << u"8"_s;
        // The first field was used last, but the second is a password field, and the 8 goes there
        // instead of making 18.
        QTest::newRow("never with the password in the name") << u"first"_s << true << u"1"_s << u"8"_s;
    }
    void goesOnWhereItWas()
    {
        QFETCH(QString, used);
        QFETCH(bool, isPassword);
        Fixture t;
        t.first->setText(u"1"_s);
        t.second->setDisplayAsPassword(isPassword);
        if (!used.isEmpty()) {
            auto *input = used == "first"_L1 ? t.first : t.second;
            input->forceActiveFocus();
            // Giving and taking the focus leaves a last used input without an active one.
            input->setFocus(false);
        }
        t.type({u"8"_s});
        QTEST(t.first->text(), "first");
        QTEST(t.second->text(), "second");
    }

    void enterIsForTheInput()
    {
        Fixture t;
        QSignalSpy enter(t.first, &TextField::enter);
        t.type({u"a"_s, u"ENTER"_s});
        QCOMPARE(enter.size(), 1);
        QCOMPARE(t.first->text(), u"a"_s);
        t.area->forceActiveFocus();
        t.type({u"a"_s, u"ENTER"_s, u"b"_s});
        // In the area ENTER is a line break, while the field above emits enter and keeps its text.
        QCOMPARE(t.area->text(), u"a\nb"_s);
    }

    void worksWithoutInputs()
    {
        Fixture t;
        t.keyboard->setTabOrder({});
        QSignalSpy change(t.keyboard, &VirtualKeyboard::change);
        t.type({u"TAB"_s, u"ENTER"_s, u"SHIFT"_s, u"A"_s, u"a"_s});
        // The two letters count although no input takes them. Finding the small a after A also
        // shows that shift still ends after one key.
        QCOMPARE(change.size(), 2);
        QCOMPARE(t.first->text(), QString());
    }

    void knowsItsInputs()
    {
        Fixture t;
        t.second->forceActiveFocus();
        QCOMPARE(t.keyboard->inputControl(), t.second);
        QVERIFY_THROWS_EXCEPTION(std::logic_error, t.keyboard->setInputControl(t.keyboard));
        // The refused call leaves the earlier target in place.
        QCOMPARE(t.keyboard->inputControl(), t.second);

        t.keyboard->setTabOrder({t.first, t.area});
        // The second field still has the focus, but it is no longer in the tab order and so stops
        // being the target.
        QCOMPARE(t.keyboard->inputControl(), nullptr);
        // The focus is dropped first so that the next line is a real change of focus, which the
        // keyboard has to ignore.
        t.second->setFocus(false);
        t.second->forceActiveFocus();
        t.type({u"a"_s});
        QCOMPARE(t.first->text(), u"a"_s);

        // The keyboard has to forget a deleted input and go on with the next one. The pointer in
        // the fixture dangles from here on.
        delete t.first;
        t.type({u"b"_s});
        QCOMPARE(t.area->text(), u"b"_s);
    }

    void twoThumbsTypeAtOnce()
    {
        Fixture t;
        // Static, so that one touch device serves the whole process.
        static QPointingDevice *screen = QTest::createTouchDevice();
        const QPoint a = ComponentTest::center(t.find(u"a"_s));
        const QPoint l = ComponentTest::center(t.find(u"l"_s));
        QTest::touchEvent(&t.window(), screen).press(0, a);
        // Each statement sends one touch event when its temporary object ends. A finger that stays
        // down is listed as stationary, so the presses overlap.
        QTest::touchEvent(&t.window(), screen).stationary(0).press(1, l);
        QTest::touchEvent(&t.window(), screen).release(0, a).stationary(1);
        QTest::touchEvent(&t.window(), screen).release(1, l);
        QCOMPARE(t.first->text(), u"al"_s);
    }

    void aKeyLooksPressedAtTheNextFrame()
    {
        Fixture t;
        const auto state = [&](const QString &key) {
            return qobject_cast<VirtualKeyboardButton *>(t.find(key))->skin()->currentState();
        };
        t.press(t.find(u"a"_s));
        QCOMPARE(state(u"a"_s), u"down"_s);
        t.release(t.find(u"a"_s));
        // The state after the release may be up or over, so the test just rules out down.
        QVERIFY(state(u"a"_s) != u"down"_s);
        t.type({u"SHIFT"_s});
        // SHIFT was tapped and released, but it looks pressed as long as it is in force. The next
        // letter uses it up.
        QCOMPARE(state(u"Access.Key.SHIFT"_s), u"down"_s);
        t.type({u"A"_s});
        QCOMPARE(state(u"Access.Key.SHIFT"_s), u"up"_s);
    }
};

// The tests open windows and send key and touch events, so they need a GUI application.
QTEST_MAIN(TestVirtualKeyboard)
#include "tst_VirtualKeyboard.moc"
