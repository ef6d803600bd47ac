#include "NewsItemRenderer.h"

#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "NewsDetailBox.h"
#include "NewsItem.h"
#include "PopUpStack.h"
#include "RichTextConverter.h"

using namespace Qt::StringLiterals;

std::shared_ptr<NewsItem> NewsItemRenderer::newsItem() const
{
    return data().value<std::shared_ptr<NewsItem>>();
}

QString NewsItemRenderer::date() const
{
    return newsItem() ? newsItem()->pubDate() : QString();
}

QString NewsItemRenderer::category() const
{
    return newsItem() ? newsItem()->category() : QString();
}

QString NewsItemRenderer::magazine() const
{
    return newsItem() ? newsItem()->newsSource() : QString();
}

QString NewsItemRenderer::contentPlainText() const
{
    const QString content = newsItem() ? newsItem()->content() : QString();
    return RichTextConverter::toPlainText(RichTextConverter::fromMarkup(content)).simplified();
}

void NewsItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part != decoImage)
        return;
    connect(decoImage, &FailsafeImage::failed, this, [this] {
        if (!m_isDecorated)
            showDecoration();
    });
    showPicture();
}

void NewsItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    showPicture();
}

void NewsItemRenderer::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    ItemRenderer::leaveScreen();
}

void NewsItemRenderer::onDataChange()
{
    disconnect(m_itemChange);
    if (const auto item = newsItem()) {
        setLabel(item->title());
        m_itemChange = connect(item.get(), &NewsItem::change, this, &NewsItemRenderer::updateIsNew);
    }
    updateIsNew();
    updateAccessible();
    showPicture();
}

void NewsItemRenderer::onMouseClick()
{
    const auto item = newsItem();
    if (!item)
        return;
    item->setIsClicked(true);
    PopUpStack::instance().showPopUp(new NewsDetailBox(item));
}

QString NewsItemRenderer::accessibleRemark() const
{
    return isNew() ? getText(u"Documents.New"_s) + u", "_s + date() : date();
}

void NewsItemRenderer::showPicture()
{
    if (!decoImage)
        return;
    const QString address = newsItem() ? newsItem()->imageSource() : QString();
    if (address.isEmpty())
        return showDecoration();
    m_isDecorated = false;
    ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, address, decoImage);
}

void NewsItemRenderer::showDecoration()
{
    m_isDecorated = true;
    ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program,
                                                 u"decoProfessionalDriverNews.jpg"_s, decoImage);
}

void NewsItemRenderer::updateIsNew()
{
    setIsNew(newsItem() && newsItem()->isNew());
}

#include "moc_NewsItemRenderer.cpp"
