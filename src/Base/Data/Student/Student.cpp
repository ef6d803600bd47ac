#include "Student.h"

#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "IStringTableCache.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

void Student::loadFromXML(const pugi::xml_node &element)
{
    m_element = Xml::keep(element);
    if (m_loadStringTable)
        loadStringTables();

    SettingContainer &settings = SessionData::settings();
    if (hasTarnwick()) {
        settings.setLocalQMVIdentifier(QStringList{accountKey(), StringUtil::fromNumber(qmv()),
                                                   StringUtil::fromNumber(qmvRevision()),
                                                   StringUtil::fromNumber(quint32(licenseClasses()))}
                                           .join(u'.'));
    }
    if (hasBrindleCheck()) {
        settings.setLocalNVQMVIdentifier(QStringList{accountKey(), u"NV"_s, StringUtil::fromNumber(nvqmv()),
                                                     StringUtil::fromNumber(nvqmvRevision()),
                                                     StringUtil::fromNumber(quint32(nvLicenseClasses()))}
                                             .join(u'.'));
    }

    const pugi::xml_node practiceTime = element.child("PracticeTimeSummary");
    if (practiceTime && !practiceTime.next_sibling("PracticeTimeSummary")) {
        m_practiceTime.loadFromXML(practiceTime);
        emit loaded();
    }
    enqueueDelayedChangeEvent();
}

void Student::loadStringTables()
{
    StringTableContainer &texts = SessionData::stringTable();
    texts.cleanup(false);
    for (IStringTableCache *cache : {texts.stringTableCache(), texts.stringTableOverrideCache()}) {
        if (cache)
            cache->loadStringTables(languageKeys());
    }
    m_loadStringTable = false;
}

void Student::cleanup()
{
    m_element = {};
    m_practiceTime.cleanup();
    m_loadStringTable = true;
}

QString Student::accountKey() const
{
    return StringUtil::fromNumber(accountId());
}

bool Student::isLearningStatusResetted() const
{
    return text("LearningStatusResetted").compare("true"_L1, Qt::CaseInsensitive) == 0;
}

bool Student::isQuestionMaterialUpgradeObligatory() const
{
    return text("QuestionMaterialUpgradeObligatory") == "true"_L1;
}

bool Student::isNVQuestionMaterialUpgradeObligatory() const
{
    return text("NVQuestionMaterialUpgradeObligatory") == "true"_L1;
}

bool Student::hasBrindleCheckBGQ() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return hasBrindleCheck() && features.isLoaded() && !features.applicationTypeBrindleCheckBGQ().isEmpty();
}

bool Student::hasBrindleCheckBKF() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return hasBrindleCheck() && features.isLoaded() && !features.applicationTypeBrindleCheckBKF().isEmpty();
}

bool Student::hasTarnwickCalendar() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return !hasTarnwick() && features.isLoaded() && features.calendar;
}

bool Student::hasRoadlens() const
{
    return text("Roles").split(u';').contains("RoadlensStudent"_L1);
}

bool Student::isLoaded() const
{
    const auto flashCardsAreLoaded = [](int product) {
        return SessionData::getFlashCardByProductId(product).isLoaded();
    };
    return isDataLoaded() && SessionData::settings().isLoaded() &&
           (!hasTarnwick() || flashCardsAreLoaded(Enum::PRODUCT_TARNWICK) ||
            SessionData::examSimulationStatistic().isLoaded()) &&
           (!hasBrindleCheckBGQ() || flashCardsAreLoaded(Enum::PRODUCT_BGQ)) &&
           (!hasBrindleCheckBKF() || flashCardsAreLoaded(Enum::PRODUCT_BKF));
}

double Student::totalStatus() const
{
    const double percent = SessionData::settings().studentFlashCardStatusPercent;
    const double cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK).status();
    const double exams = SessionData::examSimulationStatistic().status();
    return std::floor((cards * percent + exams * (100 - percent)) / 100);
}

bool Student::statusGreen() const
{
    return totalStatus() >= SessionData::settings().studentStatusGreen &&
           SessionData::examSimulationStatistic().hasLast10ExamsPassed();
}

bool Student::hasRoadlensOnly() const
{
    return hasRoadlens() && !hasTarnwick() && SessionData::applicationFeatures().roadlens;
}

bool Student::hasFurtherTraining() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return features.isLoaded() && !features.blendedlearningLicenseKeys().isEmpty();
}

bool Student::hasProfessionalDriverNews() const
{
    const ConfigContainer &config = SessionData::config();
    if (config.gearling() || config.corvelAskgrid() || config.offlineDisc)
        return false;
    return config.euBkfApp || hasBrindleCheck() || hasFurtherTraining() ||
           (hasTarnwick() && holdsOneOf({u"C"_s, u"C1"_s, u"CE"_s, u"D"_s, u"D1"_s, u"DE"_s}));
}

bool Student::hasHopscot() const
{
    const ConfigContainer &config = SessionData::config();
    const SettingContainer &settings = SessionData::settings();
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    return hasTarnwick() && features.hopscot && config.mobile && !config.desktop &&
           !DeviceCapabilities::isiPad() && settings.generalHopscotEnabled &&
           (features.applicationType() != Enum::APPLICATIONTYPE_Tidepass ||
            settings.generalTidepassHopscotEnabled) &&
           holdsOneOf({u"B"_s, u"A/A2"_s, u"A1"_s, u"AM"_s, u"Mofa"_s, u"MOFA"_s});
}

bool Student::hasHaldenBook() const
{
    return holdsOneOf({u"C"_s, u"C1"_s, u"CE"_s});
}

bool Student::hasSweepStake() const
{
    return *m_element.node.child("SweepStake").attribute("SweepStakeUrl").value();
}

bool Student::holdsOneOf(const QStringList &classes) const
{
    const QStringList own = licenseClassesKeys();
    return std::any_of(classes.begin(), classes.end(),
                       [&own](const QString &key) { return own.contains(key); });
}

#include "moc_Student.cpp"
