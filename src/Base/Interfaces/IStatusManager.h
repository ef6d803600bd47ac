#pragma once

#include <functional>

class INotificationManager;
class IPushNotificationManager;

/// Why the student gets no further offline.
enum class OfflineEnd {
    /// No question is left.
    UsedUp,
    /// There are not enough for an exam.
    NotEnough,
    NotSupported
};

/// What must be true for the app to go on without the service.
struct OfflineNeeds
{
    /// All media are on the device.
    bool withMedia = false;
    /// The screen works offline.
    bool inThisState = false;
};

struct OfflineNotice
{
    /// The student is warned once when few questions are left.
    bool mayWarn = false;
};

/// What the session, its data and the requests ask of the manager that leads the student through the app.
class IStatusManager
{
public:
    virtual ~IStatusManager() = default;

    static IStatusManager &instance();

    /// Shows the choice of products, or the start screen of the only one.
    virtual void returnToStartScreen() = 0;

    /// So many answers offline mode still allows.
    virtual int remainingOfflineQuestionCount() const = 0;
    virtual void notifyRemainingOfflineQuestionCountChanged(OfflineNotice notice = {}) = 0;
    /// Offers to go online. The retry runs once the waiting answers are sent.
    virtual void handleNoOfflineQuestions(const std::function<void()> &retry, OfflineEnd reason) = 0;

    virtual INotificationManager &notification() const = 0;
    virtual IPushNotificationManager &pushNotification() const = 0;
};
