#include <QSignalSpy>
#include <QTest>

#include "CustomTextInput.h"
#include "FeedbackTextInput.h"
#include "QuestionTextInput.h"
#include "TextArea.h"
#include "Theme.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestTextInputs : public QObject
{
    Q_OBJECT

private:
    struct Fixture : UiTest
    {
        using UiTest::UiTest;

        void type(const QString &text)
        {
            for (const char32_t c : text.toStdU32String())
                QTest::sendKeyEvent(QTest::Click, &window(), Qt::Key_unknown, QString::fromUcs4(&c, 1),
                                    Qt::NoModifier);
            frame();
        }
        void key(Qt::Key key, Qt::KeyboardModifiers modifiers = {})
        {
            QTest::keyClick(&window(), key, modifiers);
            frame();
        }
        static QQuickItem *part(const SkinnedComponent *component, const char *name)
        {
            return component->skin()->property(name).value<QQuickItem *>();
        }
    };

private slots:
    void bothForms_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }

    void aFormIsFilledInByKeyboard_data() { bothForms_data(); }
    void aFormIsFilledInByKeyboard()
    {
        QFETCH(bool, phone);
        Fixture t(phone);
        const QStringList kinds{u"TextField"_s, u"CustomTextInput"_s, u"TextArea"_s, u"TWTextArea"_s,
                                u"FeedbackTextArea"_s};
        const QString text = u"\u0628\u0646 \U0001F697"_s;
        t.show("TextField { width: 10 }"); // no warning
        t.show("Column { " + kinds.join(u" {} "_s).toLatin1() + " {} }");
        t.key(Qt::Key_Tab);
        for (const QString &kind : kinds) {
            QQuickItem *item = t.window().activeFocusItem();
            while (item && !qobject_cast<TextControl *>(item))
                item = item->parentItem();
            auto *input = qobject_cast<TextControl *>(item);
            QVERIFY2(input, qPrintable(kind));
            QVERIFY2(input->metaObject()->className() == kind, qPrintable(kind));
            t.type(u"x"_s + text + u"\U0001F697"_s);
            t.key(Qt::Key_Backspace);
            t.key(Qt::Key_Home);
            t.key(Qt::Key_Delete);
            QCOMPARE(input->text(), text);
            t.key(Qt::Key_A, Qt::ControlModifier);
            t.type(text);
            QCOMPARE(input->text(), text);
            t.key(Qt::Key_Tab);
        }
    }

    void bothKinds_data()
    {
        QTest::addColumn<QByteArray>("kind");
        QTest::newRow("line") << QByteArray("TextField");
        QTest::newRow("area") << QByteArray("TextArea");
    }

    void aTextIsSelectedByMouse_data() { bothKinds_data(); }
    void aTextIsSelectedByMouse()
    {
        QFETCH(QByteArray, kind);
        Fixture t;
        auto *input = t.show<TextControl>(kind + " { text: '\U0001F697\U0001F697'; width: 200; height: 60 }");
        const QQuickItem *editor = t.part(input, "textDisplay");
        const int y =
            t.part(input, "textDisplay")->property("cursorRectangle").toRectF().center().toPoint().y();
        const auto at = [&](int x) { return editor->mapToScene(QPointF(x, y)).toPoint(); };
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, at(0));
        for (int x = 0; x < 100; x += 10)
            QTest::mouseMove(&t.window(), at(x));
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, at(100));
        QCOMPARE(editor->property("selectedText").toString(), input->text());
        t.type(u"a"_s);
        QCOMPARE(input->text(), u"a"_s);
        input->setSelectable(false);
        QTest::mouseDClick(&t.window(), Qt::LeftButton, {}, at(2));
        QCOMPARE(editor->property("selectedText").toString(), QString());
    }

    void aFingerScrolls()
    {
        Fixture t(true);
        auto *area = t.show<TextArea>("TextArea { height: 120 }");
        std::unique_ptr<QPointingDevice> finger(QTest::createTouchDevice());
        const auto touch = [&] { return QTest::touchEvent(&t.window(), finger.get()); };
        touch().press(0, {30, 30});
        touch().release(0, {30, 30});
        QVERIFY(area->hasActiveFocus());
        for (int i = 0; i < 9; ++i) {
            t.type(u"a"_s);
            t.key(Qt::Key_Return);
        }
        // The caret stays in sight.
        QQuickItem *scroller = t.part(area, "scroller");
        const double end = scroller->property("contentHeight").toDouble() - scroller->height();
        QVERIFY(end > 0);
        QCOMPARE(scroller->property("contentY").toDouble(), end);
        const QPoint middle = t.center(area);
        touch().press(0, middle);
        QSignalSpy frames(&t.window(), &QQuickWindow::frameSwapped);
        for (int y = 0; y <= 50; y += 10) {
            touch().move(0, middle + QPoint(0, y));
            // Moves between two frames count as one, however long a busy machine takes for a frame.
            t.window().update();
            QVERIFY(frames.wait());
        }
        QVERIFY(scroller->property("contentY").toDouble() < end);
        touch().release(0, middle + QPoint(0, 50));
        const QQuickItem *editor = t.part(area, "textDisplay");
        QCOMPARE(editor->property("selectedText").toString(), QString());
    }

    void errorsAndTheFocusShowFirst()
    {
        Fixture t;
        auto *input = t.show<CustomTextInput>("CustomTextInput { prompt: 'Name' }");
        const auto state = [&] {
            t.frame();
            return input->skin()->currentState();
        };
        QCOMPARE(state(), u"normalWithPrompt"_s);
        input->forceActiveFocus(Qt::TabFocusReason);
        QCOMPARE(state(), u"focused"_s);
        input->setIsError(true);
        QCOMPARE(state(), u"error"_s);
        input->setEnabled(false);
        QVERIFY(!input->isFocused());
        QCOMPARE(state(), u"error"_s);
        QCOMPARE(input->skin()->opacity(), 1);
        input->setIsError(false);
        QCOMPARE(state(), u"disabledWithPrompt"_s);
        QCOMPARE(input->skin()->opacity(), 0.5);
    }

    void aFormsPromptMakesWay_data() { bothForms_data(); }
    void aFormsPromptMakesWay()
    {
        QFETCH(bool, phone);
        Fixture t(phone);
        auto *item = t.show("Column { CustomTextInput { prompt: 'Name' } PushButton { label: 'Go' } }");
        auto *input = item->findChild<CustomTextInput *>();
        const QQuickItem *prompt = t.part(input, "promptDisplay");
        QVERIFY(prompt->isVisible());
        t.tap(input);
        QVERIFY(!prompt->isVisible());
        t.type(u"a"_s);
        QVERIFY(!prompt->isVisible());
        t.key(Qt::Key_Backspace);
        QVERIFY(prompt->isVisible());
        t.type(u"a"_s);
        t.tap(t.find(u"Go"_s));
        QVERIFY(!prompt->isVisible());
        input->setText({});
        QVERIFY(prompt->isVisible());
    }

    void aPasswordShowsWhileItsButtonIsHeld()
    {
        Fixture t;
        auto *item = t.show(R"(Column {
            CustomTextInput { skinClass: "CustomTextInputSkin"; displayAsPassword: true; showPasswordButtonEnabled: true }
            CustomTextInput { skinClass: "CustomTextInputSkin"; displayAsPassword: true }
            CustomTextInput { skinClass: "CustomTextInputSkin"; showPasswordButtonEnabled: true } })");
        const auto inputs = item->findChildren<CustomTextInput *>(Qt::FindDirectChildrenOnly);
        QCOMPARE(inputs.size(), 3);
        QQuickItem *button = t.part(inputs[0], "showHidePassword");
        QVERIFY(button->isVisible());
        QVERIFY(!t.part(inputs[1], "showHidePassword")->isVisible());
        QVERIFY(!t.part(inputs[2], "showHidePassword")->isVisible());
        // A form shows both of its passwords.
        connect(inputs[0], &CustomTextInput::showPassword, inputs[1], &CustomTextInput::setShowPassword);
        QSignalSpy told(inputs[0], &CustomTextInput::showPassword);
        QSignalSpy echo(inputs[1], &CustomTextInput::showPassword);
        t.tap(inputs[0]);
        for (const bool held : {true, false}) {
            if (held)
                t.press(button);
            else
                t.release(button);
            QCOMPARE(told.takeFirst().first().toBool(), held);
            for (int i = 0; i < 2; ++i) {
                QCOMPARE(inputs[i]->displayAsPassword(), !held);
                QCOMPARE(t.part(inputs[i], "rectOpen")->property("visible").toBool(), held && i == 0);
            }
            QVERIFY(inputs[0]->isFocused());
        }
        QVERIFY(told.isEmpty());
        QVERIFY(echo.isEmpty());
    }

    void numbersComeFromTheScreensOwnKeys_data() { bothForms_data(); }
    void numbersComeFromTheScreensOwnKeys()
    {
        QFETCH(bool, phone);
        Fixture t(phone);
        auto *input = t.show<QuestionTextInput>("QuestionTextInput { prompt: 'm'; editable: false }");
        QCOMPARE(t.part(input, "promptDisplay") != nullptr, !phone);
        QSignalSpy focusChange(input, &TextField::focusChange);
        t.tap(input);
        QVERIFY(input->isFocused());
        QCOMPARE(focusChange.size(), 1);
        input->setEditable(true);
        QInputMethodQueryEvent query(Qt::ImEnabled);
        QCoreApplication::sendEvent(t.window().activeFocusItem(), &query);
        QVERIFY(!query.value(Qt::ImEnabled).toBool());
        // A screen reader says how the answer is judged.
        QCOMPARE(t.spoken().first(), u"m"_s);
        input->setShowFeedback(true);
        QCOMPARE(t.spoken().first(), u"m, wrong"_s);
        input->setAnsweredCorrect(true);
        QCOMPARE(t.spoken().first(), u"m, correct"_s);
    }

    void anExpectedNumberIsOnlyShown_data() { bothForms_data(); }
    void anExpectedNumberIsOnlyShown()
    {
        QFETCH(bool, phone);
        Fixture t(phone);
        auto *input = t.show<FeedbackTextInput>("FeedbackTextInput { text: '1,5' }");
        QVERIFY(!input->isTruncated());
        QCOMPARE(t.spoken().first(), u"correct"_s);
        t.tap(input);
        t.type(u"2"_s);
        QCOMPARE(input->text(), u"1,5"_s);
        input->setText(u"123456789012"_s);
        QVERIFY(input->isTruncated());
    }

    void theAppsAreasNeverFade_data()
    {
        QTest::addColumn<QByteArray>("kind");
        QTest::addColumn<double>("opacity");
        QTest::newRow("plain") << QByteArray("TextArea") << 0.5;
        QTest::newRow("open question") << QByteArray("TWTextArea") << 1.0;
        QTest::newRow("comment") << QByteArray("FeedbackTextArea") << 1.0;
    }
    void theAppsAreasNeverFade()
    {
        QFETCH(QByteArray, kind);
        QFETCH(double, opacity);
        for (const bool phone : {false, true}) {
            Fixture t(phone);
            QCOMPARE(t.show<TextArea>(kind + " { enabled: false }")->skin()->opacity(), opacity);
        }
    }
};

QTEST_MAIN(TestTextInputs)
#include "tst_TextInputs.moc"
