/*
 * Forwards video calls by name to an injected function and hands the end of playback back to the
 * caller.
 */
#include "NativeVideo.h"

#include <utility>

using namespace Qt::StringLiterals;

NativeVideo::NativeVideo(Extension extension) : m_extension(std::move(extension)) {}

bool NativeVideo::isSupported() const
{
    return m_extension && m_extension(u"isSupported"_s, {}).toBool();
}

int NativeVideo::androidAPILevel() const
{
    return m_extension ? m_extension(u"getAndroidAPILevel"_s, {}).toInt() : -1;
}

bool NativeVideo::playVideo(const QString &path, bool showControls, bool showCloseButton, bool isTablet,
                            Callback callback)
{
    if (!m_extension)
        return false;
    // Stored before the call, so that an end reported during it finds its callback.
    m_callback = std::move(callback);
    return m_extension(u"playVideo"_s, {path, showControls, showCloseButton, isTablet}).toBool();
}

void NativeVideo::onStatus(const QString &code, const QString &level)
{
    if (code != "PLAYBACK_DID_FINISH"_L1)
        return;
    // The member is emptied before the call, so the callback can start another film without its
    // new callback being lost.
    if (const Callback callback = std::exchange(m_callback, {}))
        callback(level);
}
