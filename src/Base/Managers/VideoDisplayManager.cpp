/*
 * Sets up the one video display and lets the start go on once its plug-in has answered.
 */
#include "VideoDisplayManager.h"

#include "GetText.h"
#include "IScreenServices.h"
#include "IVideoDisplay.h"
#include "Log4Flex.h"

using namespace Qt::StringLiterals;

// Both are defined here because the unique_ptr needs the full IVideoDisplay type, which the header
// only declares.
VideoDisplayManager::VideoDisplayManager() = default;
VideoDisplayManager::~VideoDisplayManager() = default;

VideoDisplayManager &VideoDisplayManager::instance()
{
    // Never deleted: the display belongs to a window that may be gone by then.
    static auto *const manager = new VideoDisplayManager;
    return *manager;
}

void VideoDisplayManager::initialize(std::unique_ptr<IVideoDisplay> display, const QString &plugin)
{
    m_videoDisplay = std::move(display);
    m_videoDisplay->setBufferTime(5);
    m_videoDisplay->setAutoRewind(false);
    m_videoDisplay->loadPlugin(plugin, [this](bool success) {
        if (!success) {
            const QString key = u"Error.LoadAdaptiveStreamingPluginFailed"_s;
            showError(getText(key));
            Log4Flex::error(key);
        }
        // Also after a failure, so that a missing plug-in does not stop the start.
        emit complete();
    });
}

#include "moc_VideoDisplayManager.cpp"
