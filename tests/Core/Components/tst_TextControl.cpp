/*
 * Drives the single-line and the multi-line input the way a user does, with taps, keys, input
 * method events and the clipboard, and also through the calls meant for keys on the screen, such
 * as insertText(). The constructor of the fixture binds small skins before a test shows anything.
 * Its helpers send their events to the window or to whatever has the focus in it, so an input must
 * first be tapped, tabbed to or focused. Tests that concern both kinds take the QML type name from
 * a data column.
 */
#include <QAccessible>
#include <QClipboard>
#include <QGuiApplication>
#include <QSignalSpy>
#include <QTest>

#include "ComponentTest.h"
#include "PushButton.h"
#include "Skins.h"
#include "TextArea.h"
#include "TextField.h"

using namespace Qt::StringLiterals;

class TestTextControl : public QObject
{
    Q_OBJECT

private:
    struct Fixture : ComponentTest
    {
        Fixture()
        {
            // Shared by both kinds of input: the four states, and the two parts for the text and
            // the prompt. The skins below add the host's type and the editor, which is tied to the
            // control by its input property.
            const QByteArray states =
                "skinStates: 'normal disabled normalWithPrompt disabledWithPrompt';"
                "property alias textDisplay: text; property alias promptDisplay: prompt;"
                "Text { id: prompt }";
            Skins::updateSkinClass(u"TextField"_s,
                                   skin(states + "property TextField hostComponent;"
                                                 "EditableLine { id: text; anchors.fill: parent;"
                                                 "input: skin.hostComponent }"));
            Skins::updateSkinClass(u"TextArea"_s,
                                   skin(states + "property TextArea hostComponent;"
                                                 "EditableText { id: text; anchors.fill: parent;"
                                                 "input: skin.hostComponent }"));
            // For the test in which the focus moves on to a button.
            Skins::updateSkinClass(
                u"PushButton"_s,
                skin("property PushButton hostComponent; skinStates: 'up over down disabled'"));
        }

        /// What the input's focus goes to.
        QObject *editor() { return window().activeFocusItem(); }
        void compose(const QString &text)
        {
            // Carries text that is being composed and commits nothing. An empty text ends the
            // composition without leaving anything.
            QInputMethodEvent event(text, {});
            QCoreApplication::sendEvent(editor(), &event);
        }
        // Sends the characters as the text of key events without a real key code, so signs that no
        // Qt::Key stands for can be typed too. A character outside the basic plane would arrive as
        // two events.
        void type(const QString &text)
        {
            for (const QChar &c : text)
                QTest::sendKeyEvent(QTest::Click, &window(), Qt::Key_unknown, QString(c), Qt::NoModifier);
        }
        void key(Qt::Key key, Qt::KeyboardModifiers modifiers = {})
        {
            QTest::keyClick(&window(), key, modifiers);
            // State changes wait for the next frame, so a test can look at the result right after
            // the key.
            frame();
        }
    };

private slots:
    // QtTest does not run slots ending in _data as tests, so this one merely serves the data
    // functions that call it.
    void bothKinds_data()
    {
        QTest::addColumn<QByteArray>("kind");
        QTest::newRow("single-line") << QByteArray("TextField");
        QTest::newRow("multi-line") << QByteArray("TextArea");
    }

    void tellsOfTheStudentsChangesOnly_data() { bothKinds_data(); }
    void tellsOfTheStudentsChangesOnly()
    {
        QFETCH(QByteArray, kind);
        Fixture t;
        auto *input = t.show<TextControl>(kind + " { width: 200; height: 50; text: 'a' }");
        QSignalSpy textChanged(input, &TextControl::textChanged);
        QSignalSpy change(input, &TextControl::change);
        input->setText(u"b"_s);
        input->moveCaretToEnd();
        input->insertText(u"c"_s);
        // setText() and insertText() raise textChanged once each, while change stays silent. The
        // typed letter below raises both, to 3 and 1.
        QCOMPARE(textChanged.size(), 2);
        QCOMPARE(change.size(), 0);
        t.tap(input);
        t.type(u"d"_s);
        QCOMPARE(input->text(), u"bcd"_s);
        QCOMPARE(textChanged.size(), 3);
        QCOMPARE(change.size(), 1);
    }

