#include "LocalStore.h"

#include "FileUtil.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

QJsonObject &LocalStore::values() const
{
    if (m_path.isNull()) {
        m_path = FileUtil::join(FileUtil::applicationStorageDirectory(), {u"stores"_s, m_name + u".json"_s});
        m_values = QJsonDocument::fromJson(FileUtil::read(m_path)).object();
    }
    return m_values;
}

bool LocalStore::flush() const
{
    const QByteArray content = QJsonDocument(values()).toJson(QJsonDocument::Compact);
    return FileUtil::replace(m_path, content);
}
