/*
 * Fills a tile with a video's title, picture and result, and on a tap passes the same video on to
 * be played.
 */
#include "Interactive360VideosMenuItemRenderer.h"

#include "Application.h"
#include "Enum.h"
#include "Interactive360Video.h"

using namespace Qt::StringLiterals;

void Interactive360VideosMenuItemRenderer::showItem()
{
    const auto video = data().value<std::shared_ptr<Interactive360Video>>();
    setLabel(video->title);
    // An empty result keeps a video that has not been started apart from one that was answered
    // wrongly.
    setResult(!video->started() ? QString() : video->correct() ? u"correct"_s : u"wrong"_s);
    showPicture(Enum::IMAGE_TYPE_360VideoImage, video->image);
}

void Interactive360VideosMenuItemRenderer::onMouseClick()
{
    Application::instance().films().startVRVideo(data().value<std::shared_ptr<Interactive360Video>>());
}

#include "moc_Interactive360VideosMenuItemRenderer.cpp"
