#include "StatusManager.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "BackAction.h"
#include "ConfigContainer.h"
#include "Credentials.h"
#include "DataProviderBase.h"
#include "DefaultNotificationManager.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IGestureManager.h"
#include "IPushNotificationManager.h"
#include "IScreenServices.h"
#include "IViewer.h"
#include "OfflineMode.h"
#include "RequestFailures.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "SocialManager.h"
#include "StartupSequence.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "StudentTime.h"
#include "ThemeManager.h"

using namespace Qt::StringLiterals;

StatusManager &StatusManager::instance()
{
    static auto *const manager = new StatusManager;
    return *manager;
}

StatusData &StatusData::instance()
{
    return status();
}

IStatusManager &IStatusManager::instance()
{
    return status();
}

StatusManager::StatusManager()
    : m_credentials(new Credentials(this)), m_startup(new StartupSequence(*m_credentials, this))
{
    static SocialManager social;
    static DefaultGestureManager gesture;
    static DefaultNotificationManager notification;
    static DefaultPushNotificationManager pushNotification;
    m_social = &social;
    m_gesture = &gesture;
    m_notification = &notification;
    m_pushNotification = &pushNotification;
    connect(this, &StatusManager::offlineModeChanged, this, [this] {
        if (!offlineMode())
            m_isRefuelling = true;
    });
}

void StatusManager::setSocial(ISocialManager &manager)
{
    if (std::exchange(m_social, &manager) != &manager)
        emit socialChanged();
}

void StatusManager::setGesture(IGestureManager &manager)
{
    if (std::exchange(m_gesture, &manager) != &manager)
        emit gestureChanged();
}

void StatusManager::setNotification(INotificationManager &manager)
{
    if (std::exchange(m_notification, &manager) != &manager)
        emit notificationChanged();
}

void StatusManager::setPushNotification(IPushNotificationManager &manager)
{
    if (std::exchange(m_pushNotification, &manager) != &manager)
        emit pushNotificationChanged();
}

// States

bool StatusManager::back()
{
    if (m_showDashboard) {
        setShowDashboard(false);
        return true;
    }
    if (m_showSidemenu) {
        setShowSidemenu(false);
        return true;
    }
    if (BackAction::finishScreen() || returnToPrevState())
        return true;
    if (productCount() < 2 || !isAt(Screen::Start))
        return false;
    returnToState(Enum::STATE_ProductSelection);
    return true;
}

void StatusManager::setShowDashboard(bool show)
{
    if (show == m_showDashboard)
        return;
    const IViewer *viewer = IViewer::instance();
    if (show && (isAt(Screen::WayIn | Screen::AnyExam | Screen::NoDashboard) || !hasProgress() ||
                 (viewer && viewer->isFullscreen())))
        return;
    // Without it nobody could close it again.
    if (show && viewer && !viewer->hasDashboard())
        return showMessage(getText("NV_BKF_MainMenu.ExamSimulation.Info"_L1));
    m_showDashboard = show;
    emit dashboard();
}

bool StatusManager::hasProgress()
{
    return features().applicationType() != Enum::APPLICATIONTYPE_MidwayGuest;
}

void StatusManager::setShowSidemenu(bool show)
{
    if (show == m_showSidemenu)
        return;
    // Unseen, it would take the next step back and all swipes.
    const IViewer *viewer = IViewer::instance();
    if (show && viewer && (!viewer->hasSidemenu() || viewer->isFullscreen()))
        return;
    m_showSidemenu = show;
    emit sidemenu();
}

// The way in

void StatusManager::startup(IKeychain &keychain)
{
    m_startup->startup(keychain);
}

void StatusManager::continueApplicationStartup3(bool skipMediaCache)
{
    m_startup->continueApplicationStartup3(skipMediaCache);
}

bool StatusManager::isEntering() const
{
    return m_startup->isEntering();
}

bool StatusManager::studentAGBAcceptedAlreadyAtStartup() const
{
    return m_startup->studentAGBAcceptedAlreadyAtStartup();
}

// Products

int StatusManager::productCount() const
{
    if (!edition().severalProducts || !student().isDataLoaded())
        return 1;
    const bool countsRoadlens = student().hasRoadlens() && features().roadlens && !student().hasTarnwick();
    return student().hasTarnwick() + student().hasTarnwickCalendar() + countsRoadlens +
           student().hasBrindleCheck() + student().hasFurtherTraining() +
           student().hasProfessionalDriverNews();
}

