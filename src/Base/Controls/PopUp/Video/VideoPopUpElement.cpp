#include "VideoPopUpElement.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "GetText.h"

QString VideoPopUpElement::spokenTitle() const
{
    return title().isEmpty() ? getText(QStringLiteral("Access.Video")) : title();
}

bool VideoPopUpElement::isStageElement() const
{
    return config().mobile();
}

void VideoPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != videoPlayer)
        return;
    connect(videoPlayer, &VideoPlayer::closed, this, &VideoPopUpElement::closePopUp);
    setUpPlayer();
}

void VideoPopUpElement::setUpPlayer()
{
    videoPlayer->setAllowControlBar(allowControlBar());
    videoPlayer->setSource(source());
}

bool VideoPopUpElement::close()
{
    if (videoPlayer)
        videoPlayer->stop();
    if (!std::exchange(m_isClosed, true))
        emit closed();
    return true;
}

#include "moc_VideoPopUpElement.cpp"
