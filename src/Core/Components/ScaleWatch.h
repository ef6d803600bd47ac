#pragma once

#include <QPointer>
#include <QQuickWindow>

/// Draws an item anew when its window comes to a screen of another scale, or gets another size, which the
/// scale follows. No item is told when one around it is scaled.
class ScaleWatch
{
public:
    /// For the item's itemChange().
    void follow(QQuickItem *item, QQuickItem::ItemChange change)
    {
        if (change == QQuickItem::ItemDevicePixelRatioHasChanged)
            item->update();
        // Whether they are connected already is no question for the window, which has hundreds of them.
        if (change != QQuickItem::ItemSceneChange || !item->window() || m_window == item->window())
            return;
        m_window = item->window();
        QObject::connect(m_window, &QQuickWindow::widthChanged, item, &QQuickItem::update);
        QObject::connect(m_window, &QQuickWindow::heightChanged, item, &QQuickItem::update);
    }

private:
    QPointer<QQuickWindow> m_window;
};
