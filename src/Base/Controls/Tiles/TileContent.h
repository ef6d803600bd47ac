#pragma once

#include "Enum.h"

/// What a tile says and shows of its command, a COMMAND_ value of Enum. It follows from where the student
/// stands.
class TileContent
{
public:
    // Keys of texts
    static QString titleKey(const QString &command);
    static QString infoKey(const QString &command);
    static QString info2Key(const QString &command);

    struct Picture
    {
        /// Empty where the tile has none.
        QString name;
        QLatin1String type = Enum::IMAGE_TYPE_Program;
    };
    static Picture picture(const QString &command);

    /// What a screen reader adds: the colour of a traffic light in the picture.
    static QString remark(const QString &command);

    /// What the tile's info button tells; empty where there is nothing to tell.
    static QString explanation(const QString &command);
};
