#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>

/// A window with an engine, for tests that use real components as a student would. Every QML warning fails
/// the test. Frames run by hand: frame() applies what is deferred.
class ComponentTest
{
public:
    ComponentTest();
    ~ComponentTest();

    QQmlEngine &engine() { return m_engine; }
    QQuickWindow &window() { return m_window; }

    /// Shows an item written in QML; QtQuick and Varn.Components are imported.
    QQuickItem *show(const QByteArray &qml, const QByteArray &imports = {});

    void frame();

    /// The item that a screen reader would call so.
    QQuickItem *find(const QString &accessibleName);

    QPoint center(QQuickItem *item);
    void tap(QQuickItem *item);
    void press(QQuickItem *item);
    void release(QQuickItem *item);

private:
    QQmlEngine m_engine;
    QQuickWindow m_window;
    std::unique_ptr<QQuickItem> m_root;
};
