#pragma once

#include <memory>

#include "DelayedActionCollector.h"
#include "Xml.h"

/// Holds one document at a time: the audio book, the menu of the practical modules, or one of those modules.
/// Its key tells which.
class ExtensionDataContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();

    /// Null while there is none.
    QString key() const { return Xml::text(m_element.node, "Key"); }
    /// Parsed anew at each call; null without a whole document. Its elements live as long as it is held.
    std::shared_ptr<const pugi::xml_document> data() const;

private:
    Xml::KeptElement m_element;
};
