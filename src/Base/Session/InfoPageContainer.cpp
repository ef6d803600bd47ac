#include "InfoPageContainer.h"

#include "SessionData.h"
#include "StringTableContainer.h"

void InfoPageContainer::loadFromXML(const pugi::xml_node &infoPage)
{
    const QString language = Xml::text(infoPage, "LanguageKey");
    const Xml::KeptElement page = Xml::keep(infoPage);
    if (const auto place = m_pagesById.find(Xml::number(infoPage, "InfoPageId", 0));
        place != m_pagesById.end())
        (*place)[language] = page;
    if (const auto place = m_pagesByKey.find(Xml::text(infoPage, "Key")); place != m_pagesByKey.end())
        (*place)[language] = page;
}

void InfoPageContainer::cleanup()
{
    m_pagesById.clear();
    m_pagesByKey.clear();
}

pugi::xml_node InfoPageContainer::inLanguage(const Languages &page)
{
    for (const QString &language :
         {SessionData::stringTable().activeLanguageKey(), StringTableContainer::FALLBACK_LANGUAGE_KEY()}) {
        if (const auto element = page.constFind(language); element != page.constEnd())
            return element->node;
    }
    return {};
}
