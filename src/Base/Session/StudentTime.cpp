#include "StudentTime.h"

#include "HttpCall.h"
#include "IDataCache.h"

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
    emit ended();
}

#include "moc_StudentTime.cpp"
