#include "SettingContainer.h"

#include "Account.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "IDataCache.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "SettingsOnTrial.h"
#include "StatusData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "VarnApplication.h"
#include "Xml.h"

#include <QJsonArray>
#include <QJsonObject>

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;

namespace {

// From this version of the system on its own player shows videos worse than the app's.
constexpr int LastNativeVideoAPILevel = 27;

constexpr QLatin1String CancelledExams("localCancelledExams");
constexpr QLatin1String ExamPause("localExamPause");
constexpr QLatin1String Drafts("localDrafts");

QString withoutSlash(const QString &address)
{
    return address.endsWith(u'/') ? address.chopped(1) : address;
}

} // namespace

void SettingContainer::loadFromXML(const pugi::xml_node &settings)
{
    resetKeys();
    m_settings.reset();
    m_settings.append_copy(settings);
    int loaded = 0;
    int skipped = 0;
    for (const pugi::xml_node &setting : settings.children())
        ++(apply(setting) ? loaded : skipped);

    const Account &student = SessionData::account();
    if (student.isDataLoaded()) {
        for (const UnsentChange &change :
             UnsentChanges::instance().list(student.accountKey(), UnsentChanges::SETTINGS)) {
            const pugi::xml_document document = change.document();
            if (document.document_element())
                apply(document.document_element());
        }
    }
    assign(m_urlAzureStreaming, withoutSlash(m_urlAzureStreaming));
    assign(m_urlNVAzureStreaming, withoutSlash(m_urlNVAzureStreaming));

    m_isLoaded = true;
    SessionData::stringTable().checkActiveLanguage();
    enqueueDelayedChangeEvent();
    Log4Flex::info(u"%1 setting(s) loaded from xml! (Skipped: %2)"_s.arg(loaded).arg(skipped));
}

bool SettingContainer::apply(const pugi::xml_node &setting)
{
    return set(Xml::text(setting, "Key").replace(u'_', u'.'), Xml::text(setting, "Value"));
}

void SettingContainer::cleanup()
{
    resetKeys();
    m_settings.reset();
    m_isLoaded = false;
    m_studentResetStatusGreenPopUpShown = false;
    SettingsOnTrial::instance().cleanup();
}

void SettingContainer::saveUpdatedSetting(const QString &key, const QString &value)
{
    if (!m_isLoaded)
        return;
    const Account &student = SessionData::account();
    if (student.isDataLoaded()) {
        pugi::xml_document document;
        pugi::xml_node setting = document.append_child("Setting");
        Xml::setAttribute(setting, "Key", key);
        Xml::setAttribute(setting, "Value", value);
        UnsentChanges::instance().add(student.accountKey(), UnsentChanges::SETTINGS, setting, key);
    }
    enqueueDelayedChangeEvent();
}

PendingSettings SettingContainer::pendingSettings() const
{
    if (!SessionData::account().isDataLoaded())
        return {};
    const QString account = SessionData::account().accountKey();
    const QList<UnsentChange> changes =
        SettingsOnTrial::instance().choose(UnsentChanges::instance().list(account, UnsentChanges::SETTINGS));
    if (changes.isEmpty())
        return {};
    QByteArray settings;
    for (const UnsentChange &change : changes)
        settings += change.data;
    return {QString::fromUtf8("<SettingList>" + settings + "</SettingList>"),
            [account, changes] { SessionData::settings().confirm(account, changes); }};
}

void SettingContainer::confirm(const QString &account, const QList<UnsentChange> &changes)
{
    // Without the network the next start reads the stored list, which has to know them first.
    if (m_isLoaded && SessionData::account().accountKey() == account) {
        pugi::xml_node settings = m_settings.document_element();
        for (const UnsentChange &change : changes) {
            settings.remove_child(
                settings.find_child_by_attribute("Key", change.subject.toUtf8().constData()));
            settings.append_copy(change.document().document_element());
        }
        IDataCache::instance().updateResponseData(Enum::RESPONSETYPE_SettingList, settings);
    }
    UnsentChanges::instance().confirm(account, UnsentChanges::SETTINGS, changes);
}

QString SettingContainer::toText(double value)
{
    return StringUtil::fromNumber(value);
}

QString SettingContainer::toText(const QDateTime &value)
{
    return value.toString(u"dd.MM.yyyy HH:mm"_s);
}

