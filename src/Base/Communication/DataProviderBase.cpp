#include "DataProviderBase.h"

#include "ConfigContainer.h"
#include "Log4Flex.h"
#include "LogMask.h"
#include "SessionData.h"
#include "VarnApplication.h"
#include "Xml.h"

bool DataProviderBase::initialize(const QString &login, const QString &hashedPassword, bool saveLoginData,
                                  const QString &)
{
    m_login = login;
    m_hashedPassword = hashedPassword;
    m_saveLoginData = saveLoginData;
    return true;
}

void DataProviderBase::receive(const QByteArray &answer, int errorCode)
{
    const std::shared_ptr<const pugi::xml_document> response = Xml::parseShared(answer);
    if (!response) {
        Log4Flex::error("The answer of the service is no XML document!");
        emit failed(errorCode);
        return;
    }
    log(response->document_element());
    emit responseReceived(response);
}

void DataProviderBase::log(const pugi::xml_node &element)
{
    if (Log4Flex::isDebugLogEnabled &&
        (!SessionData::config().mobile || VarnApplication::isDeviceSimulator()))
        Log4Flex::debug(LogMessage::xml(LogMask::masked(element)));
}

#include "moc_DataProviderBase.cpp"
