/*
 * Files an arriving page under its language in the places opened for its id and its key, and drops
 * it where neither is open. One page can fill both places, and a later one in the same language
 * replaces it.
 */
#include "InfoPageContainer.h"

#include "InLanguage.h"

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
    // The leading colons are needed, as the member of the same name hides the template. An
    // unopened place arrives as an empty map and yields an empty node.
    const auto *element = ::inLanguage(page, [](const Xml::KeptElement &entry) { return bool(entry.node); });
    return element ? element->node : pugi::xml_node();
}
