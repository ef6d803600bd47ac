#include "HttpPeer.h"

#include <QHostAddress>
#include <QTcpSocket>
#include <QTimer>

using namespace Qt::StringLiterals;

HttpPeer::HttpPeer() : m_port(listen(QHostAddress::LocalHost))
{
    if (!m_port)
        qFatal("No loopback port for the test server");
}

QUrl HttpPeer::url(const QString &pathAndQuery) const
{
    return QUrl(u"http://127.0.0.1:%1%2"_s.arg(m_port).arg(pathAndQuery));
}

bool HttpPeer::handleRequest(const QHttpServerRequest &httpRequest, QTcpSocket *socket)
{
    const Request request{httpRequest.method(), httpRequest.url(), httpRequest.body(), httpRequest.headers()};
    requests.append(request);
    const Answer reply = answer ? answer(request) : Answer{.status = 404};
    if (reply.manner == Manner::Silence)
        return true;
    if (reply.manner == Manner::Drop) {
        socket->disconnectFromHost();
        return true;
    }
    const qsizetype announced = reply.body.size() * (reply.manner == Manner::Endless ? 2 : 1);
    socket->write("HTTP/1.1 " + QByteArray::number(reply.status) + " Status\r\nContent-Type: " + reply.type +
                  (reply.location.isEmpty() ? "" : "\r\nLocation: " + reply.location) +
                  "\r\nContent-Length: " + QByteArray::number(announced) + "\r\n" + reply.headers + "\r\n");
    switch (reply.manner) {
    case Manner::Cut:
        socket->write(reply.body.first(reply.body.size() / 2));
        socket->disconnectFromHost();
        break;
    case Manner::Drip: {
        auto *timer = new QTimer(socket);
        connect(timer, &QTimer::timeout, socket, [socket, rest = reply.body]() mutable {
            socket->write(rest.first(qMin(qsizetype(1), rest.size())));
            rest.remove(0, 1);
        });
        timer->start(20);
        break;
    }
    default:
        socket->write(reply.body);
    }
    return true;
}

void HttpPeer::missingHandler(const QHttpServerRequest &, QTcpSocket *) {}
