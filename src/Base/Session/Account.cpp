/*
 * Answers what the logged-in account may use, by weighing the attributes of the service's account
 * element against the edition, configuration, settings and features in SessionData. Nothing is
 * cached: each question reads its sources anew, so an answer can change once the feature list is
 * loaded. Some rights rest on an attribute's mere presence and go through has(), others on its
 * content and go through text(); questions about licence classes share holdsOneOf().
 */
#include "Account.h"

#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "Edition.h"
#include "Enum.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StudentTime.h"

#include <algorithm>

using namespace Qt::StringLiterals;

QString Account::accountKey() const
{
    // Candidates come without an account, and the service may give all of them the same id.
    return SessionData::edition().isExamTerminal ? StudentTime::instance().key()
                                                 : QString::number(accountId());
}

bool Account::isLearningStatusReset() const
{
    // An absent attribute reads as empty text and so gives false.
    return text("LearningStatusResetted").compare("true"_L1, Qt::CaseInsensitive) == 0;
}

bool Account::isQuestionMaterialUpgradeObligatory() const
{
    return text("QuestionMaterialUpgradeObligatory") == "true"_L1;
}

bool Account::isNVQuestionMaterialUpgradeObligatory() const
{
    return text("NVQuestionMaterialUpgradeObligatory") == "true"_L1;
}

bool Account::hasBrindleCheck() const
{
    // The presence of the attribute decides, whatever its value.
    return has("NVQMV") && SessionData::edition().professionalTraining;
}

bool Account::hasBrindleCheckBGQ() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    // This type has no default, so an empty one means that the service has named none.
    return hasBrindleCheck() && features.isLoaded() && !features.applicationTypeBrindleCheckBGQ().isEmpty();
}

bool Account::hasBrindleCheckBKF() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return hasBrindleCheck() && features.isLoaded() && !features.applicationTypeBrindleCheckBKF().isEmpty();
}

bool Account::hasTarnwickCalendar() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return !hasTarnwick() && features.isLoaded() && features.calendar;
}

bool Account::hasRoadlens() const
{
    // Splitting first makes the role match as a whole: "X;RoadlensStudent" counts,
    // "RoadlensStudentX" does not.
    return text("Roles").split(u';').contains("RoadlensStudent"_L1);
}

bool Account::hasRoadlensOnly() const
{
    return hasRoadlens() && !hasTarnwick() && SessionData::applicationFeatures().roadlens;
}

bool Account::hasFurtherTraining() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return features.isLoaded() && !features.blendedlearningLicenseKeys().isEmpty();
}

bool Account::hasProfessionalDriverNews() const
{
    const ConfigContainer &config = SessionData::config();
    if (!SessionData::edition().professionalDrivers || config.offlineDisc)
        return false;
    // Any one of these is enough. With the theory training alone, "B;C1" gives true and "B" gives
    // false.
    return config.euBkfApp || has("NVQMV") || hasFurtherTraining() ||
           (hasTarnwick() && holdsOneOf({u"C"_s, u"C1"_s, u"CE"_s, u"D"_s, u"D1"_s, u"DE"_s}));
}

bool Account::hasHopscot() const
{
    const ConfigContainer &config = SessionData::config();
    const SettingContainer &settings = SessionData::settings();
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    // An account of type Tidepass needs both settings, others only the general one. Both spellings
    // of Mofa are listed because holdsOneOf() heeds upper and lower case.
    return hasTarnwick() && features.hopscot && config.mobile && !config.desktop &&
           !DeviceCapabilities::isiPad() && settings.generalHopscotEnabled &&
           (features.applicationType() != Enum::APPLICATIONTYPE_Tidepass ||
            settings.generalTidepassHopscotEnabled) &&
           holdsOneOf({u"B"_s, u"A/A2"_s, u"A1"_s, u"AM"_s, u"Mofa"_s, u"MOFA"_s});
}

bool Account::hasHaldenBook() const
{
    return holdsOneOf({u"C"_s, u"C1"_s, u"CE"_s});
}

SweepStake Account::sweepStake() const
{
    const pugi::xml_node offer = m_element.node.child("SweepStake");
    return {Xml::text(offer, "SweepStakeUrl"), Xml::text(offer, "TileImageUrl")};
}

bool Account::holdsOneOf(const QStringList &classes) const
{
    // Kept in a variable because each call splits the attribute again.
    const QStringList own = licenseClassesKeys();
    return std::any_of(classes.begin(), classes.end(),
                       [&own](const QString &key) { return own.contains(key); });
}
