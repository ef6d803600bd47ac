#pragma once

#include <QList>

#include <memory>

#include "BaseNodeData.h"
#include "Xml.h"

/// A chapter of the audio book, or a recording in it.
class AudioBookEntry : public BaseNodeData
{
public:
    AudioBookEntry(const pugi::xml_node &element, int level, INodeData *parent = nullptr);

    /// The text without the number that stands before its first " - ".
    QString shortText() const;
    /// Below the folder of the recordings; empty for a chapter.
    const QString &path() const { return m_path; }
    /// In seconds; NaN where the book does not tell.
    double duration() const { return m_duration; }
    const QList<std::shared_ptr<AudioBookEntry>> &entries() const { return m_entries; }

private:
    QString m_path;
    double m_duration;
    QList<std::shared_ptr<AudioBookEntry>> m_entries;
};
