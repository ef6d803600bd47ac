/*
 * Adds a state for having no film to the video player, and a button that opens a full-screen
 * pop-up. When the pop-up closes, this player becomes the display's output again and goes on with
 * what is loaded there, without setting the source anew.
 */
#include "EmbeddedVideoPlayer.h"

#include "Enum.h"
#include "FullscreenVideoPopUpElement.h"
#include "IVideoDisplay.h"
#include "ImageCacheManager.h"
#include "PopUpStack.h"

using namespace Qt::StringLiterals;

QString EmbeddedVideoPlayer::currentSkinState() const
{
    return source().isEmpty() ? u"noVideo"_s : VideoPlayer::currentSkinState();
}

void EmbeddedVideoPlayer::partAdded(const SkinPartBase &part)
{
    VideoPlayer::partAdded(part);
    onClick(part, fullscreenButton, &EmbeddedVideoPlayer::showFullScreen);
    if (part == decoImage)
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, u"decoVideoList.png"_s,
                                                     decoImage);
}

void EmbeddedVideoPlayer::showFullScreen()
{
    auto *popUp = new FullscreenVideoPopUpElement;
    connect(popUp, &VideoPopUpElement::closed, this, [this] {
        // Has to come first: display() is null until this player is the output again.
        takeDisplay();
        // It failed there.
        if (display() && display()->source().isEmpty())
            stop();
    });
    PopUpStack::instance().showPopUp(popUp);
}

#include "moc_EmbeddedVideoPlayer.cpp"
