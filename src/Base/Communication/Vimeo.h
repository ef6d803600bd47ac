#pragma once

#include <QString>
#include <QUrl>

#include <functional>

class QObject;

/// Finds films of the outside video service, whose lists of files the learning service passes on.
class Vimeo
{
public:
    using Callback = std::function<void(const QString &link)>;

    /// Tells the address of the widest file of that quality. The callback never runs when there is none, when
    /// the list does not arrive, or when the context is gone by then.
    static void findFile(const QUrl &list, const QString &quality, const QObject *context, Callback callback);

    /// Where the list of a film's files is.
    static QUrl listOf(const QString &videoId);
};
