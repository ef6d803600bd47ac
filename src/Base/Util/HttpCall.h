#pragma once

#include <QDateTime>
#include <QNetworkRequest>
#include <QObject>
#include <QPointer>
#include <QTimer>

#include <chrono>

class QNetworkReply;

/// One HTTP exchange that ends within its time limit and fits into the memory, whatever the server does. It
/// deletes itself after finished(); deleting it earlier ends the exchange without a word.
class HttpCall : public QObject
{
    Q_OBJECT

public:
    /// The longest answer in bytes: several times a catalogue with its texts, or a document of many scans.
    static inline qint64 sizeLimit = 256 << 20;

    static HttpCall *get(const QUrl &url, std::chrono::milliseconds limit, QObject *parent);

    /// The limit counts from the last byte sent; an upload that stands still for as long fails too. The body
    /// is never sent a second time.
    static HttpCall *post(QNetworkRequest request, const QByteArray &body, std::chrono::milliseconds limit,
                          QObject *parent);

    ~HttpCall() override;

    /// Only such an address may be told a password or a token.
    static bool isProtected(const QUrl &url);

    /// The whole body has arrived, with status 200.
    bool succeeded() const { return m_error.isEmpty(); }
    /// Why the exchange failed. It names no address: one may carry a token.
    QString error() const { return m_error; }
    /// What has arrived, also after a failure.
    QByteArray body() const { return m_body; }
    /// The server's clock; no date when it does not tell.
    QDateTime date() const;

signals:
    void finished();

private:
    HttpCall(QNetworkReply *reply, std::chrono::milliseconds limit, QObject *parent);
    void receive();
    void finish(const QString &error);

    QPointer<QNetworkReply> m_reply;
    QTimer m_limit;
    QByteArray m_body;
    QString m_error;
};
