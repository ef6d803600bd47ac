/*
 * Reads a picture with its hidden places, or the menu of such pictures, from a parsed document and
 * runs the search. A null document acts as an empty root, so no places or groups are read. A find
 * sets a flag and moves the place forward, so the found ones stand at the front in the order of
 * finding.
 */
#include "PracticalModule.h"

#include "Xml.h"

#include <algorithm>
#include <cmath>

namespace {

void readTexts(const pugi::xml_node &root, Translations &texts)
{
    for (const pugi::xml_node &list : root.children("TextList"))
        texts.load(list, "Key", "Text");
}

} // namespace

PracticalModule::PracticalModule(const QString &key, const std::shared_ptr<const pugi::xml_document> &data)
    : m_key(key)
{
    const pugi::xml_node root = data ? data->document_element() : pugi::xml_node();
    m_picture = Xml::text(root, "Picture");
    readTexts(root, m_texts);
    for (const pugi::xml_node &place : root.children("Place"))
        m_places.append({.center = {Xml::number(place, "X"), Xml::number(place, "Y")},
                         .radius = Xml::number(place, "Radius"),
                         .textKey = Xml::text(place, "TextKey")});
}

int PracticalModule::countFound() const
{
    return int(std::ranges::count_if(m_places, &Place::isFound));
}

bool PracticalModule::tap(const QPointF &point, double ratio)
{
    // In radii
    const auto distance = [&](const Place &place) {
        // The y part is in per cent of the height; the ratio turns it into per cent of the width,
        // the unit of the radius. With a ratio of 0.5, 10 down count as 5.
        const QPointF way = point - place.center;
        return std::hypot(way.x(), way.y() * ratio) / place.radius;
    };
    QList<Place>::iterator nearest = m_places.end();
    bool isHit = false;
    for (auto place = m_places.begin(); place != m_places.end(); ++place) {
        // Negated so that NaN, as from 0 divided by a radius of 0, counts as a miss.
        if (!(distance(*place) <= 1))
            continue;
        isHit = true;
        // Where hidden places overlap, the nearest is meant.
        if (!place->isFound && (nearest == m_places.end() || distance(*place) < distance(*nearest)))
            nearest = place;
    }
    if (nearest == m_places.end())
        return isHit;
    nearest->isFound = true;
    const int count = countFound();
    // The flag is already set, so count includes this place: with two found before, count is 3 and
    // it goes to index 2.
    m_places.move(nearest - m_places.begin(), count - 1);
    m_isRevealed = count == m_places.size();
    return true;
}

void PracticalModule::restart()
{
    for (Place &place : m_places)
        place.isFound = false;
    m_isRevealed = false;
}

PracticalModuleMenuData::PracticalModuleMenuData(const std::shared_ptr<const pugi::xml_document> &data)
{
    const pugi::xml_node root = data ? data->document_element() : pugi::xml_node();
    readTexts(root, m_texts);
    for (const pugi::xml_node &element : root.children("Group")) {
        Group group{Xml::text(element, "TextKey"), {}};
        for (const pugi::xml_node &module : Xml::Elements(element))
            group.modules.append(
                {Xml::text(module, "Key"), Xml::text(module, "Picture"), Xml::text(module, "TextKey")});
        m_groups.append(group);
    }
}

QString PracticalModuleMenuData::neighbour(const QString &key, int distance) const
{
    QStringList keys;
    for (const Group &group : m_groups) {
        for (const Module &module : group.modules)
            keys += module.key;
    }
    // The groups form one row here, so a neighbour may lie in another group; beyond either end
    // value() gives a null string.
    const qsizetype index = keys.indexOf(key);
    return index < 0 ? QString() : keys.value(index + distance);
}
