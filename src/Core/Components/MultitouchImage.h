#pragma once

#include <QQuickItem>

#include <chrono>
#include <optional>

#include "IImageElement.h"
#include "Observable.h"
#include "PictureLoader.h"

/// A picture that fits itself into its parent and can be dragged, and zoomed with two fingers. Released, it
/// eases back into its place. A drag to the side can ask for the next or the previous picture.
class MultitouchImage : public QQuickItem, public IImageElement
{
    Q_OBJECT
    Q_PROPERTY(QVariant source READ source WRITE setSource NOTIFY sourceChanged)
    OBSERVABLE(bool, enableSwipe, EnableSwipe, false)
    /// Fits the width alone; a taller picture is dragged up and down.
    OBSERVABLE(bool, useMaxWidth, UseMaxWidth, false)
    /// Drags only to the sides, unless the picture is zoomed in.
    OBSERVABLE(bool, lockVerticalPosition, LockVerticalPosition, false)
    QML_ELEMENT

public:
    explicit MultitouchImage(QQuickItem *parent = nullptr);

    QVariant source() const override { return m_loader.source(); }
    void setSource(const QVariant &source) override;
    bool visible() const override { return isVisible(); }
    void setVisible(bool visible) override { QQuickItem::setVisible(visible); }
    /// Fingers may also begin beside it, wherever it has room.
    bool contains(const QPointF &point) const override;
    bool clearOnLoad() const override { return true; }

    /// Fits the picture into its parent and puts it into its place.
    Q_INVOKABLE void init();
    /// Shows what is further down, as far as the picture reaches.
    void scrollBy(double distance) { moveToY(y() - distance); }

signals:
    void sourceChanged();
    void loadComplete();
    void loadFailed();
    void swipeLeft();
    void swipeRight();

protected:
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void mouseDoubleClickEvent(QMouseEvent *event) override { event->accept(); }
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;
    void wheelEvent(QWheelEvent *event) override;

private:
    void press(const QPointerEvent &event);
    void drag(const QPointF &scenePoint);
    void release();
    void endPress();
    void endDrag();
    void moveToX(double x);
    void moveToY(double y);
    void applyScale(double scale, const QPointF &point);
    bool isZoomedIn() const { return scale() > m_defaultScale; }
    void keepGrab(bool keep);
    void easeBack();
    void showCursor();
    void update();

    PictureLoader m_loader{this};
    QList<QMetaObject::Connection> m_resizes;
    double m_defaultScale = 1;
    QPointF m_default;
    QPointF m_pressPoint;
    std::optional<QPointF> m_previousPoint;
    std::chrono::milliseconds m_pressedAt{};
    double m_fingerDistance = 0;
    bool m_isDown = false;
    bool m_preventClick = false;
    bool m_hasSwiped = false;
    bool m_isTextureOld = false;
};
