#pragma once

#include <QFileInfo>
#include <QTemporaryDir>

/// A temporary folder, in memory where the system has a place for that: the service flushes each file that it
/// writes, which takes long on a busy disk.
class QuickFolder : public QTemporaryDir
{
public:
    QuickFolder()
        : QTemporaryDir(QFileInfo(QStringLiteral("/dev/shm")).isWritable()
                            ? QStringLiteral("/dev/shm/learning-XXXXXX")
                            : QString())
    {
    }
};
