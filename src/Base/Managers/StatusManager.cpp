#include "StatusManager.h"

#include "ApplicationFeatureContainer.h"
#include "BackAction.h"
#include "ConfigContainer.h"
#include "Credentials.h"
#include "DataProviderBase.h"
#include "DateUtil.h"
#include "DefaultNotificationManager.h"
#include "Enum.h"
#include "GetText.h"
#include "IDataCache.h"
#include "IGestureManager.h"
#include "IPushNotificationManager.h"
#include "IScreenServices.h"
#include "ISocialManager.h"
#include "IViewer.h"
#include "MediaCacheContainer.h"
#include "PracticeDataContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StartupSequence.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Student.h"
#include "ThemeManager.h"

#include <QHash>

#include <cmath>

using namespace Qt::StringLiterals;

StatusManager &StatusManager::instance()
{
    static auto *const manager = new StatusManager;
    return *manager;
}

StatusData &StatusData::instance()
{
    return StatusManager::instance();
}

IStatusManager &IStatusManager::instance()
{
    return StatusManager::instance();
}

StatusManager::StatusManager()
    : m_credentials(new Credentials(this)), m_startup(new StartupSequence(*m_credentials, this))
{
    static DefaultSocialManager social;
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
    if (show == m_showDashboard || (show && isAt(Screen::WayIn | Screen::AnyExam | Screen::NoDashboard)))
        return;
    // Without it nobody could close it again.
    if (const IViewer *viewer = IViewer::instance(); show && viewer && !viewer->hasDashboard())
        return showMessage(getText("NV_BKF_MainMenu.ExamSimulation.Info"_L1));
    m_showDashboard = show;
    emit dashboard();
}

