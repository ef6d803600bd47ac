#include "QMVUpgradeView.h"

#include "Accessors.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "Student.h"

bool QMVUpgradeView::isOffered() const
{
    return student().isQuestionMaterialUpgradeAvailable();
}

bool QMVUpgradeView::isObligatory() const
{
    return student().isQuestionMaterialUpgradeObligatory();
}

const Request *QMVUpgradeView::upgrade()
{
    return requests().upgradeQuestionMaterial();
}

void QMVUpgradeView::skip()
{
    settings().setStudentQuestionMaterialUpgradeAsked(student().availableQuestionMaterialUpgrade());
}

#include "moc_QMVUpgradeView.cpp"
