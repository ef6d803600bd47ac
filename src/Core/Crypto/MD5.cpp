#include "MD5.h"

#include <QCryptographicHash>

QByteArray MD5::hash(const QString &text)
{
    return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5);
}
