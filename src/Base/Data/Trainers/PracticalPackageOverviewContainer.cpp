/*
 * Keeps the groups of packages as the service sent them and works out on request what the menu
 * shows. Loading stores ids, points and the lists of texts and pictures separately; groups() joins
 * them on a copy, adds the results that still wait on the device and then drops the groups held
 * back. Since texts are looked up at each call, the stored groups do not depend on a language.
 */
#include "PracticalPackageOverviewContainer.h"

#include "PracticalPackageContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringUtil.h"
#include "Xml.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {

PracticalPackageGroup readGroup(const pugi::xml_node &element)
{
    // Text and picture are only placeholders here; groups() fills them in. Points get no default,
    // unlike the maximum, because NaN marks a package not yet played.
    PracticalPackageGroup group{Xml::text(element, "PracticalPackageGroupId"), {}, {}};
    for (const pugi::xml_node &package : Xml::Elements(element))
        group.packages.append({.id = Xml::number(package, "PracticalPackageId"),
                               .text = {},
                               .pictureId = qQNaN(),
                               .points = Xml::number(package, "Points"),
                               .maximumPoints = Xml::number(package, "MaximumPoints", 0)});
    return group;
}

} // namespace

qsizetype PracticalPackageGroup::countPlayed() const
{
    return std::ranges::count_if(packages, &PracticalPackageInfo::isPlayed);
}

void PracticalPackageOverviewContainer::loadPracticalPackageOverviewDataFromXML(
    const pugi::xml_node &overview)
{
    // The new groups are stored only after the whole loop, so a throw leaves the list empty.
    cleanup();
    QList<PracticalPackageGroup> groups;
    for (const pugi::xml_node &child : Xml::Elements(overview)) {
        const QLatin1String name(child.name());
        if (name == "PracticalPackageGroup"_L1)
            groups.append(readGroup(child));
        else if (name == "PracticalPackageGroupTextList"_L1)
            m_groupTexts.load(child, "PracticalPackageGroupId", "Text");
        else if (name == "PracticalPackageTextList"_L1)
            m_packageTexts.load(child, "PracticalPackageId", "Text");
        else if (name == "PracticalPackageMediaItemList"_L1)
            m_mediaItems.load(child, "PracticalPackageId", "MediaItemLanguageId");
        else
            throw std::runtime_error("Unexpected element of the practical packages: " +
                                     std::string(child.name()));
    }
    m_groups = groups;
    enqueueDelayedChangeEvent();
}

void PracticalPackageOverviewContainer::cleanup()
{
    m_groups.clear();
    m_groupTexts = {};
    m_packageTexts = {};
    m_mediaItems = {};
    enqueueDelayedChangeEvent();
}

QList<PracticalPackageGroup> PracticalPackageOverviewContainer::groups() const
{
    // What the service does not have yet counts all the same.
    QHash<double, double> waiting;
    for (const UnsentChange &change : SessionData::practicalPackage().results().list()) {
        // The document must stay in a variable, since the node below points into it.
        const pugi::xml_document document = change.document();
        const pugi::xml_node result = document.document_element();
        if (!result)
            continue;
        // A new entry starts at 0, and fmax ignores NaN, so a result without points leaves it at
        // 0. Waiting results of 4 and 7 for one package give 7.
        double &points = waiting[Xml::number(result, "PracticalPackageId", 0)];
        points = std::fmax(points, Xml::number(result, "Points"));
    }
    QList<PracticalPackageGroup> groups = m_groups;
    for (PracticalPackageGroup &group : groups) {
        group.text = m_groupTexts.find(group.id);
        for (PracticalPackageInfo &package : group.packages) {
            // The lists are keyed by the attribute's text, so the number has to be turned back
            // into text first.
            const QString key = StringUtil::fromNumber(package.id);
            package.text = m_packageTexts.find(key);
            const QString picture = m_mediaItems.find(key);
            package.pictureId = picture.isEmpty() ? qQNaN() : StringUtil::toNumber(picture);
            // With NaN from the service and 5 waiting, fmax gives 5 and the package counts as
            // played; with 8 from the service it stays 8.
            if (waiting.contains(package.id))
                package.points = std::fmax(package.points, waiting[package.id]);
        }
    }
    const SettingContainer &settings = SessionData::settings();
    // This has to follow the merge above: a group whose only result still waits then counts as
    // played and stays.
    if (settings.generalRestrictPracticalPackageGroups) {
        // Ids are compared as whole strings: "3;7" allows the groups "3" and "7", but not "37".
        const QStringList allowed = settings.studentAllowedPracticalPackageGroups->split(u';');
        groups.removeIf([&](const PracticalPackageGroup &group) {
            return group.countPlayed() == 0 && !allowed.contains(group.id);
        });
    }
    return groups;
}

#include "moc_PracticalPackageOverviewContainer.cpp"
