/*
 * Shows the latest news as a short list with one picture. Entering the screen subscribes to news
 * and texts, and a change of either rebuilds the list and loads the picture anew. Leaving clears
 * the picture, and the next entry brings it back.
 */
#include "NewsTile.h"

#include "Enum.h"
#include "ImageCacheManager.h"
#include "NewsItem.h"
#include "NewsManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void NewsTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    if (part != newsImage)
        return;
    // The picture is the context, so the connection ends with it.
    connect(newsImage, &FailsafeImage::failed, newsImage, [this] { newsImage->setVisible(false); });
    updateImage();
}

void NewsTile::enterScreen()
{
    TileBase::enterScreen();
    subscribe(&NewsManager::instance(), &NewsManager::change, this, &NewsTile::onNewsChange);
    subscribe(&Texts::instance(), &Texts::changed, this, &NewsTile::onNewsChange);
    // The subscriptions tell of later changes; what is there already must be fetched here.
    onNewsChange();
}

void NewsTile::leaveScreen()
{
    TileBase::leaveScreen();
    ImageCacheManager::instance().clearImage(newsImage);
}

void NewsTile::onNewsChange()
{
    QVariantList news;
    for (const NewsManager::Item &item : NewsManager::instance().newsList().mid(0, 3))
        news += QVariantMap{{u"title"_s, item->title()}, {u"date"_s, item->pubDate()}};
    setNews(news);
    updateImage();
}

void NewsTile::updateImage()
{
    if (!newsImage)
        return;
    const NewsManager::Item newest = NewsManager::instance().newestNewsItem();
    // The next article need not have a picture.
    ImageCacheManager::instance().clearImage(newsImage);
    // There may be no news at all, so the item is checked before its source.
    if (newest && !newest->imageSource().isEmpty())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, newest->imageSource(), newsImage);
}

#include "moc_NewsTile.cpp"
