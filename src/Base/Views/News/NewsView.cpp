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
    newsFilterCheck();
}

void NewsView::newsFilterCheck()
{
    if (menuGroup)
        menuGroup->setDataProvider(DataGroup::items<NewsItem>(NewsManager::instance().newsList()));
}

#include "moc_NewsView.cpp"
