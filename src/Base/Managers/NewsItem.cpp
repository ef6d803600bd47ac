#include "NewsItem.h"

#include "DateUtil.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "MD5.h"
#include "NewsManager.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Xml.h"

#include <QRegularExpression>
#include <QUrl>

using namespace Qt::StringLiterals;

namespace {

/// A magazine and its website.
struct Magazine
{
    QString name;
    QString host;
};

/// Null for a link that leads elsewhere. Each magazine's website bears its name, wherever the feed has it.
Magazine magazineOf(const QString &link)
{
    for (const QString &name : {u"Roadpost"_s, u"Coachhand"_s, u"Coachline"_s, u"Haulmark"_s}) {
        const QRegularExpression host(u"(?:www\\.|//)%1(?:\\.[a-z]+)+"_s.arg(name.toLower()));
        if (const QRegularExpressionMatch match = host.match(link); match.hasMatch())
            return {name, match.captured().remove("//"_L1)};
    }
    return {};
}

/// Feeds name their time zone in figures or in letters; Qt reads figures only.
QDateTime dateOf(const QString &published)
{
    static const QRegularExpression universal(u"\\s*\\b(?:GMT|UTC?|Z)\\s*$"_s);
    return QDateTime::fromString(QString(published).replace(universal, u" +0000"_s), Qt::RFC2822Date);
}

} // namespace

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
    m_pubDateValue = dateOf(published);
    m_key = StringUtil::fromArray(MD5::hash(published + m_title));
    m_isClicked = NewsManager::instance().isNewsClicked(m_key);
    m_isNew = !m_isClicked && m_pubDateValue > DateUtil::now().addDays(-7);
    if (!m_imageSource.isEmpty())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, m_imageSource, nullptr,
                                                     Enum::IMAGE_PRIORITY_None);
}

QString NewsItem::pubDate() const
{
    return SessionData::stringTable().getShortDateString(m_pubDateValue.toLocalTime());
}

QString NewsItem::newsSource() const
{
    return magazineOf(m_link).name;
}

QString NewsItem::content() const
{
    // A line end in HTML is a blank, and none beside the edges of paragraphs.
    static const QRegularExpression edge(
        uR"(\s*(</?(?:p|div|h[1-6]|ul|ol|li|br|blockquote|table|tr|td)\b[^<>]*>)\s*)"_s,
        QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression paragraphEnd(u"((?:</li>)?</(?:p|h[1-6]|ul|ol)>)(?=.)"_s,
                                                 QRegularExpression::CaseInsensitiveOption);
    return m_body.simplified().replace(edge, u"\\1"_s).replace(paragraphEnd, u"<br>\\1"_s);
}

QString NewsItem::footerContent() const
{
    const auto part = [](const QString &key, const QString &content) {
        return "<b>"_L1 + getText(key).toHtmlEscaped() + "</b> "_L1 + content;
    };
    const QString category = m_category == "BUS"_L1   ? getText(u"News.Bus"_s)
                             : m_category == "LKW"_L1 ? getText(u"News.Truck"_s)
                                                      : m_category;
    QStringList parts{part(u"News.Category"_s, category.toHtmlEscaped())};
    if (!m_imageCopyright.isEmpty())
        parts += part(u"News.ImageSource"_s, m_imageCopyright.toHtmlEscaped());
    if (!m_link.isEmpty()) {
        const QString magazine = magazineOf(m_link).host;
        const QString host = magazine.isNull() ? QUrl(m_link).host() : magazine;
        parts += part(u"News.ArticleSource"_s,
                      "<a href=\""_L1 + m_link.toHtmlEscaped() + "\">"_L1 + host.toHtmlEscaped() + "</a>"_L1);
    }
    return parts.join(" | "_L1);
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
