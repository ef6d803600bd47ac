/*
 * Requests the account's videos whenever the menu comes on screen and lists what the session's
 * container holds. Both the container's change signal and the finished request lead to
 * updateList(), which does nothing until the videos are loaded. Videos from an earlier load stay
 * in use: being offline or a failed request counts as a failure only while there are none.
 */
#include "Interactive360VideosMenu.h"

#include "Accessors.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "Interactive360Video.h"
#include "Interactive360VideosContainer.h"
#include "RequestManager.h"
#include "ScrollMemory.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void Interactive360VideosMenu::resetScrollPosition()
{
    ScrollMemory::forget(u"Interactive360VideosMenu"_s);
}

void Interactive360VideosMenu::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::interactive360Videos(), &Interactive360VideosContainer::change, this,
              &Interactive360VideosMenu::updateList);
    load();
}

void Interactive360VideosMenu::load()
{
    const Interactive360VideosContainer &videos = SessionData::interactive360Videos();
    // refusesOffline() stands first so that it is called, and handed load(), even when the videos
    // are loaded; the other order would skip it.
    setHasFailed(status().refusesOffline(this, [this] { load(); }) && !videos.isLoaded());
    if (status().offlineMode())
        return;
    const Request *request = requests().load360VideosData();
    connect(request, &Request::done, this, [this, &videos] {
        updateList();
        // Set only after a request has succeeded, so a list that has not loaded does not pass for
        // an empty account.
        setIsEmpty(videos.videoCollection().isEmpty());
    });
    connect(request, &Request::failed, this, [this, &videos] { setHasFailed(!videos.isLoaded()); });
}

void Interactive360VideosMenu::leaveScreen()
{
    // Names the kind of image and not single ones, so it covers whatever pictures of these videos
    // are still queued.
    ImageCacheManager::instance().reprioritizeQueuedItems(Enum::IMAGE_TYPE_360VideoImage,
                                                          Enum::IMAGE_PRIORITY_None);
    SkinnedComponent::leaveScreen();
}

void Interactive360VideosMenu::updateList()
{
    const Interactive360VideosContainer &videos = SessionData::interactive360Videos();
    if (dg360Videos && videos.isLoaded())
        dg360Videos->setDataProvider(DataGroup::items<Interactive360Video>(videos.videoCollection()));
}

#include "moc_Interactive360VideosMenu.cpp"
