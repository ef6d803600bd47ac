#include "DemoSession.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "FileUtil.h"
#include "FrameClock.h"
#include "IKeychain.h"
#include "MediaCacheContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThread>

using namespace Qt::StringLiterals;

/// False when it does not happen. Frames go on, whether the clock runs or stands still.
static bool waitFor(const std::function<bool()> &happened)
{
    const QDeadlineTimer deadline(std::chrono::seconds(20));
    while (!happened()) {
        if (deadline.hasExpired())
            return false;
        QCoreApplication::processEvents();
        FrameClock::instance().advance();
        QThread::usleep(100);
    }
    return true;
}

DemoSession::DemoSession(const QString &login)
{
    FileUtil::setApplicationStorageDirectory(m_folder.filePath(u"device"_s));
    if (!m_service.start())
        qFatal("The learning service does not start");
    SessionData::config().set(u"httpServiceUrl"_s, m_service.descriptionAddress());
    SessionData::config().set(u"httpEvalServiceUrl"_s, m_service.questionnaireAddress());
    SessionData::config().set(u"httpVotingServiceUrl"_s, m_service.votingAddress());
    SessionData::config().set(u"votingImageURL"_s, m_service.votingPictures());
    SessionData::stringTable().setStringTableCache(&m_texts);
    if (SessionData::edition().multilingual)
        SessionData::stringTable().setStringTableOverrideCache(&m_editionTexts);
    MediaCacheContainer::initialize(&m_media);

    StatusManager &status = StatusManager::instance();
    RequestManager &requests = RequestManager::instance();
    requests.initialize(&status);
    // What follows a session is connected once.
    static NoKeychain keychain;
    [[maybe_unused]] static const bool started = (status.startup(keychain), true);
    status.showLogin();
    const QString name = login.isNull() ? QString(LearningService::DemoLogin) : login;
    requests.performLogin(name, name, false);
    if (!waitFor([&] {
            return status.isIn(
                {Enum::STATE_StartScreen, Enum::STATE_CalendarStartScreen, Enum::STATE_ProductSelection});
        }))
        qFatal("The demo student cannot log in");
}

DemoSession::~DemoSession()
{
    StatusManager &status = StatusManager::instance();
    status.logOff({.keepsLogin = true});
    status.clearStates();
    FrameClock::instance().advance(3);
    SessionData::stringTable().setStringTableCache(nullptr);
    SessionData::stringTable().setStringTableOverrideCache(nullptr);
    MediaCacheContainer::initialize(nullptr);
    FileUtil::setApplicationStorageDirectory({});
}
