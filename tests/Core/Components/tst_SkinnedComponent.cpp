/*
 * Checks how a component finds its skin, gets its parts from it and passes its state on to it.
 * Host writes parts coming and going, clicks and theme changes into a log, which the tests
 * compare. The tests write skins as QML text, bind them to class names in Skins and then show
 * components that wear them. Those bindings are static and outlast a test, so each test binds what
 * it needs before it makes its hosts. A changed state reaches the skin with the next frame, hence
 * the calls to frame() before a look at the result.
 */
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlInfo>
#include <QTest>

#include "ComponentTest.h"
#include "Observable.h"
#include "PushButton.h"
#include "Skins.h"
#include "Theme.h"

using namespace Qt::StringLiterals;

/// A component with all kinds of parts, which writes down what happens to it.
class Host : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(QString, mode, Mode, u"quiet"_s)
    QML_ELEMENT

public:
    explicit Host(QQuickItem *parent = nullptr) : SkinnedComponent(parent)
    {
        // The skin state is computed from the mode, so a change of mode has to invalidate it.
        // Without this the skin would stay in its former state.
        connect(this, &Host::modeChanged, this, &Host::invalidateSkinState);
    }

    // The string is the name under which the skin offers the part, as in "property alias button:
    // b". The template argument is the class it must have; anything else there draws a warning.
    SkinPart<PushButton> button{this, "button"};
    SkinPart<QQuickItem> picture{this, "picture"};
    // A component rather than an item: the host itself creates objects from it.
    SkinPart<QQmlComponent> rowFactory{this, "rowFactory"};
    QStringList log;

    void onClicked() { log += u"clicked"_s; }
    void onThemeChanged() { log += u"theme"_s; }

protected:
    // The name must be among the skinStates of the skin, or a warning follows.
    QString currentSkinState() const override { return mode(); }
    // Called for one part at a time, when the part is already set, so its signals can be connected
    // here. partRemoved() does not disconnect them: a click after the removal is expected to reach
    // nobody all the same.
    void partAdded(const SkinPartBase &part) override
    {
        SkinnedComponent::partAdded(part);
        log += u"+"_s + QString::fromLatin1(part.name());
        if (part == button)
            connect(button, &PushButton::clicked, this, &Host::onClicked);
    }
    void partRemoved(const SkinPartBase &part) override { log += u"-"_s + QString::fromLatin1(part.name()); }
    void enterScreen() override
    {
        subscribe(&Theme::instance(), &Theme::changed, this, &Host::onThemeChanged);
        // Repeats the line above. One signal must still give one entry in the log, which
        // listensOnlyWhileOnTheScreenAndOnlyOnce() checks.
        subscribe(&Theme::instance(), &Theme::changed, this, &Host::onThemeChanged);
    }
};

// Has no skin bound to its own name in these tests and wears the one of its base class Host. A
// skin that lacks the stage still gets worn in the data row for it, but with a warning.
class StrictHost : public Host
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Host::Host;
    SkinPart<QQuickItem> stage{this, "stage", SkinPartBase::Required};
};

