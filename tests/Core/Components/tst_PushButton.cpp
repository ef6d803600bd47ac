#include <QAccessible>
#include <QTest>

#include "ComponentTest.h"
#include "PushButton.h"
#include "Skins.h"

using namespace Qt::StringLiterals;

class TestPushButton : public QObject
{
    Q_OBJECT

private:
    /// A test's window with a skin for buttons, and a list of what its button tells.
    struct Fixture : ComponentTest
    {
        Fixture()
        {
            Skins::updateSkinClass(
                u"PushButton"_s,
                skin("property PushButton hostComponent; property alias labelDisplay: text;"
                     "skinStates: 'up over down disabled'; cornerRadius: 4; Text { id: text }"));
        }
        PushButton *listen(PushButton *button)
        {
            connect(button, &PushButton::pressed, button, [this] { log += u"pressed"_s; });
            connect(button, &PushButton::released, button, [this] { log += u"released"_s; });
            connect(button, &PushButton::clicked, button, [this] { log += u"clicked"_s; });
            return button;
        }
        PushButton *showButton()
        {
            return listen(show<PushButton>("PushButton { width: 100; height: 50; label: 'Go' }"));
        }

        QStringList log;
    };
    const QStringList wholeClick{u"pressed"_s, u"released"_s, u"clicked"_s};
    const QStringList noClick{u"pressed"_s, u"released"_s};

private slots:
    void followsThePointer_data()
    {
        QTest::addColumn<QList<QPoint>>("moves");
        QTest::addColumn<QStringList>("states");
        QTest::addColumn<bool>("clicks");
        const QPoint inside(50, 25);
        const QPoint outside(300, 300);
        QTest::newRow("press and release") << QList<QPoint>{inside} << QStringList{u"down"_s} << true;
        QTest::newRow("leaves") << QList<QPoint>{inside, outside} << QStringList{u"down"_s, u"up"_s} << false;
        QTest::newRow("leaves and comes back")
            << QList<QPoint>{inside, outside, inside} << QStringList{u"down"_s, u"up"_s, u"down"_s} << true;
    }
    void followsThePointer()
    {
        QFETCH(QList<QPoint>, moves);
        QFETCH(QStringList, states);
        QFETCH(bool, clicks);
        Fixture t;
        PushButton *button = t.showButton();
        QStringList seen;
        for (const QPoint &point : moves) {
            if (seen.isEmpty())
                QTest::mousePress(&t.window(), Qt::LeftButton, {}, point);
            else
                QTest::mouseMove(&t.window(), point);
            t.frame();
            // Where the pointer has left the button, it depends on the platform whether it still hovers.
            seen += button->skin()->currentState().replace(u"over"_s, u"up"_s);
        }
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, moves.last());
        QCOMPARE(seen, states);
        QCOMPARE(t.log, clicks ? wholeClick : noClick);
    }

    void aFingerClicksButDoesNotHover()
    {
        Fixture t;
        PushButton *button = t.showButton();
        static QPointingDevice *screen = QTest::createTouchDevice();
        QTest::touchEvent(&t.window(), screen).press(0, {50, 25});
        QTest::touchEvent(&t.window(), screen).release(0, {50, 25});
        t.frame();
        // Qt tells of a hovering pointer after the next picture.
        QTest::qWait(50);
        t.frame();
        QCOMPARE(t.log, wholeClick);
        QCOMPARE(button->skin()->currentState(), u"up"_s);
    }

    void hoversOnlyWhereItCanBePressed()
    {
        Fixture t;
        PushButton *button = t.showButton();
        for (const bool isCovered : {true, false}) {
            button->parentItem()->setEnabled(!isCovered);
            QTest::mouseMove(&t.window(), {300, 300});
            QTest::mouseMove(&t.window(), {50, 25});
            t.frame();
            QCOMPARE(button->isHovered(), !isCovered);
        }
    }

    void quickTapsAllCount()
    {
        Fixture t;
        const QPoint place = ComponentTest::center(t.showButton());
        QTest::mouseDClick(&t.window(), Qt::LeftButton, {}, place);
        QCOMPARE(t.log, wholeClick + wholeClick);
        static QPointingDevice *screen = QTest::createTouchDevice();
        for (int i = 0; i < 2; ++i) {
            QTest::touchEvent(&t.window(), screen).press(0, place);
            QTest::touchEvent(&t.window(), screen).move(0, place + QPoint(2, 2));
            QTest::touchEvent(&t.window(), screen).move(0, place + QPoint(5, 5));
            QTest::touchEvent(&t.window(), screen).release(0, place + QPoint(5, 5));
        }
        QCOMPARE(t.log, wholeClick + wholeClick + wholeClick + wholeClick);
    }

    /// What comes up under the finger gets no tap that was meant for something else.
    void aSecondTapIsForTheFirstButtonOnly()
    {
        Fixture t;
        auto *first = t.showButton();
        auto *next = t.listen(qobject_cast<PushButton *>(t.create("PushButton { width: 200; height: 80 }")));
        next->setParent(first);
        connect(first, &PushButton::clicked, next, [&] { next->setParentItem(t.window().contentItem()); });
        const QPoint place = ComponentTest::center(first);
        QTest::mouseDClick(&t.window(), Qt::LeftButton, {}, place);
        QCOMPARE(t.log, wholeClick);
        // Beside it, or later, a tap is one for the newcomer.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, place);
        QCOMPARE(t.log, wholeClick + wholeClick);
    }

    void worksWhileAnotherFingerRests()
    {
        Fixture t;
        auto *item = t.show(R"(Item { PushButton { width: 100; height: 50 }
                                      Flickable { y: 100; width: 200; height: 200; contentHeight: 2000 } })");
        t.listen(item->findChild<PushButton *>());
        static QPointingDevice *screen = QTest::createTouchDevice();
        QTest::touchEvent(&t.window(), screen).press(0, {50, 200});
        QTest::touchEvent(&t.window(), screen).stationary(0).press(1, {50, 25});
        QTest::touchEvent(&t.window(), screen).stationary(0).release(1, {50, 25});
        QCOMPARE(t.log, wholeClick);
        QTest::touchEvent(&t.window(), screen).release(0, {50, 200});
    }

    void aListAroundItScrollsInstead()
    {
        Fixture t;
        auto *list = t.show(R"(Flickable { width: 200; height: 200; contentHeight: 2000
                                  PushButton { width: 200; height: 2000; label: "row" } })");
        t.listen(list->findChild<PushButton *>());
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {50, 150});
        for (int y = 140; y > 40; y -= 10)
            QTest::mouseMove(&t.window(), {50, y});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {50, 40});
        QVERIFY(list->property("contentY").toDouble() > 0);
        QCOMPARE(t.log, noClick);
    }

    void aDisabledOneSwallowsThePress()
    {
        Fixture t;
        auto *below =
            t.listen(t.show<PushButton>("PushButton { width: 100; height: 100; PushButton { objectName: "
                                        "'above'; width: 100; height: 100; enabled: false } }"));
        auto *above = below->findChild<PushButton *>(u"above"_s);
        t.listen(above);
        QCOMPARE(above->skin()->currentState(), u"disabled"_s);
        t.tap(above);
        above->click();
        QCOMPARE(t.log, QStringList());
    }

    void theKeyboardWorksIt()
    {
        Fixture t;
        auto *column = t.show(R"(Column { PushButton { width: 50; height: 50; label: "one" }
                                          PushButton { width: 50; height: 50; label: "off"; enabled: false }
                                          PushButton { width: 50; height: 50; label: "two" } })");
        auto *second = t.listen(column->findChildren<PushButton *>().last());
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QVERIFY(second->hasActiveFocus() && second->hasKeyboardFocus());
        QTest::keyPress(&t.window(), Qt::Key_Space);
        t.frame();
        QCOMPARE(second->skin()->currentState(), u"down"_s);
        QTest::keyRelease(&t.window(), Qt::Key_Space);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QCOMPARE(t.log, wholeClick + wholeClick);
        // The ring is for the keyboard only.
        t.tap(second);
        QVERIFY(second->hasActiveFocus() && !second->hasKeyboardFocus());
    }

    void aScreenReaderFindsAndClicksIt()
    {
        Fixture t;
        PushButton *button = t.showButton();
        QCOMPARE(t.find(u"Go"_s), button);
        QAccessibleInterface *accessible = QAccessible::queryAccessibleInterface(button);
        QCOMPARE(accessible->role(), QAccessible::Button);
        accessible->actionInterface()->doAction(QAccessibleActionInterface::pressAction());
        QCOMPARE(t.log, wholeClick);
        button->setAccessibleName(u"Start"_s);
        QCOMPARE(t.find(u"Start"_s), button);
        button->setVisible(false);
        accessible->actionInterface()->doAction(QAccessibleActionInterface::pressAction());
        QCOMPARE(t.log, wholeClick);
    }

    void aPressEndsTyping_data()
    {
        QTest::addColumn<bool>("takesFocus");
        QTest::newRow("button") << true;
        QTest::newRow("key of an on-screen keyboard") << false;
    }
    void aPressEndsTyping()
    {
        QFETCH(bool, takesFocus);
        Fixture t;
        auto *item = t.show(
            R"(Item { TextInput { id: field; objectName: "field"; focus: true; y: 100; width: 100; height: 20 }
                                      PushButton { width: 100; height: 50; label: "Go" } })");
        auto *field = item->findChild<QQuickItem *>(u"field"_s);
        auto *button = item->findChild<PushButton *>();
        button->setFocusOnPress(takesFocus);
        field->forceActiveFocus();
        QInputMethodEvent composing(u"a"_s, {});
        QCoreApplication::sendEvent(field, &composing);
        QCOMPARE(field->property("text").toString(), QString());
        QString textAtClick;
        connect(button, &PushButton::clicked, button,
                [&] { textAtClick = field->property("text").toString(); });
        t.tap(button);
        QCOMPARE(field->hasActiveFocus(), !takesFocus);
        QCOMPARE(textAtClick, takesFocus ? u"a"_s : QString());
    }

    void aLongPressInsideIsNoClick()
    {
        Fixture t;
        auto *button = t.listen(t.show<PushButton>(R"(PushButton { id: b; width: 100; height: 50
            TapHandler { longPressThreshold: 0.05; onLongPressed: b.bubble("longPress") } })"));
        t.press(button);
        QTRY_COMPARE(t.log, noClick);
        t.release(button);
        QCOMPARE(t.log, noClick);
        t.log.clear();
        t.tap(button);
        QCOMPARE(t.log, wholeClick);
    }
};

QTEST_MAIN(TestPushButton)
#include "tst_PushButton.moc"
