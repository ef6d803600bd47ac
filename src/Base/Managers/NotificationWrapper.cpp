/*
 * Works out the time left until a notification is due.
 */
#include "NotificationWrapper.h"

#include "DateUtil.h"

qint64 NotificationWrapper::delayInSeconds() const
{
    return qint64(DateUtil::timeDifference(DateUtil::now(), timestamp(), DateUtil::TIME_TYPE_Seconds));
}
