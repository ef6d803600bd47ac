/*
 * A click on the button records in the settings that the notice is closed.
 */
#include "PracticalPackagesNotificationBar.h"

#include "Accessors.h"
#include "SettingContainer.h"

void PracticalPackagesNotificationBar::doAction()
{
    settings().setStudentPracticalPackagesNotificationClosed(true);
}

#include "moc_PracticalPackagesNotificationBar.cpp"
