#include "NVQMVUpgradeView.h"

#include "Accessors.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "Student.h"

bool NVQMVUpgradeView::isOffered() const
{
    return student().isNVQuestionMaterialUpgradeAvailable();
}

bool NVQMVUpgradeView::isObligatory() const
{
    return student().isNVQuestionMaterialUpgradeObligatory();
}

const Request *NVQMVUpgradeView::upgrade()
{
    return requests().upgradeNVQuestionMaterial();
}

void NVQMVUpgradeView::skip()
{
    settings().setStudentNVQuestionMaterialUpgradeAsked(student().availableNVQuestionMaterialUpgrade());
}

#include "moc_NVQMVUpgradeView.cpp"
