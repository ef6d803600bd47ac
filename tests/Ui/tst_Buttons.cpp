#include <QTest>

#include "ContinueDefaultButton.h"
#include "ExtendedIconButton.h"
#include "Skins.h"
#include "ToggleButton.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestButtons : public QObject
{
    Q_OBJECT

private:
    static SWFSymbol *part(SkinnedComponent *component, const char *name)
    {
        return component->skin()->property(name).value<SWFSymbol *>();
    }

private slots:
    void showsItsSelectionAsTheSkinCan_data()
    {
        QTest::addColumn<QString>("skinStates");
        QTest::addColumn<bool>("enabled");
        QTest::addColumn<QString>("expected");
        const QString base = u"up over down disabled"_s;
        QTest::newRow("of its own state")
            << base + u" upAndSelected upSelected selected"_s << true << u"upAndSelected"_s;
        QTest::newRow("in the short form") << base + u" upSelected selected"_s << true << u"upSelected"_s;
        QTest::newRow("one for all") << base + u" selected"_s << true << u"selected"_s;
        QTest::newRow("none") << base << true << u"down"_s;
        QTest::newRow("disabled") << base + u" upSelected"_s << false << u"down"_s;
        QTest::newRow("disabled and selected")
            << base + u" disabledSelected"_s << false << u"disabledSelected"_s;
    }
    void showsItsSelectionAsTheSkinCan()
    {
        QFETCH(QString, skinStates);
        QFETCH(bool, enabled);
        QFETCH(QString, expected);
        UiTest t;
        auto *button = t.show<TouchButton>("TouchButton { width: 100; height: 50 }");
        button->setSkinClass(
            t.skin("property TouchButton hostComponent; skinStates: '" + skinStates.toUtf8() + "'"));
        button->setEnabled(enabled);
        button->setSelected(true);
        t.frame();
        QCOMPARE(button->skin()->currentState(), expected);
    }

    void togglesBeforeItsListenersHear()
    {
        UiTest t;
        auto *button = t.show<TouchButton>("TouchButton { label: 'Sound'; toggle: true }");
        QList<bool> heard;
        connect(button, &TouchButton::clicked, this, [&] { heard += button->selected(); });
        connect(button, &TouchButton::selectedChanged, this, [&] { heard += button->selected(); });
        t.tap(button);
        t.tap(button);
        QCOMPARE(heard, (QList<bool>{true, true, false, false}));
        button->setSelected(false);
        button->setToggle(false);
        t.tap(button);
        QCOMPARE(heard.size(), 5);
        QVERIFY(!button->selected());
    }

    void aSwitchTurnsAtEachClick()
    {
        UiTest t;
        auto *button = t.show<ToggleButton>("ToggleButton { accessibleName: 'Videos' }");
        QList<bool> heard;
        connect(button, &TouchButton::selectedChanged, this, [&] { heard += button->selected(); });
        t.tap(button);
        t.tap(button);
        t.tap(button);
        QCOMPARE(heard, (QList<bool>{true, false, true}));
        button->setEnabled(false);
        t.tap(button);
        QCOMPARE(heard.size(), 3);
        QCOMPARE(button->skin()->currentState(), u"disabledSelected"_s);
    }

    void givesItsIconsToEachSkin()
    {
        UiTest t;
        auto *button = t.show<ContinueButton>("ContinueButton { iconSource: 'iconMailbox' }");
        QCOMPARE(part(button, "iconMask")->source(), u"iconMailbox"_s);
        // The skin's own symbol stays while the button has none.
        QCOMPARE(part(button, "continueIconMask")->source(), u"iconForward"_s);
        button->setContinueIconSource(u"iconClose"_s);
        button->setIconSource({});
        QCOMPARE(part(button, "continueIconMask")->source(), u"iconClose"_s);
        QCOMPARE(part(button, "iconMask")->source(), QString());

        button->setSkinClass(
            t.skin("property ContinueButton hostComponent; skinStates: 'up'; property alias iconMask: i;"
                   "property alias graphic: g; SWFSymbol { id: i; source: 'iconBack' } SWFSymbol { id: g }"));
        QCOMPARE(part(button, "iconMask")->source(), u"iconBack"_s);
        button->setGraphicSource(u"logoTW1"_s);
        QCOMPARE(part(button, "graphic")->source(), u"logoTW1"_s);
    }

    void keepsTheLabelColorThatItWasMadeWith()
    {
        UiTest t;
        const Fill before = Theme::instance().fill(u"tileDarkFontColor"_s);
        auto *early = t.show<ContinueDefaultButton>("ContinueDefaultButton {}");
        QCOMPARE(early->labelColor(), QColor(0x2F2F2F));
        Theme::instance().setEntries({{u"tileDarkFontColor"_s, 0x123456}});
        QCOMPARE(early->labelColor(), QColor(0x2F2F2F));
        QCOMPARE(t.show<ContinueDefaultButton>("ContinueDefaultButton {}")->labelColor(), QColor(0x123456));
        Theme::instance().setEntries({{u"tileDarkFontColor"_s, before}});
    }

    void longLabelsGetSmallerBeforeTheyAreCut()
    {
        UiTest t;
        for (const QByteArray type : {"ContinueButton", "ContinueDefaultButton"}) {
            const auto *button =
                t.show<ContinueButton>(type + " { width: 260; label: 'Questions answered wrong' }");
            t.picture();
            const auto *label = button->skin()->property("labelDisplay").value<QQuickItem *>();
            QVERIFY2(!label->property("truncated").toBool(), type);
        }
    }

    /// These skins have no look of their own for it, or one that is stronger than all others.
    void aToolInUseLooksSoInEveryState_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QByteArray>("type");
        QTest::addColumn<QString>("state");
        QTest::newRow("info") << false << QByteArray("InfoButton") << u"down"_s;
        QTest::newRow("tool bar") << false << QByteArray("ToolBarButton") << u"down"_s;
        QTest::newRow("tool") << false << QByteArray("IconToolButton") << u"down"_s;
        QTest::newRow("phone") << true << QByteArray("SmartQuestionHelpToolButton") << u"selected"_s;
    }
    void aToolInUseLooksSoInEveryState()
    {
        QFETCH(bool, phone);
        QFETCH(QByteArray, type);
        QFETCH(QString, state);
        UiTest t(phone);
        auto *button = t.show<TouchButton>(type + " { accessibleName: 'Torch'; selected: true }");
        QCOMPARE(button->skin()->currentState(), state);
        t.press(button);
        QCOMPARE(button->skin()->currentState(), state);
        button->setEnabled(false);
        t.frame();
        QCOMPARE(button->skin()->currentState(), state);
    }

    void anExtendedOneWearsTheIconButtonsSkin()
    {
        UiTest t;
        auto *button = t.show<ExtendedIconButton>(
            "ExtendedIconButton { iconSource: 'iconCalendar'; label: 'Lesson'; label2: 'Monday' }");
        QCOMPARE(Skins::skinClass(button->metaObject()), u"IconButtonSkin"_s);
        QVERIFY(button->showLabel2() && !button->showWarning());
    }
};

QTEST_MAIN(TestButtons)
#include "tst_Buttons.moc"
