#include "Request.h"

#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "IDataCache.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "SettingsOnTrial.h"
#include "StringTableContainer.h"
#include "VarnApplication.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

Request::Request(const QString &eventType, QObject *parent) : IRequest(parent), m_eventType(eventType)
{
    initialize();
}

void Request::initialize()
{
    m_sendData.reset();
    GetDataRequest &get = m_getData.emplace();
    const ConfigContainer &config = SessionData::config();
    get.ClientType = VarnApplication::instance().clientType();
    get.QuestionMaterialVersion = config.syncQMV;
    get.Language = config.syncLanguageKey;
    if (get.Language().isNull())
        get.Language = SessionData::stringTable().activeLanguageKey();
}

void Request::prepare()
{
    // What the service has said to an earlier attempt no longer counts.
    if (!isDelivered())
        m_event = {};
    // Without the account that they belong to, the service would confirm them and keep them nowhere.
    const PendingSettings settings = isRegistrationRequest() || m_leavesOutSettings
                                         ? PendingSettings()
                                         : SessionData::settings().pendingSettings();
    m_confirmSettings = settings.confirm;
    // What the service makes of them replaces the copy on the device, which has the old values.
    if (!settings.text.isNull())
        getData().Settings = true;
    const QString timestamp = SessionData::dataFileTimestamp();
    // Without anything to send there is no such half.
    if (m_sendData || !settings.text.isNull() || !timestamp.isNull()) {
        sendData().Settings = settings.text;
        sendData().DataFileTimestamp = timestamp;
    }
}

bool Request::leaveOutSettings()
{
    return m_confirmSettings && !std::exchange(m_leavesOutSettings, true);
}

SendDataRequest &Request::sendData()
{
    return m_sendData ? *m_sendData : m_sendData.emplace();
}

void Request::addStudentDataRequests()
{
    const ConfigContainer &config = SessionData::config();
    SendDataRequest &send = sendData();
    if (!config.offlineDisc && !config.pretestSystem) {
        pugi::xml_document device;
        pugi::xml_node information = device.append_child("DeviceInformation");
        for (const auto &[name, value] : VarnApplication::instance().deviceInformation())
            Xml::setAttribute(information, name.toLatin1().constData(), value);
        send.DeviceInformation = Xml::toString(information);
    }
    send.Languages = demoLanguages;
    send.LicenseClasses = demoLicenseClasses;
    send.NVLicenseClasses = demoNVLicenseClasses;

    GetDataRequest &get = getData();
    get.NewSession = true;
    get.Settings = true;
    get.ApplicationFeatures = true;
    get.Messages = true;
    get.StudentData = true;
    get.FlashCardV2Statistic = true;
    get.ExamSimulationStatistic = true;

    const StringTableContainer &texts = SessionData::stringTable();
    const auto status = [](const IStringTableCache *cache) {
        return cache ? cache->cacheStatus() : QString();
    };
    // What the tiles and the header of every edition show.
    get.ForcedExamSimulationStatistic = true;
    get.OfflinePracticeByKnowledge = true;
    get.OfflineLearnPath = u"V2"_s;
    get.ManagementStatusV3 = true;
    get.RoadlensStatus = true;

    get.OfflineTopicTree = Enum::TREETYPE_Topic;
    get.OfflineQuestionnaire = SessionData::edition().questionnaires;
    if (SessionData::edition().ownTopics) {
        get.CachedStringTable = status(texts.stringTableCache());
        get.OfflineTopicTree = Enum::TREETYPE_CorvelTopic;
        get.OfflineTopicTree2 = Enum::TREETYPE_Topic;
        get.DrillmarkStatus = true;
        return;
    }
    if (!SessionData::edition().severalProducts) {
        get.CachedStringTable = status(texts.stringTableOverrideCache());
        return;
    }
    get.CachedStringTable = status(texts.stringTableCache());
    get.NVCachedStringTable = status(texts.stringTableOverrideCache());
    get.LearnPathTheoryLessons = true;
    get.NVFlashCardV2Statistic = true;
    get.BGQExamSimulationStatistic = true;
    get.BGQOfflineTopicTree = Enum::TREETYPE_bGQPractice;
    get.BKFOfflineTopicTree = Enum::TREETYPE_BKFLearnFields;
}

pugi::xml_document Request::document() const
{
    pugi::xml_document document;
    pugi::xml_node invoke = document.append_child("invoke");
    invoke.append_attribute("name") = "GetData";
    invoke.append_attribute("returntype") = "xml";
    pugi::xml_node arguments = invoke.append_child("arguments");
    if (m_sendData)
        m_sendData->toXml(arguments);
    else
        arguments.append_child("null");
    m_getData->toXml(arguments);
    return document;
}

QVariantList Request::toObjects() const
{
    QVariantMap get = m_getData->toObject();
    if (const QString &upload = m_getData->UploadDocument; !upload.isNull())
        get.insert(u"UploadDocument"_s, QString::fromUtf8(m_attachments.fill(upload.toUtf8())));
    return {m_sendData ? QVariant(m_sendData->toObject()) : QVariant(), get};
}

bool Request::isRegistrationRequest() const
{
    return !m_getData->VerifyEmailAdress().isEmpty() ||
           (m_sendData && !m_sendData->CreateAccount().isEmpty());
}

bool Request::supportsOfflineMode()
{
    if (m_eventType == RequestEvent::LOADED_COMMON_DATA) {
        // What is stored takes the place of what has come: tried again, the request has to bring all of it.
        addStudentDataRequests();
        return IDataCache::instance().loadCommonData();
    }
    return m_eventType == RequestEvent::SAVED_ANSWERS || m_eventType == RequestEvent::SAVED_SETTINGS;
}

pugi::xml_node Request::element(const QString &name) const
{
    return element([name = name.toUtf8()](const pugi::xml_node &node) { return name == node.name(); });
}

pugi::xml_node Request::element(const std::function<bool(const pugi::xml_node &)> &isWanted) const
{
    for (const auto &answer : m_answers) {
        if (const pugi::xml_node found = answer->document_element().find_child(isWanted))
            return found;
    }
    return {};
}

void Request::confirm(const std::shared_ptr<const pugi::xml_document> &answer)
{
    m_answers.push_back(answer);
    if (m_confirmSettings)
        m_confirmSettings();
    else if (std::exchange(m_leavesOutSettings, false))
        SettingsOnTrial::instance().refuse();
    if (m_answers.size() == 1)
        emit delivered();
}

void Request::finish(Outcome outcome)
{
    m_outcome = outcome;
    deleteLater();
    if (outcome == Outcome::Done)
        emit done();
    else
        emit failed();
}

#include "moc_Request.cpp"
