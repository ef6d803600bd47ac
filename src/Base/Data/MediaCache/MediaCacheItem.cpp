/*
 * Reads one media file's entry from the catalogue XML and derives its alternate address and its
 * file extension from the URL.
 */
#include "MediaCacheItem.h"

#include "FileUtil.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

// The hash becomes usable as a file name: a slash would split the path. For example, "a/b+c="
// turns into "a_b-c".
MediaCacheItem::MediaCacheItem(int productId, const QString &typeKey, const pugi::xml_node &file)
    : m_productId(productId),
      m_typeKey(typeKey),
      m_mediaItemLanguageId(file.attribute("mediaItemLanguageId").as_llong()),
      m_url(Xml::text(file, "url")),
      m_hash(Xml::text(file, "hash").replace(u'/', u'_').replace(u'+', u'-').remove(u'=')),
      m_size(file.attribute("size").as_llong()),
      m_licenseClasses(Xml::integer(file, "licenseClasses")),
      m_applicationType(Xml::text(file, "applicationType"))
{
}

QString MediaCacheItem::alternateUrl() const
{
    // Only the host part is exchanged; what follows it stays as it is.
    if (m_url.startsWith(DATA_URL))
        return AZURE_URL + m_url.mid(DATA_URL.size());
    if (m_url.startsWith(AZURE_URL))
        return DATA_URL + m_url.mid(AZURE_URL.size());
    return m_url;
}

QString MediaCacheItem::extension() const
{
    return FileUtil::extensionOf(m_url);
}
