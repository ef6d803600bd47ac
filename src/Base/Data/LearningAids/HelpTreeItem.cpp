/*
 * Builds the tree of videos recursively from nested XML, one level deeper per step.
 */
#include "HelpTreeItem.h"

HelpTreeItem::HelpTreeItem(const pugi::xml_node &element, int level, INodeData *parent)
    : BaseNodeData(Xml::text(element, "Label"), level, parent),
      m_mediaItemLanguageId(Xml::id(element, "MediaItemLanguageId"))
{
    for (const pugi::xml_node &child : Xml::Elements(element))
        m_items.append(std::make_shared<HelpTreeItem>(child, level + 1, this));
}

bool HelpTreeItem::selected() const
{
    // True for the root and its direct children, whatever their own flag says.
    return !parent() || !parent()->parent() || BaseNodeData::selected();
}
