/*
 * Times the saving of an unsent practice record beside a plain synchronised write of equal
 * payload, both in a temporary folder.
 */
#include "Benchmark.h"

#include "FileUtil.h"
#include "UnsentChanges.h"

#include <QFile>
#include <QTemporaryDir>

#include <unistd.h>

using namespace Qt::StringLiterals;

namespace {

/// A record that is saved again, against overwriting a file and waiting for the disk.
const Benchmark save("storage.save (64 KB)", 2, [] {
    const QTemporaryDir folder;
    FileUtil::setApplicationStorageDirectory(folder.path());
    pugi::xml_document record;
    record.append_child("Run").text().set(std::string(65536, 'x').c_str());
    const QByteArray bytes(65536, 'x');
    const Figure figure = measure(
        [&] { UnsentChanges::instance().save(u"42"_s, UnsentChanges::PRACTICE, 1000, record.first_child()); },
        [&] {
            QFile file(folder.filePath(u"plain"_s));
            // flush hands Qt's buffer to the system first; fdatasync then waits for the disk and
            // would miss bytes still in the buffer.
            if (!file.open(QIODevice::WriteOnly) || file.write(bytes) != bytes.size() || !file.flush() ||
                fdatasync(file.handle()) != 0)
                qFatal("The plain write failed");
        });
    // Set back before the temporary folder is removed at the end of the scope.
    FileUtil::setApplicationStorageDirectory({});
    return figure;
});

} // namespace
