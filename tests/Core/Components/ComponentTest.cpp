/*
 * Gives tests a real window and QML engine in which items are created, found and tapped. show()
 * replaces the item in the window, find() looks for a control by its accessible name, and press()
 * and release() send mouse events to its centre. Deferred work runs only through frame(), because
 * the constructor sets the shared FrameClock to manual. A broken setup or QML that does not load
 * ends the process with qFatal, so callers need not check for it.
 */
#include "ComponentTest.h"

#include "FrameClock.h"
#include "Skin.h"
#include "Skins.h"
#include "Theme.h"

#include <QAccessible>
#include <QDir>
#include <QFile>
#include <QQmlComponent>
#include <QRegularExpression>
#include <QTest>
#include <QtQuickTest/quicktest.h>

using namespace Qt::StringLiterals;

void qml_register_types_Varn_Components();

ComponentTest::ComponentTest()
{
    // Qt tries the main face first for every script.
    QTest::failOnWarning(QRegularExpression(u"^(?! *OpenType support missing)."_s));
    // From here on nothing deferred runs until a test asks for a frame.
    FrameClock::instance().setManual(true);
    // The static variable makes the registration run once per process, however many of these
    // objects are created.
    [[maybe_unused]] static const bool registered = (qml_register_types_Varn_Components(), true);
    m_engine.addImportPath(u"qrc:/"_s);
    Skins::setEngine(&m_engine);
    // What the framework's own pieces use.
    Theme::instance().setEntries({{u"tileDarkFontColor"_s, 0x2F2F2F},
                                  {u"themeFill"_s, 0x006E91},
                                  {u"defaultTextInputFocusedBorderColor"_s, 0x16397B}});
    // The window must be active before a test begins, or focus and keyboard input would not reach
    // its items.
    m_window.resize(640, 480);
    m_window.show();
    m_window.requestActivate();
    if (!QTest::qWaitForWindowActive(&m_window))
        qFatal("The test's window does not become active");
    // The pointer hovers over nothing at first, nor when the window asks where it is.
    QCursor::setPos(m_window.mapToGlobal(QPoint(639, 479)));
    QTest::mouseMove(&m_window, {639, 479});
}

ComponentTest::~ComponentTest()
{
    // The item goes first, and then the frames run while the engine and the window still exist.
    // Calls that its end leaves behind are thus carried out before the members are destroyed.
    m_root.reset();
    FrameClock::instance().advance(3);
}

/// Everything that there is, the test's own classes included.
static QByteArray imports()
{
    QByteArray imports = "import QtQuick\nimport Varn.Components\n";
    const auto features = QDir(u":/App"_s).entryList(QDir::Dirs);
    for (const QString &feature : features)
        imports += "import App." + feature.toLatin1() + '\n';
    // Importing a module that has no types would be an error, so the test's own module is added
    // only if its Host type is registered.
    if (qmlTypeId("Test", 1, 0, "Host") >= 0)
        imports += "import Test\n";
    return imports;
}

QString ComponentTest::skin(const QByteArray &body)
{
    // Each skin gets a new number and so a new address, because the engine keeps components by
    // their address and could return an earlier skin.
    QFile file(m_skins.filePath(u"Test%1Skin.qml"_s.arg(++m_skinCount)));
    if (!file.open(QIODevice::WriteOnly))
        qFatal("The test cannot write its skin");
    file.write(imports() + "Skin { id: skin\n" + body + "\n}\n");
    return QUrl::fromLocalFile(file.fileName()).toString();
}

// The caller owns the item. The address given to setData() does not have to exist; it names the
// source in messages and is the base for relative paths.
QQuickItem *ComponentTest::create(const QByteArray &qml)
{
    QQmlComponent component(&m_engine);
    component.setData(imports() + qml, QUrl(u"qrc:/test.qml"_s));
    auto *item = qobject_cast<QQuickItem *>(component.create());
    if (!item)
        qFatal("%s", qPrintable(component.errorString()));
    return item;
}

