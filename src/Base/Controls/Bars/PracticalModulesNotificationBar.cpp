/*
 * Closes the notice by storing in the settings that the student closed it.
 */
#include "PracticalModulesNotificationBar.h"

#include "Accessors.h"
#include "SettingContainer.h"

void PracticalModulesNotificationBar::doAction()
{
    settings().setStudentPracticalModulesDescriptionClosed(true);
}

#include "moc_PracticalModulesNotificationBar.cpp"
