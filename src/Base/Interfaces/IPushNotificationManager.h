#pragma once

/// Push notifications, where a platform offers them.
class IPushNotificationManager
{
public:
    virtual ~IPushNotificationManager() = default;

    virtual bool isPushNotificationSupported() const = 0;
    /// Links the device's registration with the account that is logged in.
    virtual void checkAccountLinkage() = 0;
    /// Acts on the notification that opened the app.
    virtual void processCurrentNotification() = 0;
};

/// Stands in where there are no push notifications.
class DefaultPushNotificationManager : public IPushNotificationManager
{
public:
    bool isPushNotificationSupported() const override { return false; }
    void checkAccountLinkage() override {}
    void processCurrentNotification() override {}
};
