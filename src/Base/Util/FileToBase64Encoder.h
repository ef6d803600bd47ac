#pragma once

#include <QByteArray>
#include <QString>

#include <functional>

class QObject;

/// Reads a file for upload as Base64 text, without line breaks.
class FileToBase64Encoder
{
public:
    using Result = std::function<void(const QByteArray &base64)>;
    using Error = std::function<void(const QString &error)>;

    /// Returns at once. Exactly one of the callbacks runs later, none when the context is gone by then.
    static void base64Encoder(const QString &file, const QObject *context, Result result, Error error);
};
