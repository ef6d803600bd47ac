#pragma once

#include <QUrl>

/// The colour themes that ship with the app.
class AirThemeCache
{
public:
    static bool isThemeCached(const QString &name);

    /// The local address of the theme's file, whether or not it is there; empty for a name that leaves its
    /// folder.
    static QUrl getThemePath(const QString &name);
};
