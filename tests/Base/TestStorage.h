#pragma once

#include <QTemporaryDir>

#include "FileUtil.h"

/// An empty application storage and an empty folder of shipped files, for as long as the object lives.
class TestStorage
{
public:
    TestStorage()
    {
        FileUtil::setApplicationStorageDirectory(m_folder.filePath("storage"));
        FileUtil::setApplicationDirectory(m_folder.filePath("shipped"));
    }
    ~TestStorage()
    {
        FileUtil::setApplicationStorageDirectory({});
        FileUtil::setApplicationDirectory({});
    }

    /// Paths of files in application storage and among the shipped files.
    QString path(const QString &name) const { return m_folder.filePath("storage/" + name); }
    QString shippedPath(const QString &name) const { return m_folder.filePath("shipped/" + name); }

private:
    QTemporaryDir m_folder;
};
