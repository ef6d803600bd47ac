#include "VideoMenuPopUpElement.h"

#include "FrameClock.h"
#include "Log4Flex.h"
#include "VideoMenuEntryButton.h"

using namespace Qt::StringLiterals;

VideoMenuPopUpElement::VideoMenuPopUpElement(QQuickItem *parent) : VideoPopUpElement(parent)
{
    connect(this, &VideoPopUpElement::closed, this, [this] {
        if (const auto handler = std::exchange(m_closeHandler, nullptr))
            handler();
    });
}

void VideoMenuPopUpElement::setVideoMenu(const std::shared_ptr<VideoMenuElement> &element)
{
    m_videoMenu = element;
    const QList<VideoMenu> &menus = element->menuList();
    setAllowControlBar(menus.isEmpty());
    m_targetMenu = menus.isEmpty() ? nullptr : &menus.first();
    m_targetTimestamp = m_targetMenu ? m_targetMenu->timestamp : qQNaN();
}

void VideoMenuPopUpElement::setUpPlayer()
{
    VideoPopUpElement::setUpPlayer();
    // Where there is something to choose, only that counts.
    connect(videoPlayer, &VideoPlayer::ended, this, [this] {
        if (m_videoMenu && m_videoMenu->menuList().isEmpty())
            m_videoMenu->answer();
    });
}

void VideoMenuPopUpElement::enterScreen()
{
    VideoPopUpElement::enterScreen();
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &VideoMenuPopUpElement::onFrame);
}

void VideoMenuPopUpElement::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    VideoPopUpElement::geometryChange(newGeometry, oldGeometry);
    sizeMenuLayer();
}

void VideoMenuPopUpElement::sizeMenuLayer()
{
    if (videoPlayer && menuContainer && !videoPlayer->videoSize().isEmpty())
        menuContainer->setSize(videoPlayer->videoSize().scaled(size(), Qt::KeepAspectRatio));
}

void VideoMenuPopUpElement::onFrame()
{
    if (!videoPlayer || !menuContainer)
        return;
    if (menuContainer->width() <= 0)
        sizeMenuLayer();
    const double position = videoPlayer->position();
    if (position == m_leftPosition)
        return;
    m_leftPosition = qQNaN();
    if (!(position >= m_targetTimestamp))
        return;
    if (!m_targetMenu)
        return closePopUp();
    m_targetTimestamp = qQNaN();
    if (videoPlayer->playing())
        videoPlayer->togglePause();
    // Not the picture some frames later at which the moment was noticed.
    videoPlayer->seek(m_targetMenu->timestamp);
    showMenu(*m_targetMenu);
}

void VideoMenuPopUpElement::showMenu(const VideoMenu &menu)
{
    removeEntries();
    for (const VideoMenuEntry &entry : menu.entryList) {
        auto *button = new VideoMenuEntryButton;
        button->setIconSource(u"symbolArrow"_s);
        button->init(menuContainer, entry);
        connect(button, &PushButton::clicked, this, [this, &entry] { choose(entry); });
    }
}

void VideoMenuPopUpElement::removeEntries()
{
    for (QQuickItem *entry : menuContainer->childItems()) {
        entry->setParentItem(nullptr);
        entry->deleteLater();
    }
}

void VideoMenuPopUpElement::choose(const VideoMenuEntry &entry)
{
    try {
        m_targetMenu = entry.showMenu();
    } catch (const std::exception &error) {
        // The student can still choose something else.
        return Log4Flex::error(error);
    }
    m_videoMenu->answer();
    m_targetTimestamp = entry.endTimestamp;
    m_leftPosition = videoPlayer->position();
    videoPlayer->seek(entry.startTimestamp);
    if (!videoPlayer->playing())
        videoPlayer->togglePause();
    removeEntries();
}

#include "moc_VideoMenuPopUpElement.cpp"