    void keysOnTheScreenEditAtTheCaret_data()
    {
        QTest::addColumn<QByteArray>("kind");
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("deleted");
        for (const QByteArray kind : {"TextField", "TextArea"}) {
            const auto row = [&](const char *name, const QString &text, const QString &deleted) {
                QTest::addRow("%s, %s", kind.constData(), name) << kind << text << deleted;
            };
            row("letters", u"12"_s, u"1"_s);
            // Deleting in an empty input must do nothing.
            row("nothing", u""_s, u""_s);
            // The car takes two UTF-16 units. Removing one would leave half a character behind.
            row("surrogate pair", u"a\U0001F697"_s, u"a"_s);
            // Two signs of two units each and a joiner between them, five units that show as one
            // and go as one.
            row("joined signs", u"a\U0001F469\u200D\U0001F467"_s, u"a"_s);
            // The vowel sign belongs to the second letter and goes together with it, so one letter
            // is left.
            row("Arabic with a vowel sign", u"\u0628\u0628\u064E"_s, u"\u0628"_s);
        }
    }
    void keysOnTheScreenEditAtTheCaret()
    {
        QFETCH(QByteArray, kind);
        QFETCH(QString, text);
        QFETCH(QString, deleted);
        Fixture t;
        auto *input = t.show<TextControl>(kind + " { width: 200; height: 50 }");
        t.tap(input);
        input->insertText(text);
        QCOMPARE(input->text(), text);
        input->deleteBackward();
        QCOMPARE(input->text(), deleted);
        input->insertText(u"xy"_s);
        // Behind the x. With "1" left over, the caret goes to 2, and the dash turns "1xy" into
        // "1x-y".
        t.editor()->setProperty("cursorPosition", deleted.size() + 1);
        input->insertText(u"-"_s);
        QCOMPARE(input->text(), deleted + u"x-y"_s);
        t.key(Qt::Key_A, Qt::ControlModifier);
        // With everything selected, the selection goes and not just the last sign.
        input->deleteBackward();
        QCOMPARE(input->text(), QString());
        input->insertText(u"z"_s);
        // From here on neither inserting nor deleting may touch the text, so the "z" stays alone.
        input->setEditable(false);
        input->insertText(u"z"_s);
        input->deleteBackward();
        QCOMPARE(input->text(), u"z"_s);
    }

    /// Whoever comes by Tab finds it selected.
    void aLetterLeavesTheNumber()
    {
        Fixture t;
        const auto *input = t.show<TextField>(
            "TextField { width: 200; height: 50; inputMethodHints: Qt.ImhDigitsOnly; text: '12' }");
        t.key(Qt::Key_Tab);
        // A refused letter must not first delete the selection it would have replaced.
        t.key(Qt::Key_X);
        QCOMPARE(input->text(), u"12"_s);
        // The result "3" rather than "123" shows that the 12 was still selected after the refused
        // letter.
        t.key(Qt::Key_3);
        QCOMPARE(input->text(), u"3"_s);
    }

    void aLineForNumbersTakesNothingElse_data()
    {
        QTest::addColumn<QByteArray>("hints");
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("number");
        const QByteArray any("Qt.ImhFormattedNumbersOnly"), whole("Qt.ImhDigitsOnly");
        QTest::newRow("letters") << any << u"4 x"_s << u"4"_s;
        // A decimal point becomes a comma, and the space and the unit are dropped.
        QTest::newRow("unit") << any << u"12.5 km/h"_s << u"12,5"_s;
        // The typographic minus becomes a plain one in front. The second minus is not at the start
        // and is dropped.
        QTest::newRow("sign") << any << u"\u22125-5"_s << u"-55"_s;
        // A comma follows later, so the point separates thousands and vanishes.
        QTest::newRow("thousands") << any << u"1.234,5"_s << u"1234,5"_s;
        QTest::newRow("second comma") << any << u"0,5,"_s << u"0,5"_s;
        // Three digits between two commas could pass for a group of thousands, but the first comma
        // has to stay the decimal one.
        QTest::newRow("second comma after thousandths") << any << u"0,125,"_s << u"0,125"_s;
        // The invisible direction mark is dropped, the digits become Latin ones and the Arabic
        // decimal separator becomes a comma.
        QTest::newRow("Arabic") << any << u"\u200F\u0661\u0662\u066B\u0665"_s << u"12,5"_s;
        QTest::newRow("Persian") << any << u"\u06F1\u060C\u06F5"_s << u"1,5"_s;
        // These digits lie outside the basic plane and take two UTF-16 units each, so the
        // conversion has to go by code points.
        QTest::newRow("Adlam") << any << QString::fromUcs4(U"\U0001E951\U0001E952") << u"12"_s;
        // Whole numbers without sign or separator: both "-" and "." go.
        QTest::newRow("day") << whole << u"-5."_s << u"5"_s;
        QTest::newRow("text") << QByteArray("Qt.ImhNone") << u"4 x"_s << u"4 x"_s;
    }
    void aLineForNumbersTakesNothingElse()
    {
        QFETCH(QByteArray, hints);
        QFETCH(QString, text);
        QFETCH(QString, number);
        Fixture t;
        auto *input =
            t.show<TextField>("TextField { width: 200; height: 50; inputMethodHints: " + hints + '}');
        t.tap(input);
        input->insertText(text);
        QCOMPARE(input->text(), number);
        QGuiApplication::clipboard()->setText(text);
        // Pasting over the whole text has to give the same result as inserting it did.
        t.key(Qt::Key_A, Qt::ControlModifier);
        t.key(Qt::Key_V, Qt::ControlModifier);
        QCOMPARE(input->text(), number);
        // The caret is where it was before the letter.
        t.key(Qt::Key_Home);
        t.key(Qt::Key_Right);
        t.type(u"x"_s);
        // Home and Right put the caret at 1. A line for numbers refuses the x and stays there; the
        // line without such hints takes it and moves on to 2.
        QCOMPARE(t.editor()->property("cursorPosition").toInt(), hints == "Qt.ImhNone" ? 2 : 1);
    }

