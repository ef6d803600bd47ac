#pragma once

#include <QByteArray>
#include <QString>

/// Stable names for texts, such as news and their pictures. No password passes through it.
class MD5
{
public:
    /// The 16 bytes of the digest of the text in UTF-8. StringUtil::fromArray turns them into digits.
    static QByteArray hash(const QString &text);

    /// The name under which a file from that web address is kept: the digest in digits, and the file's suffix
    /// where the address has one.
    static QString fileNameOf(const QString &address);
};
