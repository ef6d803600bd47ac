#include "ApplicationCommands.h"

#include "BlendedLearningContainer.h"
#include "ConfigContainer.h"
#include "DataProviderBase.h"
#include "DocumentStatusContainer.h"
#include "DocumentUrlResponse.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IHostPage.h"
#include "IRatingPrompt.h"
#include "IScreenServices.h"
#include "IViewer.h"
#include "Log4Flex.h"
#include "PracticalPackageContainer.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "VideoMenuElement.h"
#include "Vimeo.h"

#include <QCoreApplication>
#include <QJsonDocument>

using namespace Qt::StringLiterals;

namespace {

IScreenServices &screen()
{
    return IScreenServices::instance();
}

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

/// Opens the page that the function makes of the token.
void openWithToken(const QString &key, const QString &parameter, const QObject *context,
                   const std::function<QString(const QString &token)> &page)
{
    Request *request = RequestManager::instance().requestToken(key, parameter);
    QObject::connect(request, &Request::done, context, [request, page] {
        const RequestEvent &answer = request->event();
        if (!answer.tokenUrl().isEmpty())
            return RequestManager::instance().openWithToken(QUrl(page(answer.tokenUrl())));
        const QString reason = answer.errorMessage();
        showError(reason.isEmpty() ? getText("Error.InternalServer") : reason);
    });
}

/// What is put behind the address must not lead anywhere else: whoever serves the page gets the student's
/// token.
bool isBelow(const QUrl &page, const QUrl &address)
{
    const auto plain = [](const QUrl &url) {
        return url.adjusted(QUrl::RemoveQuery | QUrl::RemoveFragment | QUrl::NormalizePathSegments);
    };
    const QUrl base = plain(address);
    const QUrl target = plain(page);
    // Browsers take a backslash for a slash.
    return page.isValid() && !page.path(QUrl::FullyDecoded).contains(u'\\') &&
           target.adjusted(QUrl::RemovePath) == base.adjusted(QUrl::RemovePath) &&
           target.path().startsWith(base.path());
}

void refuseCourse(const QString &course)
{
    Log4Flex::error(u"The course '%1' leads away from the address of the courses."_s.arg(course));
    showError(getText("Error.InternalServer"));
}

} // namespace