    void enterConfirmsALineAndBreaksAText()
    {
        Fixture t;
        auto *line = t.show<TextField>("TextField { width: 200; height: 50; text: 'a' }");
        QSignalSpy enter(line, &TextField::enter);
        t.tap(line);
        t.key(Qt::Key_Return);
        line->pressEnter();
        // One from the Return key and one from pressEnter(), the key on the screen. In the
        // TextArea below the same two give a line break each.
        QCOMPARE(enter.size(), 2);
        QCOMPARE(line->text(), u"a"_s);
        auto *text = t.show<TextArea>("TextArea { width: 200; height: 50 }");
        t.tap(text);
        t.key(Qt::Key_Return);
        text->pressEnter();
        QCOMPARE(text->text(), u"\n\n"_s);
    }

    void thePromptStandsInTheEmptyInput_data() { bothKinds_data(); }
    void thePromptStandsInTheEmptyInput()
    {
        QFETCH(QByteArray, kind);
        Fixture t;
        auto *input = t.show<TextControl>(kind + " { width: 200; height: 50; prompt: 'Name' }");
        // Waits for a frame first, since the skin takes on a new state only then.
        const auto state = [&] {
            t.frame();
            return input->skin()->currentState();
        };
        QCOMPARE(state(), u"normalWithPrompt"_s);
        t.tap(input);
        // What is being composed hides the prompt although it is not committed yet.
        t.compose(u"a"_s);
        QCOMPARE(state(), u"normal"_s);
        t.compose({});
        QCOMPARE(state(), u"normalWithPrompt"_s);
        input->setEnabled(false);
        QCOMPARE(state(), u"disabledWithPrompt"_s);
        input->setText(u"a"_s);
        QCOMPARE(state(), u"disabled"_s);
    }

    /// Whichever way the focus leaves.
    void whatIsComposedStays_data()
    {
        QTest::addColumn<QByteArray>("next");
        QTest::addColumn<bool>("byTab");
        for (const QByteArray next : {"TextField", "TextArea", "PushButton"}) {
            QTest::addRow("press on %s", next.constData()) << next << false;
            QTest::addRow("tab to %s", next.constData()) << next << true;
        }
    }
    void whatIsComposedStays()
    {
        QFETCH(QByteArray, next);
        QFETCH(bool, byTab);
        Fixture t;
        auto *item =
            t.show("Column { TextField { width: 200; height: 50 } TextArea { width: 200; height: 50 }" +
                   next + " { objectName: 'next'; width: 200; height: 50 } }");
        auto *nextItem = item->findChild<SkinnedComponent *>(u"next"_s);
        // The next item may itself be an input, and then the search finds it too. It is where the
        // focus goes, so it is skipped.
        for (auto *input : item->findChildren<TextControl *>()) {
            if (input == nextItem)
                continue;
            input->forceActiveFocus();
            t.compose(u"\u0628"_s);
            // Tab leads from the TextField to the TextArea and from there to the next item, so the
            // focus of that item is checked after the loop. A press goes to it directly in both
            // rounds.
            if (byTab)
                t.key(Qt::Key_Tab);
            else
                t.tap(nextItem);
            QVERIFY(!input->hasActiveFocus());
            // Losing the focus has to commit the composed letter, not discard it.
            QCOMPARE(input->text(), u"\u0628"_s);
        }
        QVERIFY(nextItem->hasActiveFocus());
        QCOMPARE(nextItem->hasKeyboardFocus(), byTab);
        // It already has the focus. A press must still end the keyboard focus that Tab gave it.
        t.tap(nextItem);
        QVERIFY(!nextItem->hasKeyboardFocus());
    }

