/*
 * Gathers the files of one quality that suit the student and sums up their sizes. The choice is
 * made once, in the constructor, so a change of the student's classes needs a new load.
 */
#include "MediaCacheQuality.h"

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "MediaCacheItem.h"
#include "SessionData.h"
#include "Student.h"
#include "Xml.h"

#include <numeric>

namespace {

bool isForStudent(const MediaCacheItem &item)
{
    const Student &student = SessionData::student();
    // These two products use a separate set of licence classes.
    const bool professional = item.productId() == Enum::PRODUCT_BGQ || item.productId() == Enum::PRODUCT_BKF;
    const int classes = professional ? student.nvLicenseClasses() : student.licenseClasses();
    // The classes are bits, and one in common is enough: 6 and 4 share 4. An item without class
    // bits can still get in by its application type.
    return (item.licenseClasses() & classes) != 0 ||
           item.applicationType() == SessionData::applicationFeatures().applicationType();
}

} // namespace

MediaCacheQuality::MediaCacheQuality(int productId, const pugi::xml_node &group)
    : m_productId(productId), m_typeKey(Xml::text(group, "type")), m_key(Xml::text(group, "quality"))
{
    QSet<qint64> ids;
    for (const pugi::xml_node file : Xml::Elements(group)) {
        const auto item = std::make_shared<MediaCacheItem>(productId, m_typeKey, file);
        // Of several suitable files with one id the first wins. An unsuitable one does not block a
        // later one, as its id is not noted.
        if (!isForStudent(*item) || ids.contains(item->mediaItemLanguageId()))
            continue;
        ids.insert(item->mediaItemLanguageId());
        m_items.append(item);
    }
}

qint64 MediaCacheQuality::localSize() const
{
    return std::accumulate(m_items.begin(), m_items.end(), qint64(0),
                           [](qint64 sum, const Item &item) { return sum + item->downloadedBytes; });
}

qint64 MediaCacheQuality::totalSize() const
{
    return std::accumulate(m_items.begin(), m_items.end(), qint64(0),
                           [](qint64 sum, const Item &item) { return sum + item->size(); });
}

void MediaCacheQuality::setSelected(bool selected)
{
    // No signal without a change. The value is set before the signal, because the type's handler
    // reads it.
    if (m_selected == selected)
        return;
    m_selected = selected;
    emit selectedChanged();
}

#include "moc_MediaCacheQuality.cpp"
