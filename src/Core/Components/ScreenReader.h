#pragma once

#include <QAccessible>
#include <QObject>
#include <QtQml/qqmlregistration.h>

class QJSEngine;
class QQmlEngine;
class QQuickItem;

/// What a screen reader learns besides the names of the controls. Until the first one asks, nothing on the
/// screen is described: that takes as long as to make the texts.
class ScreenReader : public QObject, private QAccessible::ActivationObserver
{
    Q_OBJECT
    Q_PROPERTY(bool isListening READ isListening NOTIFY started)
    QML_ELEMENT
    QML_SINGLETON

public:
    static ScreenReader &instance();
    static ScreenReader *create(QQmlEngine *, QJSEngine *);

    /// True from the first question on.
    bool isListening() const { return m_isListening; }

    /// Describes a text: it is called what its `spoken` says, or else as it reads. Always true.
    Q_INVOKABLE bool read(QQuickItem *label);

    /// Says what a look at the screen would tell: a verdict, another screen, an error. The item is where it
    /// happens. What several say in one frame follows one another.
    Q_INVOKABLE static void say(const QQuickItem *item, const QString &text);
    /// Says how a text begins, after the name of its window and the control where the keyboard is. Nobody has
    /// to sit through all of a long one: Tab leads there.
    static void sayBeginning(const QQuickItem *item, const QString &text);

    /// From now on it finds in a window only what is within reach, and nothing that lies behind an open
    /// pop-up, and hears only of what concerns it.
    static void limitToReach();
    /// A new screen changes hundreds of things at once, and some screen readers drop what matters among so
    /// many. What they have not asked about they learn when they do, and that something has come, once in a
    /// frame.
    static void hear(QAccessibleEvent *event);

signals:
    void started();
    /// All that is said in one frame.
    void said(const QString &text);

private:
    ScreenReader() = default;
    void accessibilityActiveChanged(bool active) override;
    Q_SLOT void updateLabel();

    bool m_isListening = false;
};
