#include "WayOut.h"

#include "Accessors.h"
#include "AccountErrands.h"
#include "ConfigContainer.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IHostPage.h"
#include "IRatingPrompt.h"
#include "IScreenServices.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "VarnApplication.h"

#include <QCoreApplication>

#include <utility>

using namespace Qt::StringLiterals;

namespace {

/// What the student is answering; null in all other states.
PracticeQuestionContainer *currentRun()
{
    if (status().isIn({Enum::STATE_Question}))
        return &SessionData::practiceQuestions();
    if (status().isAt(Screen::Exam))
        return &SessionData::examSimulation();
    return nullptr;
}

void saveAndSend(const std::function<void()> &then)
{
    WayOut::saveChanges();
    if (!student().isDataLoaded())
        return then();
    DrivingSchool::sendChanges();
    // Changed settings travel with any request. Without anything to send nobody has to wait for the service.
    const bool isSaving = requests().isSaving() || !settings().pendingSettings().text.isNull();
    SessionData::practiceData().submit([then](bool) { then(); }, {.isShown = true, .isForced = isSaving});
}

} // namespace

WayOut::WayOut()
{
    connect(&status(), &StatusManager::stateChanged, this, [this](const QString &state) {
        if (Screen::is(state, Screen::Login))
            m_isClosing = false;
    });
    // Closing the window asks nothing. The next log-in sends what the device keeps.
    connect(qApp, &QCoreApplication::aboutToQuit, this, [] {
        if (PracticeQuestionContainer *run = currentRun()) {
            run->saveCurrentAnswer();
            run->updateStatusContainer({.interim = true});
        }
    });
}

void WayOut::exit(bool logOff)
{
    m_logOff = logOff;
    screen().showMessage({.message = getText(logOff ? "Exit.LogOff" : "Exit.Program"),
                          .icon = MessageRequest::Icon::Question,
                          .yes = [this] {
                              m_isClosing = true;
                              saveAndSend([this] {
                                  // What the service does not take stays on the device, and keeps nobody
                                  // here. The student may have left by then.
                                  if (m_isClosing)
                                      finishExit();
                              });
                          }});
}

void WayOut::saveChanges()
{
    if (PracticeQuestionContainer *run = currentRun()) {
        run->saveCurrentAnswer();
        run->updateStatusContainer();
    }
    status().setOfflineMode(false);
}

void WayOut::finishExit()
{
    if (config().useExternalInterface && IHostPage::instance())
        IHostPage::instance()->call(m_logOff ? u"LogOff"_s : u"FinishExit"_s, {});
    else
        status().returnToLogin();
}

// Ratings

bool WayOut::wouldShowRateBox() const
{
    return m_ratingPrompt && settings().studentShowRateBox && !m_ratingPrompt->hasRatedCurrentVersion() &&
           m_ratingPrompt->ratingConditionsMet();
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
    return config().mobile && VarnApplication::isIOS();
}

void WayOut::deleteAccount()
{
    if (status().refusesOffline(this, [this] { deleteAccount(); }))
        return;
    const auto askService = [this] {
        // While the question stood there, the student may have chosen to learn on without the service.
        if (status().offlineMode())
            return deleteAccount();
        const pugi::xml_document details = AccountErrands::deletionDetails();
        AccountErrands::deletion.run(
            details.document_element(), this,
            [this, account = student().accountKey()](const Errand::Finding &finding) {
                const bool isDeleted = finding.outcome == Errand::Finding::Done;
                if (isDeleted) {
                    status().resetLastError();
                    finishExit();
                    AccountErrands::forgetAccount(account);
                }
                emit accountDeleted(isDeleted);
            });
    };
    screen().showMessage({.message = getText("General.DeleteAccount"),
                          .icon = MessageRequest::Icon::Question,
                          .yesLabel = getText("Button.DeleteAccount"),
                          .noLabel = getText("MessageBox.Cancel"),
                          .yes = askService,
                          .no = [this] { emit accountDeleted(false); }});
}

#include "moc_WayOut.cpp"
