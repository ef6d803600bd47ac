#include "WayOut.h"

#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IHostPage.h"
#include "IRatingPrompt.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "UnsentChanges.h"
#include "VarnApplication.h"

#include <QCoreApplication>

using namespace Qt::StringLiterals;

namespace {

/// What the student is answering; null in all other states.
PracticeQuestionContainer *currentRun()
{
    const StatusManager &status = StatusManager::instance();
    if (status.isIn({Enum::STATE_Question}))
        return &SessionData::practiceQuestions();
    if (status.isAt(Screen::Exam))
        return &SessionData::examSimulation();
    return nullptr;
}

void saveAndSend(const std::function<void()> &then)
{
    WayOut::saveChanges();
    if (!SessionData::student().isDataLoaded())
        return then();
    SessionData::practiceData().submit(
        [then](bool confirmed) {
            // Else the student has been asked, and has chosen what follows.
            if (confirmed)
                then();
        },
        true, true);
}

} // namespace

WayOut::WayOut()
{
    connect(&StatusManager::instance(), &StatusManager::stateChanged, this, [this](const QString &state) {
        if (Screen::is(state, Screen::Login))
            m_isClosing = false;
    });
    // Closing the window asks nothing. The next log-in sends what the device keeps.
    connect(qApp, &QCoreApplication::aboutToQuit, this, [] {
        if (PracticeQuestionContainer *run = currentRun()) {
            run->saveCurrentAnswer();
            run->updateStatusContainer(true);
        }
    });
}

void WayOut::exit(bool logOff)
{
    m_logOff = logOff;
    IScreenServices::instance().showMessage({.message = getText(logOff ? "Exit.LogOff" : "Exit.Program"),
                                             .icon = MessageRequest::Icon::Question,
                                             .yes = [this] {
                                                 m_isClosing = true;
                                                 saveAndSend([this] { finishExit(); });
                                             }});
}

void WayOut::saveChanges()
{
    if (PracticeQuestionContainer *run = currentRun()) {
        run->saveCurrentAnswer();
        run->updateStatusContainer(false);
    }
    StatusManager::instance().setOfflineMode(false);
}

void WayOut::finishExit()
{
    if (SessionData::config().useExternalInterface && IHostPage::instance())
        IHostPage::instance()->call(m_logOff ? u"LogOff"_s : u"FinishExit"_s, {});
    else
        StatusManager::instance().returnToLogin();
}

// Ratings

bool WayOut::wouldShowRateBox() const
{
    return m_ratingPrompt && SessionData::settings().studentShowRateBox &&
           !m_ratingPrompt->hasRatedCurrentVersion() && m_ratingPrompt->ratingConditionsMet();
}

void WayOut::showRateBox(const std::function<void()> &answered)
{
    m_ratingPrompt->show({.title = getText("RateBox.Title"),
                          .message = getText("RateBox.Message"),
                          .rateNow = getText("RateBox.RateNow"),
                          .decline = getText("RateBox.Decline"),
                          .neverAgain = getText("RateBox.NeverAgain")},
                         [answered](const QString &outcome) {
                             if (outcome != IRatingPrompt::PROMPT_DISPLAYED)
                                 answered();
                         });
}

// The account

bool WayOut::deleteAccountAvailable()
{
    return SessionData::config().mobile && VarnApplication::isIOS();
}

void WayOut::deleteAccount()
{
    if (StatusManager::instance().refusesOffline(this, [this] { deleteAccount(); }))
        return;
    const auto askService = [this] {
        // While the question stood there, the student may have chosen to learn on without the service.
        if (StatusManager::instance().offlineMode())
            return deleteAccount();
        Request *request = RequestManager::instance().deleteAccount();
        connect(request, &Request::done, this, [this, account = SessionData::student().accountKey()] {
            // Answers that are still to be sent have nowhere to go.
            UnsentChanges::instance().removeAccount(account);
            finishExit();
            emit accountDeleted(true);
        });
        connect(request, &Request::failed, this, [this, request] {
            const int code = request->event().resultCode();
            Log4Flex::error(StatusManager::instance().getErrorMessage(code));
            emit accountDeleted(false);
        });
    };
    IScreenServices::instance().showMessage({.message = getText("General.DeleteAccount"),
                                             .icon = MessageRequest::Icon::Question,
                                             .yesLabel = getText("Button.DeleteAccount"),
                                             .noLabel = getText("MessageBox.Cancel"),
                                             .yes = askService,
                                             .no = [this] { emit accountDeleted(false); }});
}

#include "moc_WayOut.cpp"
