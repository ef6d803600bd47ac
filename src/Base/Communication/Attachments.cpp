#include "Attachments.h"

#include <QUuid>

QString Attachments::add(const QByteArray &base64)
{
    // Nobody can write such a name into a text of his own.
    m_files.push_back({QUuid::createUuid().toByteArray(QUuid::Id128), base64});
    return QString::fromLatin1(m_files.back().name);
}

QByteArray Attachments::fill(const QByteArray &document) const
{
    if (m_files.empty())
        return document;
    qsizetype size = document.size();
    for (const File &file : m_files)
        size += file.base64.size();
    QByteArray filled;
    filled.reserve(size);
    qsizetype done = 0;
    for (const File &file : m_files) {
        const qsizetype place = document.indexOf(file.name, done);
        if (place < 0)
            continue;
        filled.append(document.constData() + done, place - done).append(file.base64);
        done = place + file.name.size();
    }
    return filled.append(document.constData() + done, document.size() - done);
}
