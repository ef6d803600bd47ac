#pragma once

#include <QDateTime>
#include <QString>

class NotificationWrapper;

/// Reminders that the device shows while the app is closed.
class INotificationManager
{
public:
    virtual ~INotificationManager() = default;

    /// Acts on the notification that opened the app, once all that it needs is there.
    virtual void processNotification() = 0;

    /// True when the device will show it. It takes the place of one with the same id.
    virtual bool scheduleLocalNotification(const NotificationWrapper &notification) = 0;
    virtual void cancelingLocalNotification(int id) = 0;
    virtual void cancelingAllLocalNotification() = 0;

    virtual void discardCurrentNotification() = 0;

    // Each check schedules the reminders that apply now, and cancels the others of its kind.
    virtual void startupChecks() = 0;
    virtual void checkDocumentReminder() = 0;
    virtual void checkDocumentExamTaskRequestReminder() = 0;
    virtual void checkDocumentExamTaskExpiryReminder() = 0;
    /// The class key is null for the theory exam.
    virtual void checkLessonExamReminder(int firstId, int secondId, const QDateTime &examDate,
                                         const QString &classKey = {}) = 0;
    /// The date of a class's practical exam is not known yet.
    virtual void checkPraxisExamReminder(int id, const QDateTime &date, const QString &classKey) = 0;
    virtual void checkEvalTopic3Reminder(int id, const QDateTime &date) = 0;
};
