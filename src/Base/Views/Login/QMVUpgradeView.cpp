#include "QMVUpgradeView.h"

#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"

bool QMVUpgradeView::isObligatory() const
{
    return SessionData::student().isQuestionMaterialUpgradeObligatory();
}

void QMVUpgradeView::upgrade()
{
    RequestManager::instance().upgradeQuestionMaterial();
}

void QMVUpgradeView::skip()
{
    SessionData::settings().setStudentQuestionMaterialUpgradeAsked(
        SessionData::student().availableQuestionMaterialUpgrade());
}

#include "moc_QMVUpgradeView.cpp"
