/*
 * Builds the menu of practical modules. The answer to the menu request lies in the extension data
 * of the session; onLoaded() moves it into the summary container, and groups() joins it there with
 * what the student has found so far. The data of an opened module is read from that same holder,
 * so exerciseState() has a meaning only after its request is done.
 */
#include "PracticalModuleMenu.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExtensionDataContainer.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "PracticalModuleSummaryContainer.h"
#include "RequestManager.h"
#include "ScrollMemory.h"
#include "SessionData.h"
#include "SettingContainer.h"

using namespace Qt::StringLiterals;

void PracticalModuleMenu::resetScrollPosition()
{
    ScrollMemory::forget(u"PracticalModuleMenu"_s);
}

void PracticalModuleMenu::enterScreen()
{
    ExerciseMenu::enterScreen();
    subscribe(&settings(), &SettingContainer::change, this, &PracticalModuleMenu::updateNotice);
    // The signal reports only later changes, so the first state is set here.
    updateNotice();
}

void PracticalModuleMenu::partAdded(const SkinPartBase &part)
{
    ExerciseMenu::partAdded(part);
    // The menu may have arrived before the list.
    if (part == dgPracticalModules)
        updateDisplay();
}

void PracticalModuleMenu::updateNotice()
{
    if (nbInfo)
        nbInfo->setShown(!settings().studentPracticalModulesDescriptionClosed);
}

Request *PracticalModuleMenu::load() const
{
    return requests().loadPracticalModuleMenuData();
}

void PracticalModuleMenu::onLoaded()
{
    const ExtensionDataContainer &data = SessionData::extensionData();
    // The holder also serves single modules, so the key tells whether a menu is in it now;
    // otherwise the previous summary stays.
    if (data.key() == Enum::EXTENSIONDATA_PracticalModuleMenu)
        SessionData::practicalModuleSummary().setMenu(PracticalModuleMenuData(data.data()));
}

QList<std::shared_ptr<ExerciseGroup>> PracticalModuleMenu::groups() const
{
    const PracticalModuleSummaryContainer &summary = SessionData::practicalModuleSummary();
    QList<std::shared_ptr<ExerciseGroup>> groups;
    // Outside the loop over the groups, so that at most one module of the whole menu is the next
    // one.
    bool isNextFound = false;
    for (const PracticalModuleMenuData::Group &group : summary.menu().groups()) {
        const auto shown = std::make_shared<ExerciseGroup>();
        shown->title = summary.menu().text(group.textKey);
        for (const PracticalModuleMenuData::Module &module : group.modules) {
            const auto [correct, total] = summary.found(module.key);
            // A total of 0 counts as not yet played. With totals 5, 0, 0 the second module gets
            // the "Next" text and the third "New"; the first shows its count, and is complete only
            // at 5 of 5.
            const bool isNext = total == 0 && !isNextFound;
            isNextFound = isNextFound || isNext;
            const QString info =
                total > 0 ? getText(u"PracticalModule.FoundCount"_s, QString::number(correct),
                                    QString::number(total))
                          : getText(isNext ? u"PracticalPackage.Next"_s : u"PracticalPackage.New"_s);
            shown->exercises.append(std::make_shared<Exercise>(
                Exercise{module.key, summary.menu().text(module.textKey), info, total > 0 && correct == total,
                         isNext, [picture = module.picture](IImageElement *image) {
                             ImageCacheManager::instance().setImageByName(PracticalModule::PictureType,
                                                                          picture, image);
                         }}));
        }
        groups.append(shown);
    }
    return groups;
}

Request *PracticalModuleMenu::loadExercise(const QString &key) const
{
    return requests().loadPracticalModuleData(key);
}

QString PracticalModuleMenu::exerciseState() const
{
    const ExtensionDataContainer &data = SessionData::extensionData();
    // A null string makes open() show an error instead of going to a module without places.
    return PracticalModule(data.key(), data.data()).places().isEmpty() ? QString()
                                                                       : QString(Enum::STATE_PracticalModule);
}

#include "moc_PracticalModuleMenu.cpp"
