#pragma once

#include <QObject>

/// Writes into a part that shows a text. Without the part nothing happens.
inline void writeLabel(QObject *part, const QString &text)
{
    if (part)
        part->setProperty("text", text);
}
