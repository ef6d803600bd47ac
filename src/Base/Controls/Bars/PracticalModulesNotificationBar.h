#pragma once

#include "NotificationBar.h"

/// Describes the pictures with hidden hazards until the student has closed it, on whatever device.
class PracticalModulesNotificationBar : public NotificationBar
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NotificationBar::NotificationBar;

protected:
    void doAction() override;
};
