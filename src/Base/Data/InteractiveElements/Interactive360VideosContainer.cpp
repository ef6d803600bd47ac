#include "Interactive360VideosContainer.h"

#include "Interactive360Video.h"
#include "Xml.h"

void Interactive360VideosContainer::loadFromXML(const pugi::xml_node &element)
{
    m_videos.emplace();
    for (const pugi::xml_node list : element.children("VideoList")) {
        for (const pugi::xml_node video : Xml::Elements(list))
            *m_videos += std::make_shared<Interactive360Video>(video);
    }
}

#include "moc_Interactive360VideosContainer.cpp"
