#include "Student.h"

#include "ApplicationFeatureContainer.h"
#include "IStringTableCache.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

namespace {

QString decimal(double number)
{
    return QString::number(number, 'f', QLocale::FloatingPointShortest);
}

} // namespace

void Student::loadFromXML(const pugi::xml_node &element)
{
    m_element = Xml::keep(element);
    if (m_loadStringTable)
        loadStringTables();

    SettingContainer &settings = SessionData::settings();
    if (hasTarnwick()) {
        settings.setLocalQMVIdentifier(QStringList{accountKey(), decimal(qmv()), decimal(qmvRevision()),
                                                   decimal(quint32(licenseClasses()))}
                                           .join(u'.'));
    }
    if (hasBrindleCheck()) {
        settings.setLocalNVQMVIdentifier(QStringList{accountKey(), u"NV"_s, decimal(nvqmv()),
                                                     decimal(nvqmvRevision()),
                                                     decimal(quint32(nvLicenseClasses()))}
                                             .join(u'.'));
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
    m_loadStringTable = true;
}

QString Student::accountKey() const
{
    return decimal(accountId());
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

#include "moc_Student.cpp"
