/*
 * Holds one video tree, whose root starts at level -2 so that its grandchildren stand at 0.
 */
#include "LearningAidContainer.h"

void LearningAidContainer::loadFromXML(const pugi::xml_node &element)
{
    m_type = Xml::text(element, "Type");
    m_helpTree = std::make_shared<HelpTreeItem>(element, -2);
}

void LearningAidContainer::cleanup()
{
    m_type = QString();
    m_helpTree = nullptr;
}