ApplicationCommands::ApplicationCommands()
{
    connect(&StatusManager::instance(), &StatusManager::stateChanged, this, [this](const QString &state) {
        if (state == Enum::STATE_Login || state == Enum::STATE_LoginMidway)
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

// The way out

void ApplicationCommands::exit(bool logOff)
{
    m_logOff = logOff;
    MessageRequest question{.message = getText(logOff ? "Exit.LogOff" : "Exit.Program"),
                            .icon = MessageRequest::Icon::Question};
    if (SessionData::config().tarnwickMR())
        question.icon = MessageRequest::Icon::None;
    question.yes = [this] {
        m_isClosing = true;
        save([this] { finishExit(); });
    };
    screen().showMessage(question);
}

void ApplicationCommands::saveChanges()
{
    if (PracticeQuestionContainer *run = currentRun()) {
        run->saveCurrentAnswer();
        run->updateStatusContainer(false);
    }
    StatusManager::instance().setOfflineMode(false);
}

void ApplicationCommands::save(const std::function<void()> &then)
{
    saveChanges();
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

void ApplicationCommands::finishExit()
{
    if (SessionData::config().useExternalInterface && IHostPage::instance())
        IHostPage::instance()->call(m_logOff ? u"LogOff"_s : u"FinishExit"_s, {});
    else
        StatusManager::instance().returnToLogin();
}

// Films

void ApplicationCommands::playVideo(qint64 mediaItemLanguageId, const Video &video)
{
    RequestManager::instance().loadURL(mediaItemLanguageId, this, [=](const QUrl &address) {
        QVariantMap properties{{u"source"_s, address},
                               {u"title"_s, video.title},
                               {u"allowControlBar"_s, video.allowControlBar},
                               {u"allowClose"_s, video.allowClose},
                               {u"level"_s, video.level},
                               {u"mediaItemLanguageId"_s, mediaItemLanguageId}};
        if (video.questionId)
            properties.insert(u"questionId"_s, *video.questionId);
        screen().showPopUp(u"VideoPopUpElement"_s, properties);
    });
}

void ApplicationCommands::playQuestionVideo(qint64 mediaItemLanguageId, const QString &title, bool allowClose,
                                            const std::function<void()> &started)
{
    RequestManager::instance().loadURL(mediaItemLanguageId, this, [=](const QUrl &address) {
        screen().showPopUp(u"QuestionVideoPopUpElement"_s, {{u"source"_s, address},
                                                            {u"title"_s, title},
                                                            {u"allowClose"_s, allowClose},
                                                            {u"started"_s, QVariant::fromValue(started)}});
    });
}

bool ApplicationCommands::playExternalVideo(const QUrl &address, const QString &title,
                                            const std::function<void()> &whenClosed)
{
    return screen().showPopUp(
        u"IntroVideoPopupElement"_s,
        {{u"source"_s, address}, {u"title"_s, title}, {u"whenClosed"_s, QVariant::fromValue(whenClosed)}});
}

void ApplicationCommands::playVideMenu(const std::shared_ptr<VideoMenuElement> &element,
                                       const std::function<void()> &closed)
{
    const double film = element->videoId();
    // The student goes on without it.
    if (qIsNaN(film))
        return FrameClock::instance().callLater(this, closed);
    RequestManager::instance().loadURL(qint64(film), this, [this, element, closed](const QUrl &address) {
        // The student may have left the package meanwhile.
        if (SessionData::practicalPackage().currentElement() == element)
            showVideoMenu(address, element, closed);
    });
}

void ApplicationCommands::showVideoMenu(const QUrl &address, const std::shared_ptr<VideoMenuElement> &element,
                                        const std::function<void()> &closed)
{
    screen().showPopUp(u"VideoMenuPopUpElement"_s, {{u"source"_s, address},
                                                    {u"videoMenu"_s, QVariant::fromValue(element)},
                                                    {u"closeHandler"_s, QVariant::fromValue(closed)}});
}

void ApplicationCommands::playIntroVideo(const QObject *context, const std::function<void()> &shown)
{
    const SettingContainer &settings = SessionData::settings();
    const bool hasCalendar = IDrivingSchool::instance().hasCalendar();
    const QString id =
        SessionData::student().hasRoadlens()
            ? (hasCalendar ? settings.vimeoSummitRlCalendarIntroId : settings.vimeoSummitRlIntroId)
            : (hasCalendar ? settings.vimeoSummitCalendarIntroId : settings.vimeoSummitIntroId);
    Vimeo::findFile(Vimeo::listOf(id), isIOS() ? u"hls"_s : u"hd"_s, context,
                    [this, shown](const QString &link) {
                        if (playExternalVideo(QUrl(link), {}))
                            shown();
                    });
}

// Courses

void ApplicationCommands::startBlendedLearning(const QString &rootDocument,
                                               std::optional<int> votingElementId, const QString &votingCode,
                                               const QString &activityId)
{
    const QString address = SessionData::settings().uriBlendedLearning();
    const QString course = address + rootDocument;
    if (rootDocument.contains(u'?') || rootDocument.contains(u'#') || !isBelow(QUrl(course), QUrl(address)))
        return refuseCourse(rootDocument);
    QJsonObject actor{{u"name"_s, SessionData::student().name()},
                      {u"user"_s, RequestManager::instance().dataProvider()->login()}};
    if (votingElementId)
        actor.insert(u"vid"_s, *votingElementId);
    if (!votingCode.isNull())
        actor.insert(u"vcode"_s, votingCode);
    m_actor = actor;
    openWithToken(u"TOKEN_BlendedLearning"_s, course, this, [=](const QString &token) {
        const QByteArray learner = QJsonDocument(actor).toJson(QJsonDocument::Compact);
        QString page = course + "?endpoint="_L1 + SessionData::settings().uriLRS() + "&auth="_L1 + token +
                       "&actor="_L1 + QString::fromLatin1(learner.toPercentEncoding());
        if (!activityId.isNull())
            page += "&activity_id=http://"_L1 + activityId;
        return page;
    });
}

void ApplicationCommands::startBlendedLearningOnWebTraining(const QString &courseKey)
{
    openWithToken(u"TOKEN_BlendedLearning_Html"_s, {}, this, [courseKey](QString page) {
        const QString placeholder = u"[pCourseId]"_s;
        const qsizetype place = page.indexOf(placeholder);
        if (place < 0)
            return page;
        const QUrl training(page.left(place));
        page.replace(place, placeholder.size(), QString::fromLatin1(QUrl::toPercentEncoding(courseKey)));
        return isBelow(QUrl(page), training) ? page : QString();
    });
}

bool ApplicationCommands::onBlendedLearningCommand(const QString &command)
{
    const std::pair<QString, std::function<void(const QString &)>> commands[] = {
        {u"#Module"_s, [this](const QString &key) { startModule(key); }},
        {u"#Video"_s, [this](const QString &key) { playCourseVideo(key); }},
        {u"#External"_s,
         [](const QString &address) {
             screen().openAddress(QUrl(QUrl::fromPercentEncoding(address.toUtf8())));
         }},
        {u"#RefreshStatus"_s,
         [](const QString &) {
             RequestManager::instance().loadBlendedLearning(Enum::BLENDED_LEARNING_ProfessionalDriver);
         }},
    };
    for (const auto &[name, carryOut] : commands) {
        if (command.startsWith(name)) {
            carryOut(command.mid(name.size()));
            return true;
        }
    }
    return false;
}

void ApplicationCommands::startModule(const QString &courseKey)
{
    const bool isVoting = StatusManager::instance().isIn({Enum::STATE_VotingWithBlendedLearning});
    const auto course = SessionData::blendedLearning().getCourse(courseKey, !isVoting);
    if (!course)
        return;
    const QJsonValue votingElement = m_actor.value(u"vid"_s);
    startBlendedLearning(course->rootDocument,
                         votingElement.isDouble() ? std::optional(votingElement.toInt()) : std::nullopt,
                         m_actor.value(u"vcode"_s).toString());
}

void ApplicationCommands::playCourseVideo(const QString &videoKey)
{
    const auto video = SessionData::blendedLearning().getVideo(videoKey);
    if (!video || video->url.isEmpty() ||
        !playExternalVideo(QUrl(video->url), video->title, [this] { showBlendedLearning(); }))
        return;
    callInXSeconds(0.5, this, [this] { hideBlendedLearning(); });
}

// Documents

void ApplicationCommands::onDocumentClick(const std::shared_ptr<Document> &document)
{
    if (SessionData::documentStatus().isDocumentUploaded(*document)) {
        if (!document->present())
            return showErrorMessage(getText("ShowDocument.Processing"));
        // The student may have it without a copy at the school.
        if (!document->canDowload() || !SessionData::settings().isCloudCustomer ||
            DrivingSchool::refusesOffline([this, document] { onDocumentClick(document); }))
            return;
        document->setOpened(true);
        return getDocumentUrl(document->id());
    }
    if (!document->canUpload())
        return;
    const IViewer *viewer = IViewer::instance();
    if (!viewer || !viewer->hasScreen(Enum::STATE_UploadDocuments)) {
        screen().showPopUp(u"UploadDocumentView"_s, {{u"uploadDocument"_s, QVariant::fromValue(document)}});
        return;
    }
    m_documentManager.setCurrentDocument(document);
    StatusManager::instance().goToState(Enum::STATE_UploadDocuments);
}

void ApplicationCommands::getDocumentUrl(const QString &documentId)
{
    const Request *request = RequestManager::instance().requestDocumentUrl(documentId);
    connect(request, &Request::done, this, [this, request, documentId] {
        const DocumentUrlResponse document(documentId, request->event());
        if (document.url().isEmpty())
            return;
        if (!document.dataType())
            return showErrorMessage(getText("ShowDocument.TypeError"));
        try {
            m_documentManager.showDocument(document);
        } catch (const std::exception &error) {
            showErrorMessage(getText("ShowDocument.Error") + QString::fromUtf8(error.what()));
        }
    });
}

// Ratings

bool ApplicationCommands::wouldShowRateBox() const
{
    return m_ratingPrompt && SessionData::settings().studentShowRateBox &&
           !m_ratingPrompt->hasRatedCurrentVersion() && m_ratingPrompt->ratingConditionsMet();
}

void ApplicationCommands::showRateBox(const std::function<void()> &answered)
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

bool ApplicationCommands::deleteAccountAvailable() const
{
    return SessionData::config().mobile && isIOS();
}

void ApplicationCommands::deleteAccount()
{
    const auto askService = [this] {
        Request *request = RequestManager::instance().deleteAccount();
        connect(request, &Request::done, this, [this] {
            // Answers that are still to be sent have nowhere to go.
            finishExit();
            emit accountDeleted(true);
        });
        connect(request, &Request::failed, this, [this, request] {
            const int code = request->event().resultCode();
            Log4Flex::error(StatusManager::instance().getErrorMessage(code));
            emit accountDeleted(false);
        });
    };
    screen().showMessage({.message = getText("General.DeleteAccount"),
                          .icon = MessageRequest::Icon::Question,
                          .yesLabel = getText("Button.DeleteAccount"),
                          .noLabel = getText("MessageBox.Cancel"),
                          .yes = askService,
                          .no = [this] { emit accountDeleted(false); }});
}

void ApplicationCommands::printLearningState()
{
    if (IHostPage::instance())
        IHostPage::instance()->call(u"PrintAchievementCheckReport"_s, {});
}

#include "moc_ApplicationCommands.cpp"
