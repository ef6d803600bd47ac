#include "PracticalPackagesNotificationBar.h"

#include "SessionData.h"
#include "SettingContainer.h"

void PracticalPackagesNotificationBar::doAction()
{
    SessionData::settings().setStudentPracticalPackagesNotificationClosed(true);
}

#include "moc_PracticalPackagesNotificationBar.cpp"
