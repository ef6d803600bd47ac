#include "MD5.h"

#include <QCryptographicHash>
#include <QStringEncoder>

QByteArray MD5::hash(const QString &text)
{
    return hashBinary(text.toUtf8());
}

QByteArray MD5::hashMultiByte(const QString &text, const QByteArray &characterSet)
{
    QStringEncoder encoder(characterSet.constData());
    return encoder.isValid() ? hashBinary(encoder.encode(text)) : hash(text);
}

QByteArray MD5::hashBinary(const QByteArray &bytes)
{
    return QCryptographicHash::hash(bytes, QCryptographicHash::Md5);
}
