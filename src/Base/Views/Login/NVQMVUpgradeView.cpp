#include "NVQMVUpgradeView.h"

#include "Accessors.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "Student.h"

bool NVQMVUpgradeView::isObligatory() const
{
    return student().isNVQuestionMaterialUpgradeObligatory();
}

void NVQMVUpgradeView::upgrade()
{
    requests().upgradeNVQuestionMaterial();
}

void NVQMVUpgradeView::skip()
{
    settings().setStudentNVQuestionMaterialUpgradeAsked(student().availableNVQuestionMaterialUpgrade());
}

#include "moc_NVQMVUpgradeView.cpp"
