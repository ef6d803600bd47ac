#include "NewsDetailBox.h"

#include "Accessors.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "InlineGraphicElementWrapper.h"
#include "NewsItem.h"
#include "ScreenReader.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

NewsDetailBox::NewsDetailBox(const std::shared_ptr<NewsItem> &item) : m_item(item)
{
    setActiveFocusOnTab(m_item != nullptr);
}

QString NewsDetailBox::newsSource() const
{
    return m_item ? m_item->newsSource() : QString();
}

QString NewsDetailBox::spokenTitle() const
{
    return m_item ? m_item->title() : QString();
}

void NewsDetailBox::openAddress(const QString &address)
{
    screen().openAddress(QUrl(address));
}

void NewsDetailBox::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (!m_item)
        return;
    if (part == newsDetailDateLabel)
        writeLabel(newsDetailDateLabel, m_item->pubDate());
    else if (part == newsDetailTitleLabel)
        writeLabel(newsDetailTitleLabel, m_item->title());
    else if (part == authorNewsLabel)
        writeLabel(authorNewsLabel, m_item->author().isEmpty() ? QString() : "| "_L1 + m_item->author());
    else if (part == dpaNewsLabel)
        dpaNewsLabel->setVisible(m_item->dpa() == "y"_L1);
    else if (part == adNewsLabel)
        adNewsLabel->setVisible(m_item->ad() == "y"_L1);
    else if (part == newsDetailContentLabel)
        newsDetailContentLabel->setTextFlow(m_item->content());
    else if (part == newsDetailFooterLabel)
        newsDetailFooterLabel->setTextFlow(m_item->footerContent());
    else if (part == newsImage && !m_item->imageSource().isEmpty()) {
        connect(newsImage, &FailsafeImage::failed, newsImage, [this] { newsImage->setVisible(false); });
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, m_item->imageSource(),
                                                     new InlineGraphicElementWrapper(newsImage));
    }
}

void NewsDetailBox::enterScreen()
{
    SkinnablePopUpElement::enterScreen();
    updateAccessible();
    ScreenReader::sayBeginning(this, accessibleText());
}

QString NewsDetailBox::accessibleText() const
{
    return newsDetailContentLabel ? newsDetailContentLabel->spokenText() : QString();
}

#include "moc_NewsDetailBox.cpp"
