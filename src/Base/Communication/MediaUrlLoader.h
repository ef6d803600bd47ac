#pragma once

#include <QObject>
#include <QPointer>
#include <QUrl>

#include <functional>
#include <memory>

class HttpCall;
class RequestQueue;

/// Turns the id of a media item into an address that a player can open: the item's file on the device, which
/// is downloaded first if need be, or a stream.
class MediaUrlLoader : public QObject
{
    Q_OBJECT

public:
    using Callback = std::function<void(const QUrl &address)>;

    /// The queue owns the loader, and shows that an address is being loaded.
    explicit MediaUrlLoader(RequestQueue &queue);

    /// Takes the place of a call that has not ended.
    void loadURL(qint64 mediaItemLanguageId, const QObject *context, Callback callback);

    /// Whoever asked last hears no more.
    void cancel();

private:
    struct Resolution
    {
        qint64 mediaItemLanguageId;
        QPointer<const QObject> context;
        Callback callback;
    };
    using Pending = std::shared_ptr<const Resolution>;

    void resolve(const Pending &pending);
    void download(const Pending &pending);
    void askHowToGoOn(const Pending &pending, const QString &error);
    void loadStreamingURL();
    void request(const QUrl &address, int attempts);
    void finish(const QUrl &address);
    void fail(const QString &textKey);

    RequestQueue &m_queue;
    /// Answers to any other one come too late.
    Pending m_pending;
    QPointer<HttpCall> m_call;
};
