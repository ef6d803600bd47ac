#include "DashboardBlock.h"

#include "IScreenServices.h"
#include "SessionData.h"
#include "StringTableContainer.h"

void DashboardBlock::refreshInSight()
{
    if (skin() && isVisible())
        refresh();
}

void DashboardBlock::enterScreen()
{
    SkinnedComponent::enterScreen();
    refreshInSight();
}

void DashboardBlock::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    if (change == ItemVisibleHasChanged && value.boolValue && window())
        refreshInSight();
}

void DashboardBlock::explain(const QString &key)
{
    IScreenServices::instance().showMessage({.message = SessionData::stringTable().getText(key)});
}

#include "moc_DashboardBlock.cpp"
