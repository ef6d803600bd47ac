#include <QQuickWindow>
#include <QSignalSpy>
#include <QTest>

#include "ExamKeyboard.h"
#include "ILayout.h"
#include "PopUpStack.h"
#include "Skins.h"
#include "TextField.h"
#include "UiTest.h"
#include "VirtualKeyboardPopUp.h"

using namespace Qt::StringLiterals;

class TestKeyboards : public QObject
{
    Q_OBJECT

private:
    /// A screen with two text fields, and whatever a test adds.
    struct Fixture : UiTest
    {
        explicit Fixture(bool phone = false) : UiTest(phone)
        {
            const QString field =
                skin("property TextField hostComponent; property alias textDisplay: text;"
                     "skinStates: 'normal disabled normalWithPrompt disabledWithPrompt';"
                     "EditableLine { id: text; anchors.fill: parent; input: skin.hostComponent }");
            Skins::updateSkinClass(u"TextField"_s, field);
            window().resize(int(layout().layoutWidth()), int(layout().layoutHeight()));
        }
        void showScreen(const QByteArray &keyboard = {})
        {
            screen = show("Item { TextField { objectName: 'first'; width: 200; height: 40 }"
                          "TextField { objectName: 'second'; x: 200; width: 200; height: 40 }" +
                          keyboard + '}');
            first = screen->findChild<TextField *>(u"first"_s);
            second = screen->findChild<TextField *>(u"second"_s);
            if (auto *shown = screen->findChild<VirtualKeyboardBase *>())
                shown->setTabOrder({first, second});
        }
        void frames(int count)
        {
            while (count-- > 0)
                frame();
        }

        QQuickItem *screen = nullptr;
        TextField *first = nullptr;
        TextField *second = nullptr;
    };

private slots:
    void keypadsTypeNumbers_data()
    {
        QTest::addColumn<QByteArray>("keyboard");
        QTest::addColumn<QStringList>("keys");
        QTest::addColumn<QString>("text");
        const QStringList digits{u"1"_s, u"2"_s, u"3"_s, u"4"_s, u"5"_s,
                                 u"6"_s, u"7"_s, u"8"_s, u"9"_s, u"0"_s};
        const QStringList all = digits + QStringList{u","_s, u","_s, u"Delete"_s};
        QTest::newRow("question") << QByteArray("QuestionKeyboard") << all << u"1234567890,"_s;
        QTest::newRow("exam") << QByteArray("ExamKeyboard") << all << u"1234567890,"_s;
        QTest::newRow("phone, digits") << QByteArray("NumericKeyboard") << digits << u"1234567890"_s;
        QTest::newRow("phone, others") << QByteArray("CommandKeyboard")
                                       << QStringList{u","_s, u","_s, u"Delete"_s, u"Enter"_s} << u","_s;
    }
    void keypadsTypeNumbers()
    {
        QFETCH(QByteArray, keyboard);
        QFETCH(QStringList, keys);
        QFETCH(QString, text);
        Fixture t;
        t.showScreen(keyboard + " { y: 100; width: 300; height: 200 }");
        QSignalSpy enter(t.first, &TextField::enter);
        for (const QString &key : keys)
            t.tap(t.find(key));
        QCOMPARE(t.first->text(), text);
        QVERIFY(t.first->hasActiveFocus());
        QCOMPARE(enter.size(), keys.count(u"Enter"_s));
    }

    void theExamScreenEmptiesAnInput()
    {
        Fixture t;
        t.showScreen("ExamKeyboard { y: 100; width: 300; height: 200 }");
        t.first->setText(u"12"_s);
        t.second->setText(u"34"_s);
        auto *keyboard = t.screen->findChild<ExamKeyboard *>();
        keyboard->deleteAll();
        QCOMPARE(t.first->text(), QString());
        QVERIFY(t.first->hasActiveFocus());
        t.second->forceActiveFocus();
        keyboard->deleteAll();
        QCOMPARE(t.second->text(), QString());
    }

