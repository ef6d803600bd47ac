#pragma once

#include <QByteArray>
#include <QString>

/// What a picture from outside may be. Qt opens whatever a drawing names: a file of this device, a pipe that
/// never ends, or the drawing itself, again and again until the stack is full.
class ForeignPicture
{
public:
    /// Shapes instead of pixels, also when they are compressed. The first bytes are enough.
    static bool isDrawing(const QByteArray &bytes);

    /// A whole drawing that refers to nothing outside itself and fits into the memory. Compressed ones are
    /// refused.
    static bool isWholeDrawing(const QByteArray &bytes);

    /// False for a drawing that is not whole, or refers to something outside itself.
    static bool isHarmless(const QByteArray &bytes) { return !isDrawing(bytes) || isWholeDrawing(bytes); }

    /// The same for a file. Once found harmless, it is read again only when it has changed.
    static bool isHarmlessFile(const QString &path);
};
