#pragma once

#include <QNetworkAccessManager>
#include <QUrl>

#include <functional>

class FileDownload;

/// Brings the pictures of classroom votes onto the device and tells where each is to be shown from.
class AirVotingImageCache : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    /// Fetches the list of pictures and then, one by one, those that are missing. Only the first call does
    /// anything.
    void initialize();

    /// The picture's file, or its address in the web while it is not on the device.
    QUrl getImageSource(const QString &name) const;

    /// Hands over the picture's file: at once, or as soon as it is on the device. The call never comes when
    /// the context is gone, or when there is no such picture.
    void load(const QString &name, const QObject *context, const std::function<void(const QUrl &file)> &show);

private:
    FileDownload *download(const QString &name);

    struct VotingImageFile
    {
        QString name;
        qint64 fileSize;
    };

    void checkNextImage();

    QNetworkAccessManager m_network;
    bool m_isInitialized = false;
    QList<VotingImageFile> m_images;
};
