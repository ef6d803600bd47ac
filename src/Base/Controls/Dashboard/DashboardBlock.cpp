/*
 * Calls refresh() on entering the screen and on becoming visible, but only once there is a skin,
 * whose parts refresh() may need.
 */
#include "DashboardBlock.h"

#include "GetText.h"
#include "IScreenServices.h"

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
    // Becoming hidden needs no refresh.
    if (change == ItemVisibleHasChanged && value.boolValue && window())
        refreshInSight();
}

void DashboardBlock::explain(const QString &key)
{
    showMessage(getText(key));
}

#include "moc_DashboardBlock.cpp"
