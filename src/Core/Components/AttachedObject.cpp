#include "AttachedObject.h"

#include <QMetaType>
#include <QtQml>

static QObject *attachedObject(QObject *item, const QMetaObject *type)
{
    return qmlAttachedPropertiesObject(item, qmlAttachedPropertiesFunction(item, type));
}

QObject *accessibleObject(QObject *item)
{
    static const QMetaObject *type = QMetaType::fromName("QQuickAccessibleAttached*").metaObject();
    return attachedObject(item, type);
}

QObject *layoutMirroringObject(QObject *item)
{
    static const QMetaObject *type = QMetaType::fromName("QQuickLayoutMirroringAttached*").metaObject();
    return attachedObject(item, type);
}
