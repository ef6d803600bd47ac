/*
 * Builds a chapter with all its recordings from nested XML, each child one level deeper and
 * pointing back to its parent.
 */
#include "AudioBookEntry.h"

using namespace Qt::StringLiterals;

AudioBookEntry::AudioBookEntry(const pugi::xml_node &element, int level, INodeData *parent)
    : BaseNodeData(Xml::text(element, "label"), level, parent),
      m_path(Xml::text(element, "path")),
      m_duration(element.attribute("duration") ? Xml::number(element, "duration", 0) : qQNaN())
{
    for (const pugi::xml_node &child : Xml::Elements(element))
        m_entries.append(std::make_shared<AudioBookEntry>(child, level + 1, this));
}

QString AudioBookEntry::shortText() const
{
    // Only the first separator cuts: "3 - Signs - Part 1" becomes "Signs - Part 1".
    const QString separator = u" - "_s;
    const qsizetype at = text().indexOf(separator);
    return at < 0 ? text() : text().mid(at + separator.size());
}
