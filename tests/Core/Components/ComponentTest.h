#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTemporaryDir>

#include <memory>

/// A window with an engine, for tests that use real components as a student would. Every warning fails the
/// test. Frames run by hand: frame() carries out what is deferred.
class ComponentTest
{
public:
    ComponentTest();
    ~ComponentTest();

    QQmlEngine &engine() { return m_engine; }
    QQuickWindow &window() { return m_window; }

    /// Writes a skin for the test and gives its address. The root is a Skin with the id `skin`.
    QString skin(const QByteArray &body);

    /// Shows an item written in QML in place of the one before. Type names may come from all modules.
    QQuickItem *show(const QByteArray &qml);
    template <typename T>
    T *show(const QByteArray &qml)
    {
        return qobject_cast<T *>(show(qml));
    }
    /// Makes the item once more without showing it.
    QQuickItem *create(const QByteArray &qml);

    void frame();

    /// The control that a screen reader calls so.
    QQuickItem *find(const QString &accessibleName) { return find(m_window, accessibleName); }
    static QQuickItem *find(QQuickWindow &window, const QString &accessibleName);
    /// The part of that name in whatever skin is in sight; null when there is none.
    template <typename T>
    static T *part(QQuickWindow &window, const char *name)
    {
        return qobject_cast<T *>(findPart(window.contentItem(), name, T::staticMetaObject));
    }
    template <typename T>
    T *part(const char *name)
    {
        return part<T>(m_window, name);
    }
    /// All that a screen reader says of the window, in its order.
    QStringList spoken();

    static QPoint center(const QQuickItem *item);
    /// What only begins to fade in takes no pointer yet, and what waits for its layout is not at its place.
    static bool isReady(const QQuickItem *item);
    void press(const QQuickItem *item);
    void release(const QQuickItem *item);
    void tap(const QQuickItem *item);

    /// What the window shows.
    QImage picture();

private:
    static QObject *findPart(const QQuickItem *item, const char *name, const QMetaObject &type);

    QTemporaryDir m_skins;
    int m_skinCount = 0;
    QQmlEngine m_engine;
    QQuickWindow m_window;
    std::unique_ptr<QQuickItem> m_root;
};
