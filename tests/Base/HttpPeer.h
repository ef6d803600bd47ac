#pragma once

#include <QAbstractHttpServer>
#include <QHttpServerRequest>
#include <QUrl>

#include <functional>

/// A web server on a loopback port that answers as a test tells it, badly too.
class HttpPeer : public QAbstractHttpServer
{
public:
    struct Request
    {
        QHttpServerRequest::Method method;
        QUrl url;
        QByteArray body;
        QList<QPair<QByteArray, QByteArray>> headers;
    };

    enum class Manner {
        Whole,
        Cut,     // half of the body, then the connection closes
        Endless, // the whole body, but more is announced than ever comes
        Drip,    // byte by byte, for ever in terms of a test
        Silence, // no answer at all
        Drop     // the connection closes without an answer
    };

    struct Answer
    {
        QByteArray body;
        int status = 200;
        Manner manner = Manner::Whole;
        QByteArray type = "text/xml; charset=utf-8";
        /// Where a redirection leads.
        QByteArray location = {};
        /// Further lines, each with its end.
        QByteArray headers = {};
    };

    HttpPeer();

    QUrl url(const QString &pathAndQuery = QStringLiteral("/")) const;

    /// Decides on each request; without it all are answered with status 404.
    std::function<Answer(const Request &)> answer;

    /// All requests so far.
    QList<Request> requests;

protected:
    bool handleRequest(const QHttpServerRequest &request, QTcpSocket *socket) override;
    void missingHandler(const QHttpServerRequest &request, QTcpSocket *socket) override;

private:
    quint16 m_port;
};
