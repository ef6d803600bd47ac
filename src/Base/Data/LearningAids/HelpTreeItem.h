#pragma once

#include <QList>

#include <memory>

#include "BaseNodeData.h"
#include "Xml.h"

/// A group of learning videos, or a video. The groups at the top are always open.
class HelpTreeItem : public BaseNodeData
{
public:
    HelpTreeItem(const pugi::xml_node &element, int level, INodeData *parent = nullptr);

    bool selected() const override;

    /// What the address of the film is asked for by; 0 for a group.
    qint64 mediaItemLanguageId() const { return m_mediaItemLanguageId; }
    const QList<std::shared_ptr<HelpTreeItem>> &items() const { return m_items; }

private:
    qint64 m_mediaItemLanguageId;
    QList<std::shared_ptr<HelpTreeItem>> m_items;
};
