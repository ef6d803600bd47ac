#pragma once

#include <QObject>

#include "IMediaItemCache.h"

#include <pugixml.hpp>

/// One quality of a media type, with the files that count for the student.
class MediaCacheQuality : public QObject
{
    Q_OBJECT
    Q_PROPERTY(bool selected READ selected WRITE setSelected NOTIFY selectedChanged)

public:
    using Item = IMediaItemCache::Item;

    /// Reads the group of a type's files in this quality.
    MediaCacheQuality(int productId, const pugi::xml_node &group);

    int productId() const { return m_productId; }
    QString typeKey() const { return m_typeKey; }
    QString key() const { return m_key; }
    const QList<Item> &items() const { return m_items; }

    /// Bytes on the device, and bytes in all.
    qint64 localSize() const;
    qint64 totalSize() const;

    /// The student's choice for the type.
    bool selected() const { return m_selected; }
    void setSelected(bool selected);

signals:
    void selectedChanged();

private:
    int m_productId;
    QString m_typeKey;
    QString m_key;
    bool m_selected = false;
    QList<Item> m_items;
};
