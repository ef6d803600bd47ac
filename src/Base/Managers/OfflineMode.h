#pragma once

#include <QString>

#include <functional>
#include <optional>

#include "IStatusManager.h"

/// Who may practise without the service, where, and how long. Offline mode allows so many answers until the
/// service has got them.
class OfflineMode
{
public:
    OfflineMode() = delete;

    static int remainingQuestionCount();
    /// The key of the text that tells how many are left.
    static QString remainingQuestionTextKey();
    static bool isInReserve();
    /// The number may have changed.
    static void notifyQuestionCountChanged(OfflineNotice notice);
    /// The next check is another student's first one.
    static void forgetQuestionCount() { s_lastQuestionCount.reset(); }
    /// Offers to go online. The retry runs once the waiting answers are sent.
    static void offerToGoOnline(const std::function<void()> &retry, OfflineEnd reason);

    /// The account may go on without the service.
    static bool isSupported(const OfflineNeeds &needs);
    /// Media of an owned product are missing on the device.
    static bool hasUncachedItems(bool withoutQuestionVideos);

private:
    /// At the last check; none before the first one.
    static inline std::optional<int> s_lastQuestionCount;
};
