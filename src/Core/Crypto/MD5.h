#pragma once

#include <QByteArray>
#include <QString>

/// Stable names for texts, such as news and their pictures. No password passes through it.
class MD5
{
public:
    /// The 16 bytes of the digest of the text in UTF-8. StringUtil::fromArray turns them into digits.
    static QByteArray hash(const QString &text);
    /// The digest of the text in another character set; one that is not known counts as UTF-8.
    static QByteArray hashMultiByte(const QString &text, const QByteArray &characterSet);
    static QByteArray hashBinary(const QByteArray &bytes);
};
