/*
 * Turns the description of a film into menus whose entries lead on to other menus, and records
 * that the student has answered. Entries name their target by id and reach it through a pointer
 * back to the element, which also supplies their labels. The texts and film ids come from maps
 * shared with whoever built the element.
 */
#include "VideoMenuElement.h"

#include "Enum.h"
#include "StringUtil.h"
#include "Translations.h"
#include "Xml.h"

#include <algorithm>
#include <stdexcept>

QString VideoMenuEntry::label() const
{
    return element->text(textLabel);
}

const VideoMenu *VideoMenuEntry::showMenu() const
{
    // A null id is the regular end of the film; an id that matches no menu is an error and throws
    // below.
    if (menuId.isNull())
        return nullptr;
    const QList<VideoMenu> &menus = element->menuList();
    const auto menu = std::ranges::find(menus, menuId, &VideoMenu::id);
    if (menu == menus.end())
        throw std::runtime_error("Target menu not found!");
    // Points into the element's own list, so it is valid only while the element lives.
    return &*menu;
}

VideoMenuElement::VideoMenuElement(const pugi::xml_node &element, std::shared_ptr<const Translations> texts,
                                   std::shared_ptr<const Translations> items,
                                   std::function<void()> onAnswered)
    : m_id(Xml::number(element, "PracticalPackageElementId")),
      m_points(Xml::number(element, "Points", 0)),
      m_texts(std::move(texts)),
      m_items(std::move(items)),
      m_onAnswered(std::move(onAnswered))
{
    const pugi::xml_node content = element.child(Enum::PACKAGE_ELEMENT_VideoMenu.data());
    m_hideStatus = Xml::flag(content, "hideStatus");
    m_itemVideo = Xml::text(content, "itemVideo");
    // Each entry stores the address of this element, which is why the class can be neither copied
    // nor moved. Targets are not looked up yet, so an entry may name a menu that comes later.
    for (const pugi::xml_node &menu : Xml::Elements(content)) {
        QList<VideoMenuEntry> entries;
        for (const pugi::xml_node &entry : Xml::Elements(menu))
            entries.append({.x = Xml::number(entry, "x"),
                            .y = Xml::number(entry, "y"),
                            .width = Xml::number(entry, "width"),
                            .height = Xml::number(entry, "height"),
                            .startTimestamp = Xml::number(entry, "startTimestamp"),
                            .endTimestamp = Xml::number(entry, "endTimestamp"),
                            .style = Xml::text(entry, "style"),
                            .element = this,
                            .textLabel = Xml::text(entry, "textLabel"),
                            .menuId = Xml::text(entry, "showMenu")});
        m_menuList.append({Xml::text(menu, "id"), Xml::number(menu, "timestamp"), entries});
    }
}

QString VideoMenuElement::elementType() const
{
    return Enum::PACKAGE_ELEMENT_VideoMenu;
}

void VideoMenuElement::answer()
{
    // The flag is set before the callback runs, so a callback that adds up points already finds
    // this element answered and correct. A second call does nothing.
    if (!std::exchange(m_answered, true) && m_onAnswered)
        m_onAnswered();
}

double VideoMenuElement::videoId() const
{
    const QString item = m_items->find(m_itemVideo);
    return item.isEmpty() ? qQNaN() : StringUtil::toNumber(item);
}

QString VideoMenuElement::text(const QString &key) const
{
    const QString text = m_texts->find(key);
    // Callers get an empty string instead of a null one when the key has no text.
    return text.isNull() ? QStringLiteral("") : text;
}