void SettingContainer::setStudentDataPrivacyAccepted(bool value)
{
    if (store(studentDataPrivacyAccepted, value))
        emit studentDataPrivacyAcceptedChanged();
}

void SettingContainer::setStudentNewsFilter(bool lkw, bool bus)
{
    const bool isLkwNew = assign(studentNewsFilterLkw, lkw);
    const bool isBusNew = assign(studentNewsFilterBus, bus);
    if (!isLkwNew && !isBusNew)
        return;
    saveUpdatedSetting(studentNewsFilterLkw.name(), toText(lkw));
    saveUpdatedSetting(studentNewsFilterBus.name(), toText(bus));
    if (isLkwNew)
        emit studentNewsFilterLkwChanged();
    if (isBusNew)
        emit studentNewsFilterBusChanged();
}

void SettingContainer::setEvalTopic3UnlockDate(const QDateTime &value)
{
    if (!evalTopic3UnlockDate().isValid())
        store(evalTopic3UnlockDate, value);
}

void SettingContainer::setLastUserSelectedCalendar(const QString &instructor, const QString &licenseClass)
{
    store(lastUserSelectedCalendar, instructor + u';' + licenseClass);
}

QString SettingContainer::urlImage() const
{
    return StatusData::instance().isBrindleCheckActive() ? m_urlNVImage : m_urlImage;
}

QString SettingContainer::urlAudio() const
{
    return StatusData::instance().currentProductId() == Enum::PRODUCT_BGQ ? m_urlNVBGQAudio : m_urlAudio;
}

QString SettingContainer::urlAudioForeignLanguage() const
{
    return StatusData::instance().currentProductId() == Enum::PRODUCT_BGQ ? m_urlNVBGQAudioForeignLanguage
                                                                          : m_urlAudioForeignLanguage;
}

QString SettingContainer::urlAzureStreaming() const
{
    return StatusData::instance().isBrindleCheckActive() ? m_urlNVAzureStreaming : m_urlAzureStreaming;
}

bool SettingContainer::generalReadOnlyMailBox() const
{
    return m_generalReadOnlyMailBox || SessionData::stringTable().isActiveLanguageRTL();
}

double SettingContainer::generalOfflineReserveCount() const
{
    return std::ceil(generalOfflineQuestionCount * 3 / 10);
}

double SettingContainer::generalOfflineFullCount() const
{
    return std::ceil(generalOfflineQuestionCount * 9 / 10);
}

double SettingContainer::hopscotTotalProgress() const
{
    QString text = m_studentHopscotTotalProgress;
    const qsizetype comma = text.indexOf(u',');
    if (comma >= 0)
        text[comma] = u'.';
    return StringUtil::toNumber(text);
}

bool SettingContainer::studentTheoreticalTestPassed() const
{
    const QString &type = SessionData::applicationFeatures().applicationType();
    return m_studentTheoreticalTestPassed && !m_studentIgnoreTheoreticalTestPassed &&
           (type == Enum::APPLICATIONTYPE_Summit || type == Enum::APPLICATIONTYPE_Ascent);
}

double SettingContainer::studentExamSimulationCacheCount() const
{
    return SessionData::config().mobile ? m_studentExamSimulationCacheCount : 0;
}

double SettingContainer::studentVolume() const
{
    return SessionData::config().mobile ? 100 : m_studentVolume;
}

void SettingContainer::setStudentVolume(double value)
{
    if (!SessionData::config().mobile)
        store(m_studentVolume, value);
}

QString SettingContainer::evalPoint1Type() const
{
    return isAcademy ? u"Academy"_s : m_evalPoint1Type;
}

QString SettingContainer::evalPoint3Type() const
{
    return isAcademy ? u"Academy"_s : m_evalPoint3Type;
}

bool SettingContainer::customizingEnablePracticalPackage() const
{
    const QString &products = m_customizingPracticalPackageProducts;
    return !products.isEmpty() && products.contains(SessionData::applicationFeatures().applicationType());
}

int SettingContainer::localDefaultDynamicStreamIndex() const
{
    return m_localStore.value(u"localDefaultDynamicStreamIndex"_s).toInt(-1);
}

