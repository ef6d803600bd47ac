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
    if (videoPlayer)
        videoPlayer->setClosesAtEnd(!m_targetMenu);
}

void VideoMenuPopUpElement::setUpPlayer()
{
    VideoPopUpElement::setUpPlayer();
    videoPlayer->setClosesAtEnd(!m_targetMenu);
    connect(videoPlayer, &VideoPlayer::ended, this, [this] {
        // Where there is something to choose, only that counts.
        if (m_videoMenu && m_videoMenu->menuList().isEmpty())
            m_videoMenu->answer();
        // Films may end before the time of their last menu.
        if (m_targetMenu && !qIsNaN(m_targetTimestamp))
            stopAtMenu();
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
    stopAtMenu();
}

void VideoMenuPopUpElement::stopAtMenu()
{
    m_targetTimestamp = qQNaN();
    videoPlayer->pause();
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
    videoPlayer->setClosesAtEnd(!m_targetMenu);
    m_leftPosition = videoPlayer->position();
    videoPlayer->seek(entry.startTimestamp);
    if (!videoPlayer->playing())
        videoPlayer->togglePause();
    removeEntries();
}

#include "moc_VideoMenuPopUpElement.cpp"
