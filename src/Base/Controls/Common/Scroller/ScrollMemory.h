#pragma once

#include <QPointer>
#include <QQuickItem>
#include <QQuickWindow>

#include "Observable.h"

/// Brings a Flickable back to the place where the student left it, when its screen is made anew and its
/// content has come. What the student does meanwhile counts more.
class ScrollMemory : public QQuickItem
{
    Q_OBJECT
    /// The place is kept under this name until the program ends; without a name there is none.
    OBSERVABLE(QString, name, Name, {})
    /// The Flickable; to be set once.
    Q_PROPERTY(QQuickItem *viewport READ viewport WRITE setViewport)
    QML_ELEMENT

public:
    using QQuickItem::QQuickItem;

    QQuickItem *viewport() const { return m_viewport; }
    void setViewport(QQuickItem *viewport);

    /// The next screen begins at its top.
    static void forget(const QString &name);

protected:
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    double number(const char *property) const { return m_viewport->property(property).toDouble(); }
    Q_SLOT void returnToPlace();
    void stopWaiting();

    QQuickItem *m_viewport = nullptr;
    /// Watched while the content is awaited.
    QPointer<QQuickWindow> m_window;
};