void SettingContainer::setLocalDefaultDynamicStreamIndex(int value)
{
    if (value != localDefaultDynamicStreamIndex())
        storeLocally(u"localDefaultDynamicStreamIndex"_s, value);
}

bool SettingContainer::localUseNativeAndroidVideo() const
{
    const int level = VarnApplication::instance().androidAPILevel();
    return level <= LastNativeVideoAPILevel &&
           m_localStore.value(u"localUseNativeAndroidVideo"_s)
               .toBool(m_studentUseNativeAndroidVideoFromAPILevel <= level);
}

void SettingContainer::setLocalUseNativeAndroidVideo(bool value)
{
    if (value != localUseNativeAndroidVideo())
        storeLocally(u"localUseNativeAndroidVideo"_s, value);
}

bool SettingContainer::localUseStreamingQuestionVideo() const
{
    const ConfigContainer &config = SessionData::config();
    return m_localStore.value(u"localUseStreamingQuestionVideo"_s)
        .toBool(config.desktop && SessionData::edition().streamsOnDesktop);
}

void SettingContainer::setLocalUseStreamingQuestionVideo(bool value)
{
    if (value != localUseStreamingQuestionVideo())
        storeLocally(u"localUseStreamingQuestionVideo"_s, value);
}

QString SettingContainer::localQMVIdentifier() const
{
    return m_localStore.value(u"localQMVIdentifier"_s).toString();
}

void SettingContainer::setLocalQMVIdentifier(const QString &value)
{
    if (value != localQMVIdentifier())
        storeLocally(u"localQMVIdentifier"_s, value.isNull() ? QJsonValue() : QJsonValue(value));
}

QString SettingContainer::localNVQMVIdentifier() const
{
    return m_localStore.value(u"localNVQMVIdentifier"_s).toString();
}

void SettingContainer::setLocalNVQMVIdentifier(const QString &value)
{
    if (value != localNVQMVIdentifier())
        storeLocally(u"localNVQMVIdentifier"_s, value.isNull() ? QJsonValue() : QJsonValue(value));
}

bool SettingContainer::localIsExamCancelled(const QString &examSimulationId) const
{
    return m_localStore.value(CancelledExams).toVariant().toStringList().contains(examSimulationId);
}

void SettingContainer::setLocalExamCancelled(const QString &examSimulationId, bool cancelled)
{
    if (cancelled == localIsExamCancelled(examSimulationId))
        return;
    QStringList exams = m_localStore.value(CancelledExams).toVariant().toStringList();
    exams.removeOne(examSimulationId);
    if (cancelled)
        exams.append(examSimulationId);
    // The service offers only the last one.
    constexpr qsizetype MaxCount = 50;
    storeLocally(CancelledExams, QJsonArray::fromStringList(exams.last(std::min(MaxCount, exams.size()))));
}

int SettingContainer::localExamPause(const QString &examPart) const
{
    return m_localStore.value(ExamPause).toObject().value(examPart).toInt();
}

void SettingContainer::setLocalExamPause(const QString &examPart, int seconds)
{
    storeLocally(ExamPause, QJsonObject{{examPart, seconds}});
}

QString SettingContainer::localDraft(const QString &question) const
{
    return m_localStore.value(Drafts).toObject().value(question).toString();
}

void SettingContainer::setLocalDraft(const QString &question, const QString &text)
{
    if (text == localDraft(question))
        return;
    QJsonObject drafts = m_localStore.value(Drafts).toObject();
    if (text.isEmpty())
        drafts.remove(question);
    else
        drafts.insert(question, text);
    storeLocally(Drafts, drafts);
}

void SettingContainer::forgetLocalDrafts(const QString &beginning)
{
    const QStringList questions = m_localStore.value(Drafts).toObject().keys();
    for (const QString &question : questions) {
        if (question.startsWith(beginning))
            setLocalDraft(question, {});
    }
}

void SettingContainer::storeLocally(const QString &key, const QJsonValue &value)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Set %1 to %2"_s.arg(key, value.toVariant().toString()));
    if (value.isNull())
        m_localStore.remove(key);
    else
        m_localStore.setValue(key, value);
    // In a presentation, the student's own stay as they are.
    if (!SessionData::config().isPresentation() && !m_localStore.flush())
        Log4Flex::warn(u"%1 is not kept after this run of the app"_s.arg(key));
}

#include "moc_SettingContainer.cpp"
