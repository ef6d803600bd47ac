/*
 * Turns the number of offline questions left and the allowance from the settings into a gauge of
 * ten blocks. It is worked out on entering the screen, when the count changes and when the button
 * becomes visible.
 */
#include "OfflineModeButton.h"

#include "Accessors.h"
#include "SettingContainer.h"
#include "StatusManager.h"

#include <algorithm>

int OfflineModeButton::litBlocks(int questionsLeft, int allowance)
{
    // Adding allowance - 1 rounds the division up: 1 of 50 left gives 59 / 50 = 1 block, 0 left
    // gives 49 / 50 = 0.
    return allowance > 0 ? std::clamp((questionsLeft * 10 + allowance - 1) / allowance, 0, 10) : -1;
}

void OfflineModeButton::enterScreen()
{
    TouchButton::enterScreen();
    subscribe(&status(), &StatusManager::offlineModeQuestionCountChanged, this,
              &OfflineModeButton::updateGauge);
    updateGauge();
}

void OfflineModeButton::itemChange(ItemChange change, const ItemChangeData &value)
{
    TouchButton::itemChange(change, value);
    // Online nobody tells of the count, and the header hides the button meanwhile.
    if (change == ItemVisibleHasChanged && value.boolValue)
        updateGauge();
}

void OfflineModeButton::updateGauge()
{
    setLitBlocks(
        litBlocks(status().remainingOfflineQuestionCount(), int(settings().generalOfflineQuestionCount)));
}

#include "moc_OfflineModeButton.cpp"