QString StatusManager::startScreen() const
{
    const int count = productCount();
    if (count >= 2 || (count == 1 && student().hasRoadlensOnly()))
        return Enum::STATE_ProductSelection;
    if (student().hasTarnwick())
        return Enum::STATE_StartScreen;
    if (student().hasTarnwickCalendar())
        return Enum::STATE_CalendarStartScreen;
    if (student().hasBrindleCheck())
        return student().hasBrindleCheckBGQ() ? Enum::STATE_bGQ_StartScreen : Enum::STATE_BKF_StartScreen;
    if (student().hasFurtherTraining())
        return Enum::STATE_FurtherTraining;
    return student().hasProfessionalDriverNews() ? QString(Enum::STATE_ProfessionalDriverNews) : QString();
}

void StatusManager::returnToStartScreen()
{
    // Whose start screen it is will be known when the log-in has its answer.
    if (!student().isDataLoaded())
        return;
    const QString screen = startScreen();
    if (screen == Enum::STATE_bGQ_StartScreen || screen == Enum::STATE_BKF_StartScreen) {
        returnToBrindleCheckStartScreen();
    } else if (!screen.isNull()) {
        returnToState(screen);
    } else {
        // An account without a product has no screen: the login screen tells so.
        m_lastErrorCode = Enum::DOTNET_LoginAccessDenied;
        returnToLogin();
    }
}

void StatusManager::returnToBrindleCheckStartScreen()
{
    if (student().hasBrindleCheckBGQ() && student().hasBrindleCheckBKF())
        screen().showMessage({.message = getText("BrindleCheck.SelectBGQorBKF"_L1),
                              .yesLabel = getText("ProductSelection.BGQ"_L1),
                              .noLabel = getText("ProductSelection.BKF"_L1),
                              .yes = [this] { onStartBrindleCheckBGQ(); },
                              .no = [this] { onStartBrindleCheckBKF(); }});
    else if (student().hasBrindleCheckBGQ())
        onStartBrindleCheckBGQ();
    else if (student().hasBrindleCheckBKF())
        onStartBrindleCheckBKF();
}

void StatusManager::onStartBrindleCheckBGQ()
{
    returnToState(Enum::STATE_bGQ_StartScreen);
}

void StatusManager::onStartBrindleCheckBKF()
{
    if (config().betaFeatures())
        returnToState(Enum::STATE_BKF_StartScreen);
    else if (!config().mobile())
        // The page asks for the log-in itself: no password leaves through the browser.
        screen().openAddress(QUrl(config().httpServiceUrl()).resolved(QUrl(config().linkRequestSWF())));
    else
        screen().showMessage(
            {.message = getText("Error.BKFInApp"_L1), .title = getText("Error.BKFInApp.Title"_L1)});
}

void StatusManager::setPretestSystemActive(bool active)
{
    if (active == m_pretestSystemActive)
        return;
    m_pretestSystemActive = active;
    emit pretestSystemStatusChanged();
}

// Requests

void StatusManager::requestQueued(bool showSplash)
{
    if (showSplash)
        showLoading();
}

void StatusManager::requestCompleted(bool morePending)
{
    setLastRequest(true);
    resetLastError();
    if (!morePending)
        hideLoading({.isDone = true});
}

void StatusManager::requestFailed(int code, const QString &message)
{
    setLastRequest(false);
    const bool wasRefuelling = m_isRefuelling;
    hideLoading({});
    m_lastErrorCode = code;

    RequestFailures::handle(code, message, [this, wasRefuelling] {
        m_isRefuelling = m_isRefuelling || wasRefuelling;
        showLoading();
        requests().startNextRequest();
    });
    screen().completePreloader();
}

QString StatusManager::getErrorMessage(int code) const
{
    return RequestFailures::getErrorMessage(code);
}

void StatusManager::resetRequestManager()
{
    hideLoading({});
    m_notification->discardCurrentNotification();
    requests().reset();
}

void StatusManager::stopLoading()
{
    RequestFailures::stopWaiting();
}

