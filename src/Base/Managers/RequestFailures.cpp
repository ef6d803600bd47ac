#include "RequestFailures.h"

#include "Accessors.h"
#include "AccountErrands.h"
#include "ConfigContainer.h"
#include "DocumentUploads.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Student.h"

#include <QHash>

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;
using Icon = MessageRequest::Icon;

namespace {

/// What the page was asked for by that the service did not find; null when it was not asked for a page.
QString failedInfoPage()
{
    const GetDataRequest &get = requests().requests().front()->getData();
    for (const auto &[key, id] : {std::pair(get.InfoPageKey(), get.InfoPageId()),
                                  std::pair(get.NVInfoPageKey(), get.NVInfoPageId())}) {
        if (!key.isNull())
            return key;
        if (!std::isnan(id))
            return StringUtil::fromNumber(id);
    }
    return {};
}

void cancelRequest()
{
    // The way in goes on without what is missing still.
    const bool isEntering = status().isEntering();
    status().resetRequestManager();
    if (isEntering)
        return;
    if (status().currentState().isNull()) {
        // A presenting host has no log-in screen.
        if (config().isPresentation())
            return;
        status().giveUpLogin();
        status().showLogin();
    } else if (status().isAt(Screen::Login) && student().isDataLoaded()) {
        // The log-in was given up half-way: the next student must not send this one's answers.
        status().giveUpLogin();
    }
}

/// A candidate waits for the result of the exam, and can do nothing about the failure. The exam terminal
/// sends the exam later.
bool isFinishingAtTerminal()
{
    return edition().isExamTerminal && std::ranges::any_of(requests().requests(), [](const Request *request) {
               return request->eventType() == RequestEvent::SAVED_ANSWERS;
           });
}

void startOfflineMode()
{
    const bool isEntering = status().isEntering();
    // Whoever hears that a request is dropped must not make another.
    status().setOfflineMode(true);
    status().resetRequestManager();
    if (status().currentState().isNull() && !isEntering)
        emit status().startedOffline();
}

QString getErrorTitle(int code)
{
    if (code == Enum::DOTNET_ENetTimeOut || code == Enum::FLEX_HttpServiceNotReady ||
        code == Enum::FLEX_HttpServiceFailed || code == Enum::FLEX_NetworkLogin)
        return getText("Error.Connection.Title"_L1);
    return u"%1 (%2)"_s.arg(getText("Error.InternalServer.Title"_L1)).arg(code);
}

void askForRetry(int code, const QString &message, const std::function<void()> &retry)
{
    // Asking may bring the stored student into the session, and with him the language of all texts.
    const bool mayGoOffline =
        status().supportsOfflineMode({.inThisState = true}) && requests().pendingRequestSupportsOfflineMode();
    const bool tellsReason = code == Enum::DOTNET_ServiceUnavailable && !message.isEmpty();
    MessageRequest box{.message = tellsReason ? message : RequestFailures::getErrorMessage(code),
                       .icon = Icon::SadSmiley,
                       .title = getErrorTitle(code),
                       .yesLabel = getText("Command.Retry"_L1),
                       .noLabel = getText("Command.Close"_L1),
                       .yes = retry,
                       .no = cancelRequest};
    // The address of a film fails without a request.
    const auto &waiting = requests().requests();
    if (!waiting.empty() && waiting.front()->carriesWork())
        box.message += "\r\n"_L1 + getText("Error.Connection.Kept"_L1);
    if (screen().isClosing()) {
        box.noLabel = getText("TopMenu.Exit"_L1);
        box.no = [] { screen().finishExit(); };
    } else if (mayGoOffline) {
        if (!status().supportsOfflineMode({.withMedia = true, .inThisState = true})) {
            box.message += "\r\n"_L1 + getText("OfflineMode.MediaCacheHint"_L1);
        } else {
            box.no = startOfflineMode;
            if (status().currentState() == Enum::STATE_ProductSelection) {
                // The choice of a product says nothing about offline mode.
            } else if (status().remainingOfflineQuestionCount() == 0) {
                box.noLabel = getText("Command.StayOffline"_L1);
            } else {
                box.message += "\r\n"_L1 + getText("OfflineMode.CommonHint"_L1);
                box.noLabel = getText("Command.LearnTheoryOffline"_L1);
            }
        }
    }
    screen().showMessage(box);
}

} // namespace

