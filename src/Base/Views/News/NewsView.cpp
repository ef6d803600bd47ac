#include "NewsView.h"

#include "NewsItem.h"
#include "NewsManager.h"

void NewsView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == menuGroup)
        newsFilterCheck();
}

void NewsView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&NewsManager::instance(), &NewsManager::change, this, &NewsView::newsFilterCheck);
    subscribe(&NewsManager::instance(), &NewsManager::failed, this, &NewsView::showFailure);
    newsFilterCheck();
}

void NewsView::newsFilterCheck()
{
    setHasFailed(false);
    if (menuGroup)
        menuGroup->setDataProvider(DataGroup::items<NewsItem>(NewsManager::instance().newsList()));
}

void NewsView::showFailure()
{
    setHasFailed(true);
}

#include "moc_NewsView.cpp"
