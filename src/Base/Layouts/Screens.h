#pragma once

class QQmlEngine;

/// What all screens need before the first of them is made.
class Screens
{
public:
    Screens() = delete;

    /// Makes all components and skins known to QML, lets the engine make the skins, and takes the texts from
    /// the session's string tables and the colours from the theme.
    static void prepare(QQmlEngine &engine);
};
