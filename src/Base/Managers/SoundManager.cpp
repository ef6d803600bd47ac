#include "SoundManager.h"

#include "Accessors.h"
#include "ISoundOutput.h"
#include "Log4Flex.h"
#include "SettingContainer.h"
#include "WebAddress.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

void logCount(const QString &what, int count)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"%1, new count: %2"_s.arg(what).arg(count));
}

} // namespace

SoundManager &SoundManager::instance()
{
    // Never deleted: screens may still stop their sounds while the app ends.
    static auto *const manager = new SoundManager;
    return *manager;
}

void SoundManager::initialize(ISoundOutput *output)
{
    m_preparedSound.reset();
    m_preparedAddress = {};
    m_channels.clear();
    m_output = output;
}

void SoundManager::playEmbedded(const QUrl &sound)
{
    play(sound);
}

void SoundManager::prepareUrl(const QUrl &address)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Prepare sound: "_s + address.toString(QUrl::RemoveUserInfo | QUrl::RemoveQuery));
    // Anything else may be a pipe of this device, on which the player would wait for ever.
    m_preparedAddress = WebAddress::isWeb(address) ? address : QUrl();
    // The call may come from the answer to the last one.
    if (m_preparedSound)
        m_preparedSound.release()->deleteLater();
    if (!m_output)
        return;
    if (m_preparedAddress.isEmpty())
        return emit ioError();
    m_preparedSound = m_output->load(address, [this, address](bool success) {
        if (address != m_preparedAddress)
            return;
        if (success)
            emit complete();
        else
            emit ioError();
    });
}

void SoundManager::playPrepared()
{
    if (!m_preparedAddress.isEmpty())
        play(m_preparedAddress);
}

void SoundManager::play(const QUrl &address)
{
    if (!m_output)
        return;
    const int id = ++m_lastId;
    m_channels.push_back(
        {id, m_output->play(address, settings().studentVolume() / 100, [this, id] { onFinished(id); })});
    logCount(u"Sound channel added"_s, currentChannelCount());
}

void SoundManager::onFinished(int id)
{
    const auto channel = std::ranges::find(m_channels, id, &Channel::id);
    if (channel == m_channels.end())
        return;
    // It is still telling of its end.
    if (channel->sound)
        channel->sound.release()->deleteLater();
    m_channels.erase(channel);
    logCount(u"Sound channel removed"_s, currentChannelCount());
    emit soundComplete();
}

void SoundManager::stopAllChannels()
{
    if (m_channels.empty())
        return;
    m_channels.clear();
    logCount(u"All sound channels stopped"_s, 0);
}

#include "moc_SoundManager.cpp"
