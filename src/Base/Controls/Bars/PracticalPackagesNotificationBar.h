#pragma once

#include "NotificationBar.h"

/// Announces new practical packages until the student has closed it, on whatever device.
class PracticalPackagesNotificationBar : public NotificationBar
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NotificationBar::NotificationBar;

protected:
    void doAction() override;
};
