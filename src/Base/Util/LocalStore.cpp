#include "LocalStore.h"

#include "FileUtil.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

QJsonObject &LocalStore::values() const
{
    // Each test keeps its files elsewhere.
    const QString path =
        FileUtil::join(FileUtil::applicationStorageDirectory(), {u"stores"_s, m_name + u".json"_s});
    if (m_path != path) {
        m_path = path;
        m_values = QJsonDocument::fromJson(FileUtil::read(m_path)).object();
    }
    return m_values;
}

bool LocalStore::flush() const
{
    const QByteArray content = QJsonDocument(values()).toJson(QJsonDocument::Compact);
    return FileUtil::replace(m_path, content);
}
