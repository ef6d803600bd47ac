#include "Guide.h"

#include <QJSEngine>

Guide &Guide::instance()
{
    static Guide guide;
    return guide;
}

Guide *Guide::create(QQmlEngine *, QJSEngine *)
{
    QJSEngine::setObjectOwnership(&instance(), QJSEngine::CppOwnership);
    return &instance();
}

void Guide::setPhone(bool phone)
{
    if (m_phone == phone)
        return;
    m_phone = phone;
    emit phoneChanged();
}

#include "moc_Guide.cpp"
