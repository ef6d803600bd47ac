#pragma once

#include "NotificationManagerBase.h"

/// Stands in where the device shows no reminders.
class DefaultNotificationManager : public NotificationManagerBase
{
public:
    bool scheduleLocalNotification(const NotificationWrapper &) override { return false; }
    void cancelingLocalNotification(int) override {}
    void cancelingAllLocalNotification() override {}
};
