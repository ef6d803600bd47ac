#pragma once

#include "SkinnedComponent.h"

/// The vertical scroll bar of a Flickable: drag the thumb, or press beside it to turn a page. One turn of the
/// mouse wheel moves the content by as many lines as in other programs. What the keyboard works on comes into
/// sight, and its page keys turn pages.
class SmoothVScrollBar : public SkinnedComponent
{
    Q_OBJECT
    /// The Flickable that it scrolls.
    Q_PROPERTY(QQuickItem *viewport READ viewport WRITE setViewport)
    /// On touch screens a bar shows itself only while the content moves; this one stays.
    OBSERVABLE(bool, persistent, Persistent, false)
    Q_PROPERTY(bool showsItself READ showsItself NOTIFY showsItselfChanged)
    Q_PROPERTY(bool dragged READ isDragged NOTIFY draggedChanged)
    QML_ELEMENT

public:
    explicit SmoothVScrollBar(QQuickItem *parent = nullptr);

    QQuickItem *viewport() const { return m_viewport; }
    /// To be called once.
    void setViewport(QQuickItem *viewport);

    bool showsItself() const;
    bool isDragged() const { return m_dragged; }

    /// Moves the content within its range.
    void scrollBy(double distance);

signals:
    void showsItselfChanged();
    void draggedChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    bool eventFilter(QObject *watched, QEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;

    SkinPart<QQuickItem> decrementButton{this, "decrementButton"};
    SkinPart<QQuickItem> incrementButton{this, "incrementButton"};
    SkinPart<QQuickItem> track{this, "track"};
    SkinPart<QQuickItem> thumb{this, "thumb"};

private:
    Q_SLOT void followViewport();
    void followFocus();
    bool turnPage(int key);
    /// On touch screens the content is dragged, and the bar only tells where it stands.
    bool takesPresses() const;
    double number(const char *property) const;
    /// How far the content reaches beyond what is visible.
    double range() const;
    bool contains(const QQuickItem *part, const QPointF &point) const;
    void setDragged(bool dragged);
    void turnWheel(const QWheelEvent &event);

    QQuickItem *m_viewport = nullptr;
    /// Gets the keys that nobody has taken.
    QPointer<QQuickItem> m_stage;
    bool m_dragged = false;
    /// Where the thumb was taken, from its top.
    double m_grip = 0;
};
