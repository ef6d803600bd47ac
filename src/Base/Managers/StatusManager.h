#pragma once

#include "IRequestMonitor.h"
#include "IStatusManager.h"
#include "StatusData.h"

#include <functional>

struct LoadingEnd;
class Credentials;
class IGestureManager;
class IKeychain;
class INotificationManager;
class IPushNotificationManager;
class ISocialManager;
class StartupSequence;

struct LogOffOptions
{
    /// The device still knows it, and so do the requests.
    bool keepsLogin = false;
};

/// Does what follows from where the student is: leads through the app, follows the requests, tells the
/// student what a failure means, and keeps offline mode.
class StatusManager : public StatusData, public IStatusManager, public IRequestMonitor
{
    Q_OBJECT
    Q_PROPERTY(bool showDashboard READ showDashboard WRITE setShowDashboard NOTIFY dashboard)
    Q_PROPERTY(bool showSidemenu READ showSidemenu WRITE setShowSidemenu NOTIFY sidemenu)
    Q_PROPERTY(bool pretestSystemActive READ pretestSystemActive WRITE setPretestSystemActive NOTIFY
                   pretestSystemStatusChanged)

public:
    static StatusManager &instance();

    /// The way back of all screens: closes what lies over the screen, else returns to the one before. False
    /// when there was nothing to do.
    bool back();

    bool showDashboard() const { return m_showDashboard; }
    void setShowDashboard(bool show);
    /// There is something for the learning progress to show: guests only have the practical training.
    static bool hasProgress();
    bool showSidemenu() const { return m_showSidemenu; }
    void setShowSidemenu(bool show);
    bool showDashboardExamMenuFirst() const { return m_showDashboardExamMenuFirst; }
    void setShowDashboardExamMenuFirst(bool first) { m_showDashboardExamMenuFirst = first; }
    /// The student chose to open the media screen, which then needs no hint at what it is for.
    bool showMediaCacheViewWithoutHint() const { return m_showMediaCacheViewWithoutHint; }
    void setShowMediaCacheViewWithoutHint(bool without) { m_showMediaCacheViewWithoutHint = without; }

    // The way in, from the start of the app or a log-in to the first screen
    /// Logs in with what the device keeps of the last log-in, else shows the login screen. Once, when the app
    /// starts.
    void startup(IKeychain &keychain);
    /// Shows the next gate that the student has not passed: terms, data privacy, new question material,
    /// missing media. Behind the last one lies the start screen. Each gate calls it when it is passed; the
    /// media screen skips itself.
    void continueApplicationStartup3(bool skipMediaCache = false);
    /// All data of the log-in are there, and the first screen is on its way.
    bool isEntering() const;
    /// The terms were accepted before this log-in.
    bool studentAGBAcceptedAlreadyAtStartup() const;
    /// What the device keeps of the last log-in.
    Credentials &credentials() const { return *m_credentials; }

    // Products
    int productCount() const;
    /// The choice of products, or the start screen of the only one; null for an account without any.
    QString startScreen() const;
    /// Shows it.
    void returnToStartScreen() override;
    void returnToBrindleCheckStartScreen();
    void onStartBrindleCheckBGQ();
    void onStartBrindleCheckBKF();
    bool pretestSystemActive() const { return m_pretestSystemActive; }
    void setPretestSystemActive(bool active);

    // Requests
    void requestQueued(bool showSplash) override;
    void requestStarted() override {}
    void requestCompleted(bool morePending) override;
    void requestFailed(int code, const QString &message) override;
    int lastErrorCode() const { return m_lastErrorCode; }
    void setLastErrorCode(int code) { m_lastErrorCode = code; }
    void resetLastError() { m_lastErrorCode = 0; }
    QString getErrorMessage(int code) const;
    void resetRequestManager();
    /// The loading screen stands there for requests.
    bool isLoading() const { return m_isLoadingShown; }
    /// The student waits no longer for them.
    void stopLoading();
    /// Ends the session and shows the login screen.
    void returnToLogin();
    void showLogin();
    /// Empties the session; what the student did and the service has not confirmed stays on the device.
    void logOff(LogOffOptions options = {});
    /// Empties the session of a log-in that has not led into the app. The device still keeps the one that it
    /// knows: neither the student nor the service has ended it.
    void giveUpLogin();
    /// A questionnaire about the training waits for the student.
    bool hasActiveEval() const;

    // Offline mode, see there
    int remainingOfflineQuestionCount() const override;
    QString remainingOfflineQuestionTextKey() const;
    bool offlineInReserve() const;
    void notifyRemainingOfflineQuestionCountChanged(OfflineNotice notice = {}) override;
    void handleNoOfflineQuestions(const std::function<void()> &retry, OfflineEnd reason) override;
    /// True when the student is asked to go online first. The retry runs after that, if the context lives.
    bool refusesOffline(const QObject *context, const std::function<void()> &retry);
    bool supportsOfflineMode(const OfflineNeeds &needs) const;
    bool hasUncachedItems(bool withoutQuestionVideos) const;

    // What a platform may offer. Each is a default that supports nothing until the platform's takes its
    // place, which then has to stay.
    ISocialManager &social() const { return *m_social; }
    void setSocial(ISocialManager &manager);
    IGestureManager &gesture() const { return *m_gesture; }
    void setGesture(IGestureManager &manager);
    INotificationManager &notification() const override { return *m_notification; }
    void setNotification(INotificationManager &manager);
    IPushNotificationManager &pushNotification() const override { return *m_pushNotification; }
    void setPushNotification(IPushNotificationManager &manager);

signals:
    void dashboard();
    void sidemenu();
    void pretestSystemStatusChanged();
    /// The student chose to go on without the service before there was any screen.
    void startedOffline();
    void socialChanged();
    void gestureChanged();
    void notificationChanged();
    void pushNotificationChanged();

private:
    StatusManager();

    void emptySession(bool clearLocalCaches);
    void showLoading();
    void hideLoading(LoadingEnd end);

    bool m_showDashboard = false;
    bool m_showSidemenu = false;
    bool m_showDashboardExamMenuFirst = false;
    bool m_showMediaCacheViewWithoutHint = false;
    bool m_pretestSystemActive = false;

    int m_lastErrorCode = 0;
    bool m_isLoadingShown = false;
    /// The next loading screen shows how the offline allowance fills up again.
    bool m_isRefuelling = false;

    Credentials *m_credentials;
    StartupSequence *m_startup;
    ISocialManager *m_social;
    IGestureManager *m_gesture;
    INotificationManager *m_notification;
    IPushNotificationManager *m_pushNotification;
};
