#pragma once

#include <QNetworkReply>
#include <QObject>
#include <QPointer>
#include <QStringList>
#include <QTemporaryFile>
#include <QTimer>

#include <chrono>

/// Loads a file from the first address that gives the whole of it. The file takes its place only then.
class FileDownload : public QObject
{
    Q_OBJECT

public:
    /// How long a server may send nothing.
    static inline std::chrono::milliseconds stallLimit{30000};

    /// The most bytes of a picture.
    static inline qint64 pictureLimit = 64 << 20;

    /// For a picture of any size: what cannot be one is no success, like the log-in page of a hotel's
    /// network.
    static constexpr qint64 AnyPicture = -1;

    /// Starts at once. An address may stand more than once, to be tried again.
    FileDownload(QNetworkAccessManager &network, const QStringList &addresses, const QString &path,
                 qint64 expectedSize, QObject *parent);

    /// Ends a running download without a word; what has arrived is dropped.
    ~FileDownload() override;

signals:
    /// So many more bytes have arrived.
    void progress(qint64 bytes);
    /// The next attempt starts, with nothing.
    void retry();
    /// The end, never before the constructor is through. The file is there unless there is an error, which is
    /// for the log; the advice is for the student.
    void finished(const QString &error, const QString &advice);

private:
    void start();
    void receive();
    void complete();
    void keep();
    void refuse(const QString &error);
    void endAttempt(const QString &error, const QString &advice);
    void failInTransit(const QString &error);
    void failToStore();
    void closeReply();

    QNetworkAccessManager &m_network;
    QStringList m_addresses;
    QString m_address;
    QString m_path;
    qint64 m_expectedSize;
    std::unique_ptr<QTemporaryFile> m_partial;
    /// Gone with the network if that goes first.
    QPointer<QNetworkReply> m_reply;
    QTimer m_stall;
};
