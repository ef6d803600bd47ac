#pragma once

#include "INotificationManager.h"
#include "NotificationWrapper.h"

#include <QObject>

#include <optional>

/// Works out which reminders the student needs, and leads the student on when one has opened the app. How the
/// device shows them is left to the platform.
class NotificationManagerBase : public QObject, public INotificationManager
{
    Q_OBJECT

public:
    /// Minutes after which a notification comes again that could not be acted on.
    static constexpr int NOTIFICATION_DELAY = 60;

    void processNotification() override;
    void discardCurrentNotification() override { m_currentNotification.reset(); }
    void startupChecks() override { checkDocumentReminder(); }
    void checkDocumentReminder() override;
    void checkDocumentExamTaskRequestReminder() override;
    void checkDocumentExamTaskExpiryReminder() override;
    void checkLessonExamReminder(int firstId, int secondId, const QDateTime &examDate,
                                 const QString &classKey = {}) override;
    void checkPraxisExamReminder(int id, const QDateTime &date, const QString &classKey) override;
    void checkEvalTopic3Reminder(int id, const QDateTime &date) override;

protected:
    /// For the platform, when the device hands a notification back: act on it now, or later.
    void handleNotification(bool canProcess, const QVariantMap &extra);

private:
    /// False while it has to wait.
    bool act(const NotificationWrapper &notification);
    bool isLessonStatusMissing();
    void showExamReminder(const QString &classKey, const QDateTime &examDate) const;
    void askForExamTaskRequest() const;
    void askForExamTask() const;
    void startEvalTopic3();

    std::optional<NotificationWrapper> m_currentNotification;
};
