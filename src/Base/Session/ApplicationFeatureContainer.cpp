#include "ApplicationFeatureContainer.h"

#include "Xml.h"

void ApplicationFeatureContainer::loadFromXML(const pugi::xml_node &features)
{
    for (const pugi::xml_node &feature : features.children())
        set(Xml::text(feature, "Key").replace(u'_', u'.'), Xml::text(feature, "Value"));
    m_isLoaded = true;
}

void ApplicationFeatureContainer::cleanup()
{
    resetKeys();
    m_blendedLearningLicenseKeys.clear();
    m_isLoaded = false;
}

#include "moc_ApplicationFeatureContainer.cpp"