    void whatIsTypedOutlivesTheSkin()
    {
        Fixture t;
        auto *input = t.show<TextField>("TextField { width: 200; height: 50 }");
        t.tap(input);
        t.type(u"a"_s);
        t.compose(u"b"_s);
        // Replaces the skin while the "b" is still being composed in its editor. Both letters have
        // to reach the control and then the text display of the new skin.
        input->setSkinClass(Skins::skinClass(input->metaObject()));
        t.frame();
        QCOMPARE(input->text(), u"ab"_s);
        QCOMPARE(input->skin()->property("textDisplay").value<QObject *>()->property("text"), u"ab"_s);
    }

    void theDevicesKeyboardStaysClosed_data() { bothKinds_data(); }
    void theDevicesKeyboardStaysClosed()
    {
        QFETCH(QByteArray, kind);
        Fixture t;
        const auto opensKeyboard = [&] {
            // Asks the focused editor what a platform asks before it opens its keyboard. An answer
            // of false to ImEnabled keeps that closed.
            QInputMethodQueryEvent query(Qt::ImEnabled | Qt::ImHints);
            QCoreApplication::sendEvent(t.editor(), &query);
            return query.value(Qt::ImEnabled).toBool();
        };
        auto *input = t.show<TextControl>(kind + " { width: 200; height: 50 }");
        t.tap(input);
        QVERIFY(opensKeyboard());
        input = t.show<TextControl>(kind + " { width: 200; height: 50; deviceKeyboard: false }");
        t.tap(input);
        QVERIFY(!opensKeyboard());
        QVERIFY(!t.editor()->property("activeFocusOnPress").toBool());
        // Closing the device's keyboard must not cost the focus: after a tap the control still
        // takes real keys.
        t.type(u"12"_s);
        QCOMPARE(input->text(), u"12"_s);
    }

    void aPasswordStaysSecret()
    {
        Fixture t;
        auto *input = t.show<TextField>("TextField { width: 200; height: 50; text: 'secret'; "
                                        "displayAsPassword: true; prompt: 'Password' }");
        t.tap(input);
        t.key(Qt::Key_A, Qt::ControlModifier);
        // Emptied first, so that text from an earlier copy cannot be mistaken for the password.
        QGuiApplication::clipboard()->clear();
        t.key(Qt::Key_C, Qt::ControlModifier);
        QCOMPARE(QGuiApplication::clipboard()->text(), QString());
        // One sign for each of the six letters of "secret", none of them readable.
        QCOMPARE(t.editor()->property("displayText").toString().size(), 6);
        QVERIFY(!t.editor()->property("displayText").toString().contains(u's'));
        // The prompt serves as the accessible name, under which find() gets the control.
        QAccessibleInterface *reader = QAccessible::queryAccessibleInterface(t.find(u"Password"_s));
        QCOMPARE(reader->role(), QAccessible::EditableText);
        QCOMPARE(reader->text(QAccessible::Name), u"Password"_s);
        QCOMPARE(reader->text(QAccessible::Value), u"\u2022\u2022\u2022\u2022\u2022\u2022"_s);
        QVERIFY(reader->state().passwordEdit && reader->state().focused);
        // The rectangle is in screen coordinates, and the input stands at the top left of the
        // window.
        QCOMPARE(reader->rect().topLeft(), t.window().position());
        QCOMPARE(t.find(u"Password"_s), input);
        // A screen reader finds the input directly below the window, without the items in between.
        QCOMPARE(reader->parent()->object(), &t.window());
    }
};

QTEST_MAIN(TestTextControl)
#include "tst_TextControl.moc"
