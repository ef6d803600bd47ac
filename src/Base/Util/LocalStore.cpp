#include "LocalStore.h"

#include "FileUtil.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

LocalStore::LocalStore(const QString &name)
    : m_path(FileUtil::join(FileUtil::applicationStorageDirectory(), {u"stores"_s, name + u".json"_s})),
      m_values(QJsonDocument::fromJson(FileUtil::read(m_path)).object())
{
}

bool LocalStore::flush() const
{
    return FileUtil::replace(m_path, QJsonDocument(m_values).toJson(QJsonDocument::Compact));
}