class TestSkinnedComponent : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        // Has to happen before any QML text that mentions these types is compiled, the skins
        // included, as they declare "property Host hostComponent".
        qmlRegisterType<Host>("Test", 1, 0, "Host");
        qmlRegisterType<StrictHost>("Test", 1, 0, "StrictHost");
    }

    void wearsTheNearestSkinAndTheLastOneBound()
    {
        ComponentTest t;
        const QString first = t.skin("property Host hostComponent; skinStates: 'quiet'");
        const QString second = t.skin(
            "property Host hostComponent; skinStates: 'quiet'; property alias stage: s; Item { id: s }");
        const QString own = t.skin("property Host hostComponent; skinStates: 'quiet'; implicitWidth: 70");
        // The context of a skin knows the URL of the file it was made from, and skin() returns
        // that same URL, so comparing the two tells which skin is worn.
        const auto wears = [](QQuickItem *host) {
            return qmlContext(qobject_cast<Host *>(host)->skin())->baseUrl().toString();
        };
        Skins::updateSkinClass(u"Host"_s, first);
        QCOMPARE(wears(t.show("Host {}")), first);
        // Binding the same class again replaces the former skin for components made from now on.
        Skins::updateSkinClass(u"Host"_s, second);
        // Declaring a property in QML gives the object a class of its own, so the search has to
        // climb from there over StrictHost to Host. The second skin has the stage that StrictHost
        // requires.
        QCOMPARE(wears(t.show("StrictHost { property int more }")), second);
        // The name that a skin gives to its parts says nothing about their look.
        Skins::updateSkinClass(u"Row"_s, first);
        // An inline component named Row whose C++ class is Host. The skin bound to "Row" above
        // must not be taken for it.
        const QQuickItem *rows = t.show("Item { component Row: Host {} Row {} }");
        QCOMPARE(wears(rows->childItems().first()), second);

        // A skinClass set on the component itself goes before the bound one, and the implicit
        // width of the skin becomes that of the host.
        auto *host = t.show<Host>("Host { skinClass: '" + own.toLatin1() + "' }");
        QCOMPARE(wears(host), own);
        QCOMPARE(host->implicitWidth(), 70);
    }

    void attachesPartsBeforeTheFirstStateAndMirrorsTheirRemoval()
    {
        ComponentTest t;
        Skins::updateSkinClass(
            u"PushButton"_s,
            t.skin("property PushButton hostComponent; skinStates: 'up over down disabled'"));
        // "loud:noisy" puts the state loud into the group noisy, so on.noisy is true just in that
        // state. The loader depends on it, which makes the picture a part that exists in loud and
        // is null in quiet.
        Skins::updateSkinClass(u"Host"_s, t.skin(R"(
            property Host hostComponent
            property alias button: b
            property alias picture: loader.item
            property Component rowFactory: Item {}
            property var seen: []
            skinStates: "quiet loud:noisy"
            // Runs once, when the host, the parts and the state are there.
            property bool ready: { seen.push(hostComponent.mode + on.noisy + b.label); return true }
            PushButton { id: b; width: 20; height: 20; label: "b" }
            Loader { id: loader; active: skin.on.noisy; sourceComponent: Item {} })"));
        auto *host = t.show<Host>("Host { width: 50; height: 50 }");
        // Mode "quiet", on.noisy false and label "b" join to "quietfalseb". Had the host, the
        // state or the button been missing at that moment, the text would differ; had the binding
        // run twice, there would be two entries.
        QCOMPARE(host->skin()->property("seen").toStringList(), QStringList{u"quietfalseb"_s});
        // No "+picture" yet, because the loader is not active in the state quiet.
        QCOMPARE(host->log, (QStringList{u"+button"_s, u"+rowFactory"_s}));
        QVERIFY(std::unique_ptr<QObject>(host->rowFactory->create()));

        // A part that comes later, and goes again.
        host->log.clear();
        host->setMode(u"loud"_s);
        // The frame applies the state, the loader then makes its item, the alias changes and the
        // part is added.
        t.frame();
        QCOMPARE(host->log, QStringList{u"+picture"_s});
        host->setMode(u"quiet"_s);
        t.frame();
        // The log still holds "+picture" from before, so just its end is compared.
        QCOMPARE(host->log.last(), u"-picture"_s);

        // What a part tells after it was taken away reaches nobody.
        host->log.clear();
        // Taken before the skin changes, because the host's own part is empty afterwards.
        const QPointer<PushButton> button(host->button);
        host->setSkinClass(t.skin("property Host hostComponent; skinStates: 'quiet'"));
        // The old button has to be alive still right after the change, or the click below would
        // test nothing.
        QVERIFY(button);
        button->click();
        QCOMPARE(host->log, (QStringList{u"-button"_s, u"-rowFactory"_s}));
    }

    void aSkinMayHoldComponentsThatWearTheSame()
    {
        // Without a Q_OBJECT of its own it counts as a Host for the choice of skin, so the outer
        // and the inner one wear the same.
        struct Nest : Host
        {
            void partAdded(const SkinPartBase &part) override
            {
                Host::partAdded(part);
                // The inner one gets a picture as well. Without the check on its mode it would
                // make another Nest there, and so on without end.
                if (part != picture || mode() == "inner"_L1)
                    return;
                auto *nest = new Nest;
                nest->setParent(this);
                // Set before the parent item, so that the check above already holds when the inner
                // one gets its parts.
                nest->setMode(u"inner"_s);
                nest->setParentItem(picture);
            }
        };
        ComponentTest t;
        Skins::updateSkinClass(
            u"Host"_s,
            t.skin("property Host hostComponent; skinStates: 'quiet inner'; implicitWidth: 10 + p.x;"
                   "property alias picture: p; Item { id: p }"));
        Nest outer;
        outer.setParentItem(t.window().contentItem());
        QCOMPARE(outer.implicitWidth(), 10);
        // The inner skin is made while the parts of the outer one are still being attached. Both
        // widths are bound to a part, 10 + p.x with p.x = 0, so 10 twice means that the bindings
        // of both were evaluated.
        QCOMPARE(outer.findChild<Host *>()->implicitWidth(), 10);
    }

    void appliesTheStateOncePerFrame()
    {
        ComponentTest t;
        // loud belongs to the groups noisy and busy, louder to noisy alone.
        Skins::updateSkinClass(u"Host"_s, t.skin(R"(
            property Host hostComponent
            property int changes
            skinStates: "quiet loud:noisy,busy
                         louder:noisy"
            onOnChanged: ++changes)"));
        auto *host = t.show<Host>("Host {}");
        // Showing the host may already count as a change, so the test looks at the difference.
        const int before = host->skin()->property("changes").toInt();
        host->setMode(u"loud"_s);
        host->setMode(u"quiet"_s);
        host->setMode(u"louder"_s);
        // Three changes of mode without a frame between them leave the skin where it was.
        QCOMPARE(host->skin()->currentState(), u"quiet"_s);
        t.frame();
        QCOMPARE(host->skin()->currentState(), u"louder"_s);
        // The frame goes from quiet straight to louder. Applying loud on the way would have
        // counted more than once.
        QCOMPARE(host->skin()->property("changes").toInt(), before + 1);
        QVERIFY(host->skin()->on().property(u"noisy"_s).toBool());
        QVERIFY(!host->skin()->on().property(u"busy"_s).toBool());
    }

    void tellsWhatQtKeepsSilentAbout_data()
    {
        QTest::addColumn<QByteArray>("component");
        QTest::addColumn<QByteArray>("skin");
        QTest::addColumn<QString>("warning");
        QTest::newRow("required part missing")
            << QByteArray("StrictHost") << QByteArray("property Host hostComponent; skinStates: 'quiet'")
            << u"StrictHost.*lacks the part stage"_s;
        QTest::newRow("part of a wrong class")
            << QByteArray("Host")
            << QByteArray("property Host hostComponent; skinStates: 'quiet'; property alias button: i; Item "
                          "{ id: i }")
            << u"The part button must be a PushButton"_s;
        QTest::newRow("made for another component")
            << QByteArray("Host") << QByteArray("property PushButton hostComponent; skinStates: 'quiet'")
            << u"is made for another component"_s;
        QTest::newRow("no host") << QByteArray("Host") << QByteArray("skinStates: 'quiet'")
                                 << u"has no property hostComponent"_s;
        QTest::newRow("unknown state")
            << QByteArray("Host") << QByteArray("property Host hostComponent; skinStates: 'up'")
            << u"has no state \"quiet\""_s;
        // Plain QML would read a misspelt name as undefined, hence as false, and the opacity would
        // quietly stay 1.
        QTest::newRow("misspelt state")
            << QByteArray("Host")
            << QByteArray(
                   "property Host hostComponent; skinStates: 'quiet loud'; opacity: skin.on.laud ? 0.5 : 1")
            << u"has no state or group laud"_s;
        QTest::newRow("broken skin") << QByteArray("Host") << QByteArray("nonsense: 1")
                                     << u"does not compile"_s;
        // An empty skin column makes the test bind the name NoSkin, for which there is nothing to
        // load.
        QTest::newRow("no such skin") << QByteArray("Host") << QByteArray() << u"There is no skin NoSkin"_s;
    }
    void tellsWhatQtKeepsSilentAbout()
    {
        QFETCH(QByteArray, component);
        QFETCH(QByteArray, skin);
        QFETCH(QString, warning);
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, skin.isEmpty() ? u"NoSkin"_s : t.skin(skin));
        // The expression has to match the warning that show() causes. A warning that stays away
        // fails the test too.
        QTest::ignoreMessage(QtWarningMsg, QRegularExpression(warning));
        t.show(component + " {}");
    }

    void listensOnlyWhileOnTheScreenAndOnlyOnce()
    {
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'"));
        auto *host = t.show<Host>("Host {}");
        // Drops whatever was logged while the host was being shown.
        host->log.clear();
        emit Theme::instance().changed();
        QCOMPARE(host->log, QStringList{u"theme"_s});
        // Out of the window the host must not hear the signal, so the size stays 1. Back in it,
        // the subscription is renewed once and the size becomes 2.
        host->setParentItem(nullptr);
        emit Theme::instance().changed();
        QCOMPARE(host->log.size(), 1);
        host->setParentItem(t.window().contentItem());
        emit Theme::instance().changed();
        QCOMPARE(host->log.size(), 2);
    }

    /// Whatever it does then, nothing of it stays behind in the window.
    void comesOnTheScreenOnceAllAroundItIsThere()
    {
        // Reaches out of itself as soon as it enters the screen: it takes the focus and puts a
        // second item beside itself. Both work only if the items around it are in the window by
        // then.
        struct Newcomer : Host
        {
            void enterScreen() override
            {
                forceActiveFocus();
                neighbour.setParentItem(parentItem());
            }
            QQuickItem neighbour;
        };
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'"));
        t.show("Item {}");
        QQuickItem view;
        view.setFlag(QQuickItem::ItemIsFocusScope);
        Newcomer newcomer;
        // The view has no window yet, so nothing happens here. Putting the view into the window on
        // the next line brings in both at once.
        newcomer.setParentItem(&view);
        view.setParentItem(t.window().contentItem());
        QVERIFY(newcomer.hasActiveFocus());
        QCOMPARE(newcomer.neighbour.window(), &t.window());
        view.setParentItem(nullptr);
        // The neighbour became a child of the view, so it has to leave with it, and the focus
        // falls back to the content item.
        QCOMPARE(newcomer.neighbour.window(), nullptr);
        QCOMPARE(t.window().activeFocusItem(), t.window().contentItem());
    }

    void theSkinIsAsLargeAsItsComponent()
    {
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'"));
        // The handler changes the width again while the first change is still being told: 120
        // becomes 200. The skin must end at the later value and not be set back to 120 when the
        // outer call goes on.
        auto *host = t.show<Host>("Host { onWidthChanged: if (width < 150) width = 200 }");
        host->setWidth(120);
        QCOMPARE(host->skin()->width(), 200);
    }

    void canBeMadeInCode()
    {
        ComponentTest t;
        Skins::updateSkinClass(
            u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'; implicitHeight: 30"));
        // No QML engine completes this host, so getting a parent in the window has to be enough
        // for its skin and its subscriptions.
        auto *host = new Host;
        host->setParentItem(t.show("Item {}"));
        QCOMPARE(host->implicitHeight(), 30);
        emit Theme::instance().changed();
        QCOMPARE(host->log, QStringList{u"theme"_s});
        // A parent item does not own its children, so the host must be deleted by hand.
        delete host;
    }

    void bubblesUntilOneConsumes()
    {
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'"));
        // The plain Item between the middle and the inner host has no part in the bubbling, and
        // the event has to get past it.
        auto *outer = t.show<Host>("Host { Host { Item { Host {} } } }");
        QStringList order;
        // The list runs middle, inner, outer, which is why hosts[1] is the inner one below.
        const auto hosts = outer->findChildren<Host *>() << outer;
        QCOMPARE(hosts.size(), 3);
        for (Host *host : hosts) {
            // The host is captured by value because the loop variable changes, whereas the
            // references to order and outer stay good for the whole test.
            connect(host, &Host::bubbling, host, [&, host](BubblingEvent *event) {
                order += host == outer ? u"outer"_s : event->source == host ? u"inner"_s : u"middle"_s;
                // The data names the host that consumes. Without data no name matches, so the
                // event passes all three and bubble() returns false. With "middle" it stops there
                // and the outer host is not asked.
                event->consumed = order.last() == event->data.toString();
            });
        }
        Host *inner = hosts[1];
        QVERIFY(!inner->bubble(u"change"_s));
        QCOMPARE(order, (QStringList{u"inner"_s, u"middle"_s, u"outer"_s}));
        order.clear();
        QVERIFY(inner->bubble(u"change"_s, u"middle"_s));
        QCOMPARE(order, (QStringList{u"inner"_s, u"middle"_s}));
    }

    void shownIsTheComponentsOwnFlag()
    {
        ComponentTest t;
        Skins::updateSkinClass(u"Host"_s, t.skin("property Host hostComponent; skinStates: 'quiet'"));
        auto *around = t.show("Item { visible: false; Host {} }");
        auto *host = around->findChild<Host *>();
        // isVisible() also depends on the items around, shown() does not.
        QVERIFY(!host->isVisible() && host->shown());
        host->setShown(false);
        around->setVisible(true);
        // The surroundings are visible now, but the host's own flag still hides it.
        QVERIFY(!host->isVisible());
        host->setShown(true);
        QVERIFY(host->isVisible());
    }
};

QTEST_MAIN(TestSkinnedComponent)
#include "tst_SkinnedComponent.moc"
