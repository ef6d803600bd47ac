#include "QMVUpgradeView.h"

#include "Accessors.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "Student.h"

bool QMVUpgradeView::isObligatory() const
{
    return student().isQuestionMaterialUpgradeObligatory();
}

void QMVUpgradeView::upgrade()
{
    requests().upgradeQuestionMaterial();
}

void QMVUpgradeView::skip()
{
    settings().setStudentQuestionMaterialUpgradeAsked(student().availableQuestionMaterialUpgrade());
}

#include "moc_QMVUpgradeView.cpp"
