/*
 * Fills the feature switches from the service's list and answers the questions that take more than
 * one switch. loadFromXML() writes over what is known, and cleanup() has to run before another
 * account's list if nothing of the old one is to remain. Several answers pick between parallel
 * switches by the current product or by whether BrindleCheck is active; others let a setting or
 * the configuration turn a function on that the list leaves off.
 */
#include "ApplicationFeatureContainer.h"

#include "Account.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

bool isBGQ()
{
    return StatusData::instance().currentProductId() == Enum::PRODUCT_BGQ;
}

QStringList split(const QString &list)
{
    // Splitting an empty text would give a list with one empty entry, and callers such as
    // Account::hasFurtherTraining() take a list that is not empty as a right.
    return list.isEmpty() ? QStringList() : list.split(u';');
}

} // namespace

void ApplicationFeatureContainer::loadFromXML(const pugi::xml_node &features)
{
    int loaded = 0;
    int skipped = 0;
    // The keys are declared with dots, so "MainMenu_FlashCards" is looked up as
    // "MainMenu.FlashCards". A key that set() does not accept is counted as skipped and does no
    // harm to the rest.
    for (const pugi::xml_node &feature : features.children())
        ++(set(Xml::text(feature, "Key").replace(u'_', u'.'), Xml::text(feature, "Value")) ? loaded
                                                                                           : skipped);
    // A list without courses leaves those known so far.
    if (!m_blendedLearning().isEmpty())
        m_blendedLearningLicenseKeys = split(m_blendedLearning);
    m_isLoaded = true;
    Log4Flex::info(u"%1 feature(s) loaded from xml! (Skipped: %2)"_s.arg(loaded).arg(skipped));
}

void ApplicationFeatureContainer::cleanup()
{
    resetKeys();
    // The course list is no key of the container and needs its own reset. Otherwise the next list
    // without courses would leave the old ones in force.
    m_blendedLearningLicenseKeys.clear();
    m_isLoaded = false;
}

bool ApplicationFeatureContainer::hasLearnPath() const
{
    return guidedLearnPath && applicationType() == Enum::APPLICATIONTYPE_Summit;
}

bool ApplicationFeatureContainer::difficultQuestions() const
{
    // The alternative with "||" belongs to the theory training alone; BrindleCheck has a single
    // switch.
    return StatusData::instance().isBrindleCheckActive()
               ? m_nvMainMenuDifficultQuestions
               : m_mainMenuDifficultQuestions || m_basicVersionDifficultQuestions;
}

double ApplicationFeatureContainer::changedQuestions() const
{
    return StatusData::instance().isBrindleCheckActive() ? m_nvChangedQuestions : m_changedQuestions;
}

bool ApplicationFeatureContainer::questionLearningAidLevel1() const
{
    return isBGQ() ? m_bGQQuestionLearningAidLevel1 : m_questionLearningAidLevel1;
}

bool ApplicationFeatureContainer::questionLearningAidLevel2() const
{
    return isBGQ() ? m_bGQQuestionLearningAidLevel2 : m_questionLearningAidLevel2;
}

bool ApplicationFeatureContainer::questionLearningAidLevel3() const
{
    return isBGQ() ? m_bGQQuestionLearningAidLevel3 : m_questionLearningAidLevel3;
}

bool ApplicationFeatureContainer::isEbookEnabled() const
{
    const SettingContainer &settings = SessionData::settings();
    const int product = StatusData::instance().currentProductId();
    // Here either the setting or the feature is enough.
    if (product == Enum::PRODUCT_BGQ)
        return settings.customizingbGQEbook || m_bGQEbook;
    if (product == Enum::PRODUCT_ASK_GRID) {
        static const QStringList classes{u"A"_s, u"A/A2"_s, u"A1"_s, u"B"_s,
                                         u"L"_s, u"AM"_s,   u"T"_s,  u"MOFA"_s};
        const QStringList owned = SessionData::account().licenseClassesKeys();
        // The feature alone does not do: the account must also hold one of the classes. Its keys
        // are compared in upper case, so "Mofa" matches "MOFA", and entries added above must be in
        // upper case too.
        return m_ebook && std::any_of(owned.begin(), owned.end(),
                                      [](const QString &key) { return classes.contains(key.toUpper()); });
    }
    const QString &type = applicationType();
    // A setting counts only for its own type: the one for Summit does nothing for an account of
    // type Ascent.
    return m_ebook || (type == Enum::APPLICATIONTYPE_Summit && settings.customizingSummitEbook) ||
           (type == Enum::APPLICATIONTYPE_Ascent && settings.customizingAscentEbook) ||
           (type == Enum::APPLICATIONTYPE_Tidepass && settings.customizingTidepassEbook) ||
           (type == Enum::APPLICATIONTYPE_Swiftscan && settings.customizingSwiftscanEbook);
}

bool ApplicationFeatureContainer::setting() const
{
    return SessionData::config().offlineDisc || m_setting || m_nvSetting;
}

bool ApplicationFeatureContainer::interactivePracticalPackages() const
{
    return SessionData::settings().customizingEnablePracticalPackage() || m_interactivePracticalPackages;
}

bool ApplicationFeatureContainer::hasInteractiveFeature() const
{
    // The packages are asked through their accessor, so that the setting which enables them counts
    // as well.
    return interactiveBreakingDistance || interactivePerceptionQuestions || interactivePracticalModules ||
           interactivePracticalPackages() || interactiveRightOfWaySituation || interactive360Videos;
}

QStringList ApplicationFeatureContainer::availableThemesV3() const
{
    return split(m_themeV3AvailableThemes);
}

QStringList ApplicationFeatureContainer::availableBackgroundsV3() const
{
    return split(m_themeV3AvailableBackgrounds);
}

#include "moc_ApplicationFeatureContainer.cpp"
