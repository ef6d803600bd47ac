#pragma once

#include "HttpPeer.h"

#include <QStringList>

/// A learning service as a test tells it: describes itself, and answers each request document with an answer
/// document.
class ServicePeer : public HttpPeer
{
public:
    ServicePeer();

    QUrl description() const { return url(QStringLiteral("/Service.asmx?WSDL")); }

    /// The address that the description names; this server's own when it is empty.
    QString address;

    /// Gives the answer document for the three arguments of a call: login, password and request document.
    /// The manner of the answer holds for the whole reply.
    std::function<Answer(const QStringList &arguments)> respond;

    /// The arguments of all calls so far.
    QList<QStringList> calls;

private:
    QByteArray wsdl() const;
    Answer reply(const Request &request);
};
