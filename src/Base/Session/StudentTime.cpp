#include "StudentTime.h"

#include "HttpCall.h"
#include "IDataCache.h"

#include <QUuid>

StudentTime &StudentTime::instance()
{
    // Never deleted: others may still follow it while the app ends.
    static auto *const time = new StudentTime;
    return *time;
}

void StudentTime::end()
{
    IDataCache::reset();
    HttpCall::forgetCookies();
    m_key.clear();
    emit ended();
}

QString StudentTime::key()
{
    if (m_key.isEmpty())
        m_key = QUuid::createUuid().toString(QUuid::WithoutBraces);
    return m_key;
}

#include "moc_StudentTime.cpp"
