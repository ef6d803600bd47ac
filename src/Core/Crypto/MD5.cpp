#include "MD5.h"

#include "StringUtil.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QUrl>

using namespace Qt::StringLiterals;

QByteArray MD5::hash(const QString &text)
{
    return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5);
}

QString MD5::fileNameOf(const QString &address)
{
    // Only the last part of the path: ".com/img/7" is no suffix, and must not lead into another folder.
    static const QRegularExpression suffix(u"\\.[A-Za-z0-9]+\\z"_s);
    return StringUtil::fromArray(hash(address)) + suffix.match(QUrl(address).fileName()).captured();
}
