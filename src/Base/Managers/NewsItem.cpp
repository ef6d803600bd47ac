#include "NewsItem.h"

#include "DateUtil.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "MD5.h"
#include "NewsManager.h"
#include "StringUtil.h"
#include "Xml.h"

#include <QUrl>

using namespace Qt::StringLiterals;

NewsItem::NewsItem(const pugi::xml_node &item)
{
    const auto text = [&item](const char *element) { return Xml::content(item.child(element)); };
    m_category = text("category");
    m_title = text("title");
    m_author = text("author");
    m_dpa = text("dpa");
    m_imageSource = QUrl::fromPercentEncoding(text("image").toUtf8());
    m_imageTitle = text("imageTitle");
    m_imageCopyright = text("imageCopyright");
    m_link = text("link");
    m_ad = text("ad");
    m_body = text("body");
    const QString published = text("pubDate");
    m_pubDateValue = QDateTime::fromString(published, Qt::RFC2822Date);
    m_key = StringUtil::fromArray(MD5::hash(published + m_title));
    m_isClicked = NewsManager::instance().isNewsClicked(m_key);
    m_isNew = !m_isClicked && m_pubDateValue > DateUtil::now().addDays(-7);
    if (!m_imageSource.isEmpty())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, m_imageSource, nullptr,
                                                     Enum::IMAGE_PRIORITY_None);
}

QString NewsItem::pubDate() const
{
    return m_pubDateValue.toLocalTime().toString(u"dd.MM.yyyy"_s);
}

void NewsItem::setIsNew(bool isNew)
{
    if (isNew == m_isNew)
        return;
    m_isNew = isNew;
    enqueueDelayedChangeEvent();
}

void NewsItem::setIsClicked(bool isClicked)
{
    if (isClicked == m_isClicked)
        return;
    NewsManager::instance().newsIsClicked(m_key);
    m_isClicked = isClicked;
    m_isNew = false;
    enqueueDelayedChangeEvent();
}

#include "moc_NewsItem.cpp"
