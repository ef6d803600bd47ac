#include "HttpServiceDataProvider.h"

#include "ConfigContainer.h"
#include "Enum.h"
#include "Request.h"
#include "SessionData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

int failureCode(const SoapCall &call)
{
    switch (call.obstacle()) {
    case HttpCall::Obstacle::Network:
        return Enum::FLEX_NetworkLogin;
    case HttpCall::Obstacle::Server:
        return Enum::DOTNET_ServiceUnavailable;
    case HttpCall::Obstacle::Size:
        return Enum::FLEX_AnswerTooLong;
    case HttpCall::Obstacle::Protection:
        return Enum::FLEX_NotProtected;
    default:
        return call.serviceNotReady() ? Enum::FLEX_HttpServiceNotReady : Enum::FLEX_HttpServiceFailed;
    }
}

} // namespace

HttpServiceDataProvider::HttpServiceDataProvider(const QUrl &description, std::chrono::milliseconds limit,
                                                 QObject *parent)
    : DataProviderBase(parent), m_service(description, limit)
{
}

void HttpServiceDataProvider::processRequest(const Request &request)
{
    const pugi::xml_document document = request.document();
    log(document.document_element());
    QString user = login();
    QString password = hashedPassword();
    if (request.isRegistrationRequest())
        user = password = SessionData::config().registrationMarker;
    m_call = m_service.call(u"Request"_s, {user, password, Xml::toString(document)}, request.attachments());
    connect(m_call, &SoapCall::finished, this, [this] {
        const SoapCall &call = *std::exchange(m_call, nullptr);
        if (call.succeeded()) {
            // The answer is a text or, as the service describes it, the document itself.
            const Xml::Elements documents(call.result());
            return receive(documents.isEmpty() ? Xml::content(call.result()).toUtf8()
                                               : Xml::toBytes(*documents.begin()),
                           Enum::FLEX_HttpServiceFailed);
        }
        emit failed(failureCode(call));
    });
}

#include "moc_HttpServiceDataProvider.cpp"
