/*
 * Finds Qt's private attached types by their registered names and fetches their objects through
 * the QML attached-property functions.
 */
#include "AttachedObject.h"

#include <QMetaType>
#include <QtQml>

static QObject *attachedObject(QObject *item, const QMetaObject *type, bool create = true)
{
    return qmlAttachedPropertiesObject(item, qmlAttachedPropertiesFunction(item, type), create);
}

QObject *accessibleObject(QObject *item, bool create)
{
    // Looked up once and kept, even if null, so the type must be registered before the first call.
    static const QMetaObject *type = QMetaType::fromName("QQuickAccessibleAttached*").metaObject();
    return attachedObject(item, type, create);
}

QObject *layoutMirroringObject(QObject *item)
{
    static const QMetaObject *type = QMetaType::fromName("QQuickLayoutMirroringAttached*").metaObject();
    return attachedObject(item, type);
}
