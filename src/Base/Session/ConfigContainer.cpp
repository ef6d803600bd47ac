#include "ConfigContainer.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

void ConfigContainer::loadFromXML(const pugi::xml_node &config)
{
    for (const pugi::xml_node &parameter : config.children())
        set(Xml::text(parameter, "key"), Xml::text(parameter, "value"));
    enqueueDelayedChangeEvent();
}

bool ConfigContainer::tarnwickMR() const
{
    return applicationKey() == "ZUKT"_L1;
}

#include "moc_ConfigContainer.cpp"
