#include "ComponentTest.h"

#include "FrameClock.h"
#include "Skins.h"

#include <QAccessible>
#include <QQmlComponent>
#include <QRegularExpression>
#include <QTest>

ComponentTest::ComponentTest()
{
    QTest::failOnWarning(QRegularExpression(QStringLiteral(".")));
    FrameClock::instance().setManual(true);
    m_engine.addImportPath(QStringLiteral("qrc:/"));
    Skins::setEngine(&m_engine);
    m_window.resize(640, 480);
    m_window.show();
    m_window.requestActivate();
    [[maybe_unused]] const bool active = QTest::qWaitForWindowActive(&m_window);
}

ComponentTest::~ComponentTest()
{
    m_root.reset();
    FrameClock::instance().advance(3);
}

QQuickItem *ComponentTest::show(const QByteArray &qml, const QByteArray &imports)
{
    QQmlComponent component(&m_engine);
    component.setData("import QtQuick\nimport Varn.Components\n" + imports + "\n" + qml, {});
    m_root.reset(qobject_cast<QQuickItem *>(component.create()));
    if (!m_root)
        qFatal("%s", qPrintable(component.errorString()));
    m_root->setParentItem(m_window.contentItem());
    frame();
    return m_root.get();
}

void ComponentTest::frame()
{
    FrameClock::instance().advance();
    QCoreApplication::processEvents();
}

static QQuickItem *findBelow(QAccessibleInterface *parent, const QString &name)
{
    for (int i = 0; i < parent->childCount(); ++i) {
        QAccessibleInterface *child = parent->child(i);
        if (child->text(QAccessible::Name) == name)
            return qobject_cast<QQuickItem *>(child->object());
        if (QQuickItem *item = findBelow(child, name))
            return item;
    }
    return nullptr;
}

QQuickItem *ComponentTest::find(const QString &accessibleName)
{
    return findBelow(QAccessible::queryAccessibleInterface(&m_window), accessibleName);
}

QPoint ComponentTest::center(QQuickItem *item)
{
    return item->mapToScene(item->boundingRect().center()).toPoint();
}

void ComponentTest::tap(QQuickItem *item)
{
    press(item);
    release(item);
}

void ComponentTest::press(QQuickItem *item)
{
    QTest::mousePress(&m_window, Qt::LeftButton, {}, center(item));
    frame();
}

void ComponentTest::release(QQuickItem *item)
{
    QTest::mouseRelease(&m_window, Qt::LeftButton, {}, center(item));
    frame();
}
