#pragma once

#include "MediaCacheQuality.h"

/// One type of media with its qualities, of which the student chooses one.
class MediaCacheType : public QObject
{
    Q_OBJECT

public:
    using Quality = std::shared_ptr<MediaCacheQuality>;

    explicit MediaCacheType(const QString &key) : m_key(key) {}

    QString key() const { return m_key; }
    const QList<Quality> &qualityList() const { return m_qualities; }
    QStringList qualityKeys() const;
    /// Null when there is none of that key.
    Quality getQuality(const QString &key) const;

    /// Adds the quality of a group, unless it holds nothing for the student. The last one added is the first
    /// one listed.
    void addQuality(int productId, const pugi::xml_node &group);

private:
    void onQualitySelect(const MediaCacheQuality *selected);

    QString m_key;
    QList<Quality> m_qualities;
};
