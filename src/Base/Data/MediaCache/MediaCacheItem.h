#pragma once

#include <QString>

#include <pugixml.hpp>

/// One media file of the catalogue.
class MediaCacheItem
{
public:
    /// The two hosts that serve the same files under the same paths.
    static inline QString DATA_URL = QStringLiteral("https://data.tarnwick.example/");
    static inline QString AZURE_URL = QStringLiteral("https://media.tarnwick.example/");

    /// Reads a file of the catalogue's group of this type.
    MediaCacheItem(int productId, const QString &typeKey, const pugi::xml_node &file);

    int productId() const { return m_productId; }
    QString typeKey() const { return m_typeKey; }
    /// Questions and other content name their media by this number. Its encodings share it.
    qint64 mediaItemLanguageId() const { return m_mediaItemLanguageId; }
    QString url() const { return m_url; }
    bool hasAlternateUrl() const { return alternateUrl() != m_url; }
    /// The same file on the other host; the address itself when it lies on neither.
    QString alternateUrl() const;
    /// Names the local file; never compared with its content.
    QString hash() const { return m_hash; }
    qint64 size() const { return m_size; }
    int licenseClasses() const { return m_licenseClasses; }
    QString applicationType() const { return m_applicationType; }
    /// With its dot; empty when the address names none.
    QString extension() const;

    /// Bytes of this item that are on the device or have arrived so far.
    qint64 downloadedBytes = 0;

private:
    int m_productId;
    QString m_typeKey;
    qint64 m_mediaItemLanguageId;
    QString m_url;
    QString m_hash;
    qint64 m_size;
    int m_licenseClasses;
    QString m_applicationType;
};