void StatusManager::returnToLogin()
{
    if (config().isPresentation())
        return;
    // A log-in that was refused takes nobody's language along: the one chosen before it stays.
    const bool hadStudent = student().isDataLoaded();
    const QString language = SessionData::stringTable().activeLanguageKey();
    // Nor does it end that of the student who has stayed logged in, unless it was his own.
    const DataProviderBase *provider = requests().dataProvider();
    if (hadStudent || !provider ||
        (provider->login() == m_credentials->login() &&
         provider->hashedPassword() == m_credentials->hashedPassword()))
        logOff();
    else
        giveUpLogin();
    if (!hadStudent)
        SessionData::stringTable().setActiveLanguageKey(language);
    showLogin();
}

void StatusManager::showLogin()
{
    // No candidate has an account to log in with.
    if (edition().isExamTerminal)
        returnToState(Enum::STATE_LoginDemo);
    else
        returnToState(m_pretestSystemActive ? Enum::STATE_LoginMidway : Enum::STATE_Login);
}

void StatusManager::logOff(LogOffOptions options)
{
    emptySession(true);
    if (!options.keepsLogin) {
        requests().initialize(requests().requestMonitor());
        m_credentials->forgetLogin();
    }
    StudentTime::instance().end();
}

void StatusManager::giveUpLogin()
{
    // The next start may go on with what is there of the student who has stayed logged in.
    const bool isStart = currentState().isNull();
    emptySession(!isStart);
    requests().initialize(requests().requestMonitor());
    if (!isStart)
        StudentTime::instance().end();
}

void StatusManager::emptySession(bool clearLocalCaches)
{
    // Also one whose new question material is still on its way.
    const bool hadSession = SessionData::isLoaded() || !(currentState().isNull() || isAt(Screen::Login));
    // The screen that still stands there shows itself anew, which needs the session.
    setOfflineMode(false);
    // What waits must reach its outcome while the session still knows whose it is.
    resetRequestManager();
    SessionData::reset(clearLocalCaches);
    ThemeManager::instance().reset();
    // Else the next session would count as expired while it still loads, and load everything twice.
    setLastRequest(false);
    setShowDashboard(false);
    setShowSidemenu(false);
    m_showDashboardExamMenuFirst = m_isRefuelling = false;
    OfflineMode::forgetQuestionCount();
    // After a log-in that failed there are only messages, which tell why.
    if (hadSession)
        screen().closePopUps();
}

bool StatusManager::hasActiveEval() const
{
    if (!edition().evaluations || offlineMode() || !settings().evalEnabled())
        return false;
    return (settings().evalShowTopic1 && !settings().evalTopic1Finished) ||
           (settings().evalShowTopic2 && !settings().evalTopic2Finished) ||
           (settings().evalShowTopic3 && !settings().evalTopic3Finished);
}

void StatusManager::showLoading()
{
    // All requests together hold the loading screen once.
    if (!std::exchange(m_isLoadingShown, true))
        screen().showLoading({.isRefuelling = m_isRefuelling});
}

void StatusManager::hideLoading(LoadingEnd end)
{
    if (!std::exchange(m_isLoadingShown, false))
        return;
    m_isRefuelling = false;
    screen().hideLoading(end);
}

// Offline mode

int StatusManager::remainingOfflineQuestionCount() const
{
    return OfflineMode::remainingQuestionCount();
}

QString StatusManager::remainingOfflineQuestionTextKey() const
{
    return OfflineMode::remainingQuestionTextKey();
}

bool StatusManager::offlineInReserve() const
{
    return OfflineMode::isInReserve();
}

void StatusManager::notifyRemainingOfflineQuestionCountChanged(OfflineNotice notice)
{
    OfflineMode::notifyQuestionCountChanged(notice);
}

void StatusManager::handleNoOfflineQuestions(const std::function<void()> &retry, OfflineEnd reason)
{
    OfflineMode::offerToGoOnline(retry, reason);
}

bool StatusManager::refusesOffline(const QObject *context, const std::function<void()> &retry)
{
    if (!offlineMode())
        return false;
    const auto retryThere = [context = QPointer(context), retry] {
        if (context)
            retry();
    };
    handleNoOfflineQuestions(retryThere, OfflineEnd::NotSupported);
    return true;
}

bool StatusManager::supportsOfflineMode(const OfflineNeeds &needs) const
{
    return OfflineMode::isSupported(needs);
}

bool StatusManager::hasUncachedItems(bool withoutQuestionVideos) const
{
    return OfflineMode::hasUncachedItems(withoutQuestionVideos);
}

#include "moc_StatusManager.cpp"
