#include "NVQMVUpgradeView.h"

#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"

bool NVQMVUpgradeView::isObligatory() const
{
    return SessionData::student().isNVQuestionMaterialUpgradeObligatory();
}

void NVQMVUpgradeView::upgrade()
{
    RequestManager::instance().upgradeNVQuestionMaterial();
}

void NVQMVUpgradeView::skip()
{
    SessionData::settings().setStudentNVQuestionMaterialUpgradeAsked(
        SessionData::student().availableNVQuestionMaterialUpgrade());
}

#include "moc_NVQMVUpgradeView.cpp"