void StatusManager::setShowSidemenu(bool show)
{
    if (show == m_showSidemenu)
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

bool StatusManager::studentAGBAcceptedAlreadyAtStartup() const
{
    return m_startup->studentAGBAcceptedAlreadyAtStartup();
}

// Products

int StatusManager::productCount() const
{
    const Student &student = SessionData::student();
    if (SessionData::config().gearling() || !student.isDataLoaded())
        return 1;
    const bool countsRoadlens =
        student.hasRoadlens() && SessionData::applicationFeatures().roadlens && !student.hasTarnwick();
    return student.hasTarnwick() + student.hasTarnwickCalendar() + countsRoadlens +
           student.hasBrindleCheck() + student.hasFurtherTraining() + student.hasProfessionalDriverNews();
}

void StatusManager::returnToStartScreen()
{
    const Student &student = SessionData::student();
    const int count = productCount();
    if (count >= 2 || (count == 1 && student.hasRoadlensOnly())) {
        returnToState(Enum::STATE_ProductSelection);
    } else if (student.hasTarnwick()) {
        returnToState(Enum::STATE_StartScreen);
    } else if (student.hasTarnwickCalendar()) {
        returnToState(Enum::STATE_CalendarStartScreen);
    } else if (student.hasBrindleCheck()) {
        returnToBrindleCheckStartScreen();
    } else if (student.hasFurtherTraining()) {
        returnToState(Enum::STATE_FurtherTraining);
    } else if (student.hasProfessionalDriverNews()) {
        returnToState(Enum::STATE_ProfessionalDriverNews);
    } else {
        // An account without a product has no screen: the login screen tells so.
        m_lastErrorCode = Enum::DOTNET_LoginAccessDenied;
        returnToLogin();
    }
}

void StatusManager::returnToBrindleCheckStartScreen()
{
    const Student &student = SessionData::student();
    if (student.hasBrindleCheckBGQ() && student.hasBrindleCheckBKF())
        IScreenServices::instance().showMessage({.message = getText("BrindleCheck.SelectBGQorBKF"_L1),
                                                 .yesLabel = getText("ProductSelection.BGQ"_L1),
                                                 .noLabel = getText("ProductSelection.BKF"_L1),
                                                 .yes = [this] { onStartBrindleCheckBGQ(); },
                                                 .no = [this] { onStartBrindleCheckBKF(); }});
    else if (student.hasBrindleCheckBGQ())
        onStartBrindleCheckBGQ();
    else if (student.hasBrindleCheckBKF())
        onStartBrindleCheckBKF();
}

void StatusManager::onStartBrindleCheckBGQ()
{
    returnToState(Enum::STATE_bGQ_StartScreen);
}

void StatusManager::onStartBrindleCheckBKF()
{
    if (SessionData::config().betaFeatures())
        returnToState(Enum::STATE_BKF_StartScreen);
    else
        IScreenServices::instance().showMessage(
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
    setLastRequest(DateUtil::now());
    resetLastError();
    if (!morePending)
        hideLoading(true);
}

void StatusManager::requestFailed(int code, const QString &message)
{
    setLastRequest(QDateTime());
    const bool wasRefuelling = m_isRefuelling;
    hideLoading(false);
    m_lastErrorCode = code;

    switch (code) {
    case Enum::DOTNET_LoginInvalid:
    case Enum::DOTNET_LoginLocked:
    case Enum::DOTNET_LoginAccessDenied:
    case Enum::DOTNET_QuestionMaterialVersionNotAvailable:
        // The login screen tells the reason.
        resetRequestManager();
        returnToLogin();
        break;
    case Enum::DOTNET_QuestionNotFound:
    case Enum::DOTNET_QuestionNotAvailable:
        resetRequestManager();
        if (!IScreenServices::instance().showQuestionNotFound())
            showError(getErrorMessage(code));
        break;
    case Enum::DOTNET_InfoPageNotFound: {
        const QString page = failedInfoPage();
        resetRequestManager();
        if (!page.isNull())
            showMessage(StringUtil::fill(getErrorMessage(code), page));
        break;
    }
    case Enum::DOTNET_ClientCountExceeded:
    case Enum::DOTNET_PreTestServerNotFound:
    case Enum::DOTNET_ShowTeacherAreaFailed:
    case Enum::DOTNET_LoginExists:
    case Enum::DOTNET_EmailAdressNotValid:
    case Enum::DOTNET_UsernameExists:
    case Enum::DOTNET_InvalidPassword:
        cancelRequest();
        showError(getErrorMessage(code));
        break;
    case Enum::FLEX_TcpServiceConnectionLost:
        IScreenServices::instance().showMessage({.message = getErrorMessage(code),
                                                 .icon = MessageRequest::Icon::Error,
                                                 .yes = [this] { retry(false); },
                                                 .no = [this] { cancelRequest(); }});
        break;
    default:
        askForRetry(code, message, wasRefuelling);
    }
    IScreenServices::instance().completePreloader();
}

/// What the page was asked for by that the service did not find; null when it was not asked for a page.
QString StatusManager::failedInfoPage() const
{
    const GetDataRequest &get = RequestManager::instance().requests().front()->getData();
    for (const auto &[key, id] : {std::pair(get.InfoPageKey(), get.InfoPageId()),
                                  std::pair(get.NVInfoPageKey(), get.NVInfoPageId())}) {
        if (!key.isNull())
            return key;
        if (!std::isnan(id))
            return StringUtil::fromNumber(id);
    }
    return {};
}

void StatusManager::askForRetry(int code, const QString &message, bool refuelling)
{
    const bool tellsReason = code == Enum::DOTNET_ServiceUnavailable && !message.isEmpty();
    MessageRequest box{.message = tellsReason ? message : getErrorMessage(code),
                       .icon = MessageRequest::Icon::SadSmiley,
                       .title = getErrorTitle(code),
                       .yesLabel = getText("Command.Retry"_L1),
                       .noLabel = getText("Command.Close"_L1),
                       .yes = [this, refuelling] { retry(refuelling); },
                       .no = [this] { cancelRequest(); }};
    if (IScreenServices::instance().isClosing()) {
        box.noLabel = getText("TopMenu.Exit"_L1);
        box.no = [] { IScreenServices::instance().finishExit(); };
    } else if (supportsOfflineMode(false, true) &&
               RequestManager::instance().pendingRequestSupportsOfflineMode()) {
        if (!supportsOfflineMode(true, true)) {
            box.message += "\r\n"_L1 + getText("OfflineMode.MediaCacheHint"_L1);
        } else {
            box.no = [this] { startOfflineMode(); };
            if (currentState() == Enum::STATE_ProductSelection) {
                // The choice of a product says nothing about offline mode.
            } else if (remainingOfflineQuestionCount() == 0) {
                box.noLabel = getText("Command.StayOffline"_L1);
            } else {
                box.message += "\r\n"_L1 + getText("OfflineMode.CommonHint"_L1);
                box.noLabel = getText("Command.LearnTheoryOffline"_L1);
            }
        }
    }
    IScreenServices::instance().showMessage(box);
}

void StatusManager::retry(bool refuelling)
{
    m_isRefuelling = m_isRefuelling || refuelling;
    showLoading();
    RequestManager::instance().startNextRequest();
}

void StatusManager::cancelRequest()
{
    resetRequestManager();
    if (currentState().isNull())
        returnToLogin();
    else if (isAt(Screen::Login) && SessionData::student().isDataLoaded())
        // The log-in was given up half-way: the next student must not send this one's answers.
        logOff(true);
}

void StatusManager::startOfflineMode()
{
    resetRequestManager();
    setOfflineMode(true);
    if (currentState().isNull())
        emit startedOffline();
}

QString StatusManager::getErrorTitle(int code) const
{
    if (code == Enum::DOTNET_ENetTimeOut || code == Enum::FLEX_HttpServiceNotReady ||
        code == Enum::FLEX_HttpServiceFailed)
        return getText("Error.Connection.Title"_L1);
    return u"%1 (%2)"_s.arg(getText("Error.InternalServer.Title"_L1)).arg(code);
}

QString StatusManager::getErrorMessage(int code) const
{
    switch (code) {
    case Enum::DOTNET_LoginInvalid:
        return getText(m_pretestSystemActive ? "Error.LoginInvalid"_L1 : "Login.IncorrectData"_L1);
    case Enum::DOTNET_LoginLocked:
        return getText(SessionData::config().corvelAskgrid() ? "corvel.Error.LoginDeleted"_L1
                                                             : "Error.LoginLocked"_L1);
    case Enum::FLEX_TcpServiceConnectionLost:
        return getText("Error.TcpServerConnectionLost"_L1) + "\r\n"_L1 + getText("Error.Retry"_L1);
    }
    static const QHash<int, QLatin1String> keys{
        {Enum::DOTNET_Failed, "Error.InternalServer"_L1},
        {Enum::DOTNET_LoginAccessDenied, "Error.LoginAccessDenied"_L1},
        {Enum::DOTNET_LoginExists, "corvel.error.mailaddressfound"_L1},
        {Enum::DOTNET_EmailAdressNotValid, "corvel.error.mailaddress"_L1},
        {Enum::DOTNET_UsernameExists, "corvel.error.usrname"_L1},
        {Enum::DOTNET_InvalidPassword, "corvel.error.pwdlength"_L1},
        {Enum::DOTNET_QuestionNotFound, "Error.QuestionNotFound"_L1},
        {Enum::DOTNET_QuestionNotAvailable, "Error.QuestionNotAvailable"_L1},
        {Enum::DOTNET_QuestionMaterialVersionNotAvailable, "Error.QuestionMaterialVersionNotAvailable"_L1},
        {Enum::DOTNET_InfoPageNotFound, "Error.InfoPageNotFound"_L1},
        {Enum::DOTNET_ENetTimeOut, "Error.Connection"_L1},
        {Enum::DOTNET_ClientCountExceeded, "Error.ClientCountExceeded"_L1},
        {Enum::DOTNET_PreTestServerNotFound, "Error.PreTestServerNotFound"_L1},
        {Enum::DOTNET_ShowTeacherAreaFailed, "Error.ShowTeacherAreaFailed"_L1},
        {Enum::FLEX_HttpServiceNotReady, "Error.Connection"_L1},
        {Enum::FLEX_HttpServiceFailed, "Error.Connection"_L1},
    };
    if (const auto key = keys.constFind(code); key != keys.constEnd())
        return getText(*key);
    const QString key = u"Error.%1"_s.arg(code);
    const QString message = getText(key);
    return message == u'[' + key + u']' ? getText("Error.InternalServer"_L1) : message;
}

void StatusManager::resetRequestManager()
{
    hideLoading(false);
    m_notification->discardCurrentNotification();
    RequestManager::instance().reset();
}

void StatusManager::returnToLogin()
{
    if (!SessionData::config().syncPresentationSystemMode().isNull())
        return;
    // A log-in that was refused takes nobody's language along: the one chosen before it stays.
    const bool hadStudent = SessionData::student().isDataLoaded();
    const QString language = SessionData::stringTable().activeLanguageKey();
    logOff(true);
    if (!hadStudent)
        SessionData::stringTable().setActiveLanguageKey(language);
    showLogin();
}

void StatusManager::showLogin()
{
    // No candidate has an account to log in with.
    if (SessionData::config().applicationKey() == Enum::ApplicationKey_EXAM)
        returnToState(Enum::STATE_LoginDemo);
    else
        returnToState(m_pretestSystemActive ? Enum::STATE_LoginMidway : Enum::STATE_Login);
}

void StatusManager::logOff(bool forgetLogin)
{
    const bool hadSession = SessionData::isLoaded();
    // What waits must reach its outcome while the session still knows whose it is.
    resetRequestManager();
    RequestManager &requests = RequestManager::instance();
    if (forgetLogin) {
        requests.initialize(requests.requestMonitor());
        m_credentials->forgetLogin();
    }
    IDataCache::reset();
    SessionData::reset(true);
    ThemeManager::instance().reset();
    // Else the next session would count as expired while it still loads, and load everything twice.
    setLastRequest(QDateTime());
    if (m_social->isFacebookAuthenticated())
        m_social->logoutFacebook();
    setShowDashboard(false);
    setShowSidemenu(false);
    // After a log-in that failed there are only messages, which tell why.
    if (hadSession)
        IScreenServices::instance().closePopUps();
    emit loggedOff();
}

bool StatusManager::hasActiveEval() const
{
    const SettingContainer &settings = SessionData::settings();
    if (SessionData::config().tarnwickMR() || offlineMode() || !settings.evalEnabled())
        return false;
    return (settings.evalShowTopic1 && !settings.evalTopic1Finished) ||
           (settings.evalShowTopic2 && !settings.evalTopic2Finished) ||
           (settings.evalShowTopic3 && !settings.evalTopic3Finished);
}

void StatusManager::showLoading()
{
    // All requests together hold the loading screen once.
    if (!std::exchange(m_isLoadingShown, true))
        IScreenServices::instance().showLoading(m_isRefuelling);
}

void StatusManager::hideLoading(bool success)
{
    if (!std::exchange(m_isLoadingShown, false))
        return;
    m_isRefuelling = false;
    IScreenServices::instance().hideLoading(success);
}

// Offline mode

int StatusManager::remainingOfflineQuestionCount() const
{
    const int answered = SessionData::practiceData().getAnsweredQuestionCount(currentProductId());
    return int(std::max(0.0, SessionData::settings().generalOfflineQuestionCount - answered));
}

bool StatusManager::offlineInReserve() const
{
    return remainingOfflineQuestionCount() <= SessionData::settings().generalOfflineReserveCount();
}

QString StatusManager::remainingOfflineQuestionTextKey() const
{
    const int count = remainingOfflineQuestionCount();
    if (count == 0)
        return u"OfflineMode.NoMoreQuestions.Title"_s;
    if (count == 1)
        return u"OfflineMode.OneMoreQuestions.Title"_s;
    if (offlineInReserve())
        return u"OfflineMode.ReserveQuestions.Title"_s;
    return count > SessionData::settings().generalOfflineFullCount() ? u"Loading.Refuelled"_s
                                                                     : u"OfflineMode.Questions.Title"_s;
}

void StatusManager::notifyRemainingOfflineQuestionCountChanged(bool check)
{
    if (!offlineMode())
        return;
    emit offlineModeQuestionCountChanged();
    if (!check)
        return;
    const auto last = std::exchange(m_lastRemainingOfflineQuestionCount, remainingOfflineQuestionCount());
    if (offlineInReserve() && last && *last > SessionData::settings().generalOfflineReserveCount())
        handleNoOfflineQuestions({}, false, false);
}

void StatusManager::handleNoOfflineQuestions(const std::function<void()> &retry, bool notEnough,
                                             bool notSupported)
{
    QString message = currentProductId() == Enum::PRODUCT_ASK_GRID ? u"corvel.OfflineMode.NoMoreQuestions"_s
                                                                   : u"OfflineMode.NoMoreQuestions"_s;
    QString title = remainingOfflineQuestionTextKey();
    if (notEnough) {
        title = u"OfflineMode.NotEnoughQuestions"_s;
    } else if (notSupported) {
        title = u"OfflineMode.NotSupported.Title"_s;
        message = u"OfflineMode.NotSupported"_s;
    }
    MessageRequest request;
    request.message = getText(message);
    request.title = getText(title, QString::number(remainingOfflineQuestionCount()));
    request.icon = offlineInReserve() || notEnough ? MessageRequest::Icon::FuelGaugeReserve
                                                   : MessageRequest::Icon::FuelGauge;
    request.yesLabel = getText(u"Command.GoOnline"_s);
    request.noLabel = getText(u"Command.Close"_s);
    request.yes = [this, retry] {
        setOfflineMode(false);
        SessionData::practiceData().submit(
            [retry](bool confirmed) {
                if (confirmed && retry)
                    retry();
            },
            true, true);
    };
    IScreenServices::instance().showMessage(request);
}

bool StatusManager::supportsOfflineMode(bool withMedia, bool inThisState) const
{
    const ConfigContainer &config = SessionData::config();
    const SettingContainer &settings = SessionData::settings();
    const Student &student = SessionData::student();
    if (config.tarnwickMR() || !settings.generalOfflineModeEnabled || !config.mobile)
        return false;
    if (withMedia && hasUncachedItems(false) && !student.hasHopscot() && !student.hasSweepStake())
        return false;
    if (settings.studentTheoreticalTestPassed())
        return false;
    return !inThisState || currentState().isNull() || isAt(Screen::Offline);
}

bool StatusManager::hasUncachedItems(bool withoutQuestionVideos) const
{
    const auto isIncomplete = [](int product, bool withoutVideos) {
        const MediaCacheContainer &media = SessionData::getMediaCacheByProductId(product);
        return !media.isLoaded() || media.hasUncachedItems(withoutVideos);
    };
    const Student &student = SessionData::student();
    return (student.hasTarnwick() && isIncomplete(Enum::PRODUCT_TARNWICK, withoutQuestionVideos)) ||
           (student.hasBrindleCheck() && isIncomplete(Enum::PRODUCT_BGQ, false));
}

#include "moc_StatusManager.cpp"
