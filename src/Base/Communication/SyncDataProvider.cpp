/*
 * Sends a request as the query of a single HTTP GET and passes the body on to receive, or emits
 * failed. m_call holds the call under way, which cancel deletes.
 */
#include "SyncDataProvider.h"

#include "Enum.h"
#include "HttpCall.h"
#include "Log4Flex.h"
#include "Request.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

SyncDataProvider::SyncDataProvider(const QString &address, std::chrono::milliseconds limit, QObject *parent)
    : DataProviderBase(parent), m_address(address), m_limit(limit)
{
}

void SyncDataProvider::processRequest(const Request &request)
{
    const pugi::xml_document document = request.document();
    log(document.document_element());
    const QUrl url = QUrl::fromEncoded((m_address + "/Command/ProcessRequest?request="_L1).toUtf8() +
                                       request.attachments().fill(Xml::toBytes(document)).toPercentEncoding());
    m_call = HttpCall::get(url, m_limit, this);
    connect(m_call, &HttpCall::finished, this, [this] {
        // Cleared before the result is passed on: a listener that calls cancel in response must
        // not delete the call whose signal is still being handled.
        const HttpCall &call = *std::exchange(m_call, nullptr);
        if (call.succeeded())
            return receive(call.body(), Enum::FLEX_TcpServiceConnectionLost);
        Log4Flex::error(u"The request failed: "_s + call.error());
        emit failed(Enum::FLEX_TcpServiceConnectionLost);
    });
}

void SyncDataProvider::cancel()
{
    // Does nothing when no call is under way. The QPointer turns null by itself.
    delete m_call;
}

#include "moc_SyncDataProvider.cpp"
