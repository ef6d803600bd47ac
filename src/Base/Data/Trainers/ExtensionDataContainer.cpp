/*
 * Keeps the element last received and parses the document in its Data text on request; loading and
 * clearing both queue a change event.
 */
#include "ExtensionDataContainer.h"

void ExtensionDataContainer::loadFromXML(const pugi::xml_node &element)
{
    m_element = Xml::keep(element);
    enqueueDelayedChangeEvent();
}

void ExtensionDataContainer::cleanup()
{
    m_element = {};
    enqueueDelayedChangeEvent();
}

std::shared_ptr<const pugi::xml_document> ExtensionDataContainer::data() const
{
    return Xml::parseShared(Xml::text(m_element.node, "Data").toUtf8());
}

#include "moc_ExtensionDataContainer.cpp"
