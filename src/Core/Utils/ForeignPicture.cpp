#include "ForeignPicture.h"

#include <QFile>

bool ForeignPicture::isDrawing(const QByteArray &bytes)
{
    QByteArray start = bytes.left(StartLength);
    // Text may come in wider characters, with a mark before them.
    start.replace('\0', "");
    for (const char *mark : {"\xEF\xBB\xBF", "\xFF\xFE", "\xFE\xFF"}) {
        if (start.startsWith(mark))
            start.remove(0, qsizetype(qstrlen(mark)));
    }
    return start.trimmed().startsWith('<') || start.startsWith("\x1F\x8B");
}

bool ForeignPicture::isHarmlessFile(const QString &path)
{
    QFile file(path);
    // No picture is no drawing either.
    const QByteArray start = file.open(QFile::ReadOnly) ? file.peek(StartLength) : QByteArray();
    return start.startsWith(Harmless) || !isDrawing(start);
}
