#pragma once

#include <QString>

/// Texts that depend on which screens the student came through and on what was learned.
class ScreenTexts
{
public:
    /// The title of the current screen.
    static QString currentStateName();
    /// The label of the way back; null where it has none.
    static QString previousStateName();
    static QString learnPathLabel();

    /// The line under a tile's title.
    static QString getTileInfoText(const QString &key);
};
