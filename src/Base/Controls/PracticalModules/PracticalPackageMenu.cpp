/*
 * Builds the menu of practical packages from the overview in the session and keeps two notices in
 * step with it. The notices depend on the list, the settings and whether the menu has loaded, so
 * updateNotices() is called from several places. Opening a package loads it into the session, and
 * its current element decides whether there is a screen to go to.
 */
#include "PracticalPackageMenu.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "PracticalPackageContainer.h"
#include "PracticalPackageOverviewContainer.h"
#include "RequestManager.h"
#include "ScrollMemory.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

void PracticalPackageMenu::resetScrollPosition()
{
    ScrollMemory::forget(u"PracticalPackageMenu"_s);
}

void PracticalPackageMenu::enterScreen()
{
    ExerciseMenu::enterScreen();
    // With restricted groups, entering the menu marks the groups allowed now as seen.
    if (settings().generalRestrictPracticalPackageGroups)
        settings().setStudentSeenPracticalPackageGroups(settings().studentAllowedPracticalPackageGroups);
    subscribe(&settings(), &SettingContainer::change, this, &PracticalPackageMenu::updateNotices);
    updateNotices();
}

void PracticalPackageMenu::partAdded(const SkinPartBase &part)
{
    ExerciseMenu::partAdded(part);
    // Parts may come after the data, so each of these is brought up to date on its arrival.
    if (part == dgPracticalPackageGroups)
        updateDisplay();
    else if (part == nbInfo || part == nbRestrictInfo)
        updateNotices();
}

void PracticalPackageMenu::updateDisplay()
{
    // Must run first: the notices look at the rows that it puts into the list. It returns early
    // without a list or data, and the notices are then still updated.
    ExerciseMenu::updateDisplay();
    updateNotices();
}

void PracticalPackageMenu::updateNotices()
{
    const bool hasGroups = dgPracticalPackageGroups && !dgPracticalPackageGroups->dataProvider().isEmpty();
    if (nbInfo)
        nbInfo->setShown(hasGroups && !settings().studentPracticalPackagesNotificationClosed);
    // Before the menu has loaded, an empty list says nothing yet, so this notice waits for
    // isLoaded().
    if (nbRestrictInfo)
        nbRestrictInfo->setShown(isLoaded() && !hasGroups);
}

Request *PracticalPackageMenu::load() const
{
    return requests().loadPracticalPackageMenuData();
}

QList<std::shared_ptr<ExerciseGroup>> PracticalPackageMenu::groups() const
{
    QList<std::shared_ptr<ExerciseGroup>> groups;
    bool isNextFound = false;
    for (const PracticalPackageGroup &group : SessionData::practicalPackageOverview().groups()) {
        const auto shown = std::make_shared<ExerciseGroup>();
        shown->title = group.text;
        shown->info = getText(u"PracticalPackage.PlayedCount"_s, double(group.countPlayed()),
                              double(group.packages.size()));
        for (const PracticalPackageInfo &package : group.packages) {
            // isNextFound lasts over all groups: if the first group is played through, the next
            // package is the first unplayed one of a later group.
            const bool isNext = !package.isPlayed() && !isNextFound;
            isNextFound = isNextFound || isNext;
            const QString info = package.isPlayed() ? getText(u"PracticalPackage.Points"_s, package.points,
                                                              package.maximumPoints)
                                 : isNext           ? getText(u"PracticalPackage.Next"_s)
                                                    : getText(u"PracticalPackage.New"_s);
            // The key is the id as text; loadExercise() turns it back into a number.
            shown->exercises.append(std::make_shared<Exercise>(Exercise{
                StringUtil::fromNumber(package.id), package.text, info, package.isComplete(), isNext,
                [id = package.pictureId](IImageElement *image) {
                    ImageCacheManager::instance().setImageById(Enum::IMAGE_TYPE_PracticalPackage, id, image);
                }}));
        }
        groups.append(shown);
    }
    return groups;
}

Request *PracticalPackageMenu::loadExercise(const QString &key) const
{
    return requests().loadPracticalPackageData(StringUtil::toNumber(key));
}

QString PracticalPackageMenu::exerciseState() const
{
    return SessionData::practicalPackage().currentElement() ? QString(Enum::STATE_PracticalPackage)
                                                            : QString();
}

#include "moc_PracticalPackageMenu.cpp"