QQuickItem *ComponentTest::show(const QByteArray &qml)
{
    // The old item must be gone before the new one is created. With the next line alone, both
    // would exist for a moment.
    m_root.reset();
    m_root.reset(create(qml));
    // This sets only the visual parent, so m_root remains the owner.
    m_root->setParentItem(m_window.contentItem());
    frame();
    return m_root.get();
}

void ComponentTest::frame()
{
    FrameClock::instance().advance();
    QCoreApplication::processEvents();
}

/// A screen reader may begin at any time.
static const QAccessibleInterface *read(QQuickWindow &window)
{
    // Qt keeps accessibility information up to date only while it is active, so this comes before
    // the query.
    QAccessible::setActive(true);
    return QAccessible::queryAccessibleInterface(&window);
}

static QQuickItem *findBelow(const QAccessibleInterface *parent, const QString &name)
{
    for (int i = 0, count = parent->childCount(); i < count; ++i) {
        // Adding a comma to both sides makes "Send" match "Send" and "Send, 3 new" but not
        // "Sender".
        const QAccessibleInterface *child = parent->child(i);
        // A remark may follow the name.
        const bool isCalledSo = (child->text(QAccessible::Name) + u", "_s).startsWith(name + u", "_s);
        // Static text is passed over because a label inside a control can carry the same name, and
        // the control is what is wanted. The search still goes on below a child that does not fit.
        if (isCalledSo && child->role() != QAccessible::StaticText && !child->state().invisible)
            return qobject_cast<QQuickItem *>(child->object());
        if (QQuickItem *item = findBelow(child, name))
            return item;
    }
    return nullptr;
}

QQuickItem *ComponentTest::find(QQuickWindow &window, const QString &accessibleName)
{
    return findBelow(read(window), accessibleName);
}

static QStringList spokenBelow(const QAccessibleInterface *parent)
{
    QStringList names;
    for (int i = 0, count = parent->childCount(); i < count; ++i) {
        const QAccessibleInterface *child = parent->child(i);
        // An invisible node keeps its own name out, but its children are still visited.
        if (!child->state().invisible)
            names += child->text(QAccessible::Name);
        names += spokenBelow(child);
    }
    return names;
}

QStringList ComponentTest::spoken()
{
    return spokenBelow(read(m_window));
}

QPoint ComponentTest::center(const QQuickItem *item)
{
    return item->mapToScene(item->boundingRect().center()).toPoint();
}

bool ComponentTest::isReady(const QQuickItem *item)
{
    // The check climbs to the root, since a transparent parent hides the item and a pending layout
    // above can still move it. The missing parent at the top ends the recursion with true.
    return !item ||
           (item->opacity() > 0 && !QQuickTest::qIsPolishScheduled(item) && isReady(item->parentItem()));
}

void ComponentTest::press(const QQuickItem *item)
{
    // Some slide in from outside.
    const QRect inside({}, m_window.size());
    (void)QTest::qWaitFor([&] { return frame(), isReady(item) && inside.contains(center(item)); }, 5000);
    QTest::mousePress(&m_window, Qt::LeftButton, {}, center(item));
    frame();
}

void ComponentTest::release(const QQuickItem *item)
{
    // The centre is worked out again, so an item that moved since the press is released at its new
    // place.
    QTest::mouseRelease(&m_window, Qt::LeftButton, {}, center(item));
    frame();
}

void ComponentTest::tap(const QQuickItem *item)
{
    press(item);
    release(item);
}

QImage ComponentTest::picture()
{
    return m_window.grabWindow();
}

QObject *ComponentTest::findPart(const QQuickItem *item, const char *name, const QMetaObject &type)
{
    // An invisible item hides everything below it, so the whole branch is left out.
    if (!item->isVisible())
        return nullptr;
    if (auto *skin = qobject_cast<const Skin *>(item)) {
        // A part must have the right type, and if it is an item it must also be visible. Otherwise
        // the search goes on in the children.
        auto *part = skin->property(name).value<QObject *>();
        const auto *partItem = qobject_cast<QQuickItem *>(part);
        if (type.cast(part) && (!partItem || partItem->isVisible()))
            return part;
    }
    // What lies on top comes first.
    const auto children = item->childItems();
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        if (QObject *part = findPart(*child, name, type))
            return part;
    }
    return nullptr;
}
