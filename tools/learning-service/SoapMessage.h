#pragma once

#include <QByteArray>
#include <QString>

#include <pugixml.hpp>

#include <functional>
#include <optional>

/// The wire of the service: SOAP 1.1 with one operation. The request and its answer travel as texts or, where
/// the description says so, as the documents themselves.
namespace SoapMessage {

// For services with operations of their own:

/// The child by its name without a prefix, which each client chooses for itself.
pugi::xml_node child(const pugi::xml_node &parent, QByteArrayView name);
QByteArray envelope(const std::function<void(pugi::xml_node body)> &writeBody);

struct Call
{
    QString login;
    QString password;
    QString request;
};

/// The service description, for a service at this address.
QByteArray description(const QString &address, bool hasDocuments);

/// The call inside an envelope; none when the bytes hold no such thing.
std::optional<Call> readCall(const QByteArray &envelope);

QByteArray answer(const pugi::xml_node &document, bool asDocument);
QByteArray fault(const QString &reason);

} // namespace SoapMessage