void RequestFailures::handle(int code, const QString &message, const std::function<void()> &retry)
{
    if (isFinishingAtTerminal())
        return status().resetRequestManager();
    switch (code) {
    case Enum::DOTNET_LoginInvalid:
        AccountErrands::onLogInRefused();
        [[fallthrough]];
    case Enum::DOTNET_LoginExpired:
    case Enum::DOTNET_LoginLocked:
    case Enum::DOTNET_LoginAccessDenied:
    case Enum::DOTNET_QuestionMaterialVersionNotAvailable:
        status().resetRequestManager();
        // A candidate finishes the exam without a session. Otherwise the login screen tells the reason.
        if (!edition().isExamTerminal || !status().isAt(Screen::AnyExam))
            status().returnToLogin();
        break;
    case Enum::FLEX_OtherAccount:
        status().resetRequestManager();
        status().returnToLogin();
        showError(getErrorMessage(code));
        break;
    case Enum::DOTNET_QuestionNotFound:
    case Enum::DOTNET_QuestionNotAvailable:
        status().resetRequestManager();
        if (!screen().showQuestionNotFound())
            showError(getErrorMessage(code));
        break;
    case Enum::DOTNET_InfoPageNotFound: {
        const QString page = failedInfoPage();
        status().resetRequestManager();
        if (!page.isNull())
            showMessage(StringUtil::fill(getErrorMessage(code), page));
        break;
    }
    case Enum::DOTNET_ClientCountExceeded:
    case Enum::DOTNET_PreTestServerNotFound:
    case Enum::DOTNET_ShowTeacherAreaFailed:
    case Enum::DOTNET_LoginExists:
    case Enum::DOTNET_EmailAddressNotValid:
    case Enum::DOTNET_UsernameExists:
    case Enum::DOTNET_InvalidPassword:
    case Enum::FLEX_NotProtected:
        cancelRequest();
        // Whoever is leaving has no use for it.
        if (!screen().isClosing())
            showError(getErrorMessage(code));
        break;
    case Enum::FLEX_TcpServiceConnectionLost:
        screen().showMessage(
            {.message = getErrorMessage(code), .icon = Icon::Error, .yes = retry, .no = cancelRequest});
        break;
    default:
        askForRetry(code, message, retry);
    }
}

void RequestFailures::stopWaiting()
{
    screen().completePreloader();
    // Who takes a document back has decided. Else there may be more to choose from than to do without.
    if (!DocumentUploads::instance().cancel() &&
        (screen().isClosing() || status().supportsOfflineMode({.withMedia = true, .inThisState = true})))
        requests().giveUp();
    // The wait may be for no request, but for the address of a film.
    if (status().isLoading())
        cancelRequest();
}

QString RequestFailures::getErrorMessage(int code)
{
    switch (code) {
    case Enum::DOTNET_LoginInvalid:
        return getText(status().pretestSystemActive() ? "Error.LoginInvalid"_L1 : "Login.IncorrectData"_L1);
    case Enum::DOTNET_LoginLocked:
        return getText(edition().clientBrand ? "corvel.Error.LoginDeleted"_L1 : "Error.LoginLocked"_L1);
    case Enum::FLEX_TcpServiceConnectionLost:
        return getText("Error.TcpServerConnectionLost"_L1) + "\r\n"_L1 + getText("Error.Retry"_L1);
    }
    static const QHash<int, QLatin1String> keys{
        {Enum::DOTNET_Failed, "Error.InternalServer"_L1},
        {Enum::DOTNET_ServiceUnavailable, "Error.InternalServer"_L1},
        {Enum::DOTNET_LoginAccessDenied, "Error.LoginAccessDenied"_L1},
        {Enum::DOTNET_LoginExists, "corvel.error.mailaddressfound"_L1},
        {Enum::DOTNET_EmailAddressNotValid, "corvel.error.mailaddress"_L1},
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
        {Enum::FLEX_NetworkLogin, "Error.NetworkLogin"_L1},
        {Enum::FLEX_AnswerTooLong, "Error.AnswerTooLong"_L1},
        {Enum::FLEX_NotProtected, "Error.ServiceNotProtected"_L1},
        {Enum::FLEX_OtherAccount, "Error.OtherAccount"_L1},
    };
    if (const auto key = keys.constFind(code); key != keys.constEnd())
        return getText(*key);
    return getTextOr(u"Error.%1"_s.arg(code), u"Error.InternalServer"_s);
}
