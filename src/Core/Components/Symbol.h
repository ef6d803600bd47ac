#pragma once

#include <QStringList>

#include "Picture.h"

/// A picture of the app, known by its name.
struct Symbol
{
    Picture picture;
    /// Painted with a fill.
    bool isSingleColor = false;
    /// Turns round in right-to-left languages.
    bool pointsSomewhere = false;

    /// The symbol of that name, or the picture in that file; a null picture when there is neither.
    static Symbol find(const QString &source);
    static QStringList names();
};