    /// Down to the last pixel.
    void keysStayWhereTheyAreRightToLeft_data()
    {
        QTest::addColumn<QByteArray>("keyboard");
        for (const char *name : {"QuestionKeyboard", "ExamKeyboard", "NumericKeyboard", "CommandKeyboard"})
            QTest::newRow(name) << QByteArray(name) + " { width: 300; height: 200 }";
        QTest::newRow("WideKeyboard") << QByteArray("WideKeyboard {}");
    }
    void keysStayWhereTheyAreRightToLeft()
    {
        QFETCH(QByteArray, keyboard);
        Fixture t;
        const auto picture = [&](const QByteArray &rightToLeft) {
            t.show("Item { LayoutMirroring.childrenInherit: true; LayoutMirroring.enabled: " + rightToLeft +
                   "; " + keyboard + '}');
            return t.picture();
        };
        QCOMPARE(picture("true"), picture("false"));
    }

    void thePopUpServesTheScreen()
    {
        Fixture t;
        t.showScreen();
        VirtualKeyboardPopUp popUp({t.first, t.second});
        QSignalSpy change(&popUp, &VirtualKeyboardPopUp::change);
        QSignalSpy closed(&popUp, &VirtualKeyboardPopUp::closed);
        t.second->forceActiveFocus(Qt::TabFocusReason);
        popUp.open(t.window().contentItem());
        t.frame();
        t.tap(t.find(u"a"_s));
        QCOMPARE(t.second->text(), u"a"_s);
        QCOMPARE(change.size(), 1);
        t.tap(t.first);
        t.tap(t.find(u".com"_s));
        QCOMPARE(t.first->text(), u".com"_s);
        QVERIFY(!t.popUps().isPopUpVisible());

        t.frames(10);
        t.tap(t.find(u"Close keyboard"_s));
        QVERIFY(!popUp.isOpen());
        QCOMPARE(closed.size(), 1);
        t.frames(10);
        QVERIFY(!popUp.isVisible());
        popUp.open(t.window().contentItem());
        t.frame();
        t.tap(t.find(u"b"_s));
        QCOMPARE(t.first->text(), u".comb"_s);
    }

    void whoeverOpensThePopUpKeepsTheFocus()
    {
        Fixture t;
        t.showScreen("PushButton { y: 100; label: 'Keyboard' }");
        auto *button = t.find(u"Keyboard"_s);
        button->forceActiveFocus(Qt::TabFocusReason);
        VirtualKeyboardPopUp popUp({t.first});
        popUp.open(t.window().contentItem());
        t.frame();
        QVERIFY(button->hasActiveFocus());
    }

    /// Over the stage itself, and over a window that stands anywhere and is scaled already.
    void thePopUpStandsOnTheLowerEdge_data()
    {
        QTest::addColumn<QByteArray>("owner");
        QTest::newRow("stage") << QByteArray();
        QTest::newRow("window") << QByteArray(
            "Item { x: 30; y: 50; scale: 2; transformOrigin: Item.TopLeft }");
    }
    void thePopUpStandsOnTheLowerEdge()
    {
        QFETCH(QByteArray, owner);
        Fixture t;
        QQuickItem *item = owner.isEmpty() ? t.window().contentItem() : t.show(owner);
        VirtualKeyboardPopUp popUp;
        popUp.open(item);
        t.frame();
        for (const QSize &size : {QSize(1064, 600), QSize(1330, 700)}) {
            t.window().resize(size);
            QTRY_COMPARE(t.window().contentItem()->size().toSize(), size);
            const QRectF place = popUp.mapRectToScene(popUp.boundingRect());
            const double scale = t.application().scaleFactor();
            QCOMPARE(place.center().x(), size.width() / 2.0);
            QCOMPARE(place.bottom(), size.height());
            QCOMPARE(place.width(), popUp.width() * scale);
        }
    }

    void aMessageCoversThePopUp()
    {
        Fixture t;
        t.showScreen();
        VirtualKeyboardPopUp popUp({t.first});
        popUp.open(t.window().contentItem());
        t.frame();
        auto *key = t.find(u"b"_s);
        t.popUps().showErrorMessage(u"Offline"_s);
        t.frame();
        t.tap(key);
        QCOMPARE(t.first->text(), QString());
    }
};

QTEST_MAIN(TestKeyboards)
#include "tst_Keyboards.moc"
