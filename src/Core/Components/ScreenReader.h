#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

class QQuickItem;

/// What a screen reader learns besides the names of the controls.
class ScreenReader : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    /// Says what a look at the screen would tell: a verdict, another screen, an error. The item is where it
    /// happens. What several say in one frame follows one another.
    Q_INVOKABLE static void say(const QQuickItem *item, const QString &text);

    /// From now on it finds in a window only what is within reach, and nothing that lies behind an open
    /// pop-up.
    static void limitToReach();
};
