#pragma once

#include "SkinnedComponent.h"

/// The plain push button, base of everything that is clicked: pointer, touch, keyboard and screen reader all
/// go the same way through press and release to clicked().
class PushButton : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(QString, label, Label, {}, showLabel())
    /// What it does cannot be taken back: the keyboard never begins on it.
    OBSERVABLE(bool, destroys, Destroys, false)
    Q_PROPERTY(bool down READ isDown NOTIFY downChanged)
    Q_PROPERTY(bool hovered READ isHovered NOTIFY hoveredChanged)
    QML_ELEMENT

public:
    explicit PushButton(QQuickItem *parent = nullptr);

    bool isDown() const { return m_down; }
    bool isHovered() const { return m_hovered; }
    /// A screen or window may begin here for the keyboard.
    virtual bool canBegin() const { return !destroys(); }

    /// Clicks the button as a finger would: press, release, click.
    Q_INVOKABLE void click();

    /// True for the second of two quick taps where something else stands by now than what the first one hit:
    /// it was meant for that.
    static bool isLateTap(const QQuickItem *taker, const QPointerEvent &press);
    /// Whoever takes presses and goes away at a tap, without being a button, tells of each.
    static void rememberTap(QQuickItem *taker, const QPointerEvent &press);

signals:
    void downChanged();
    void hoveredChanged();
    void pressed();
    void released();
    /// The button's own reaction has run before.
    void clicked();

protected:
    /// The button's own reaction to a click.
    virtual void onMouseClick() {}

    /// "disabled", "down", "over" or "up".
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Button; }
    QString accessibleText() const override { return label(); }
    void describe(QObject &accessible) const override;
    void accessiblePress() override { click(); }

    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;
    void hoverEnterEvent(QHoverEvent *event) override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void keyReleaseEvent(QKeyEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;

    /// Any item with a property `text`.
    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay"};
    SkinPart<QQuickItem> iconDisplay{this, "iconDisplay"};

private:
    void showLabel();
    void press();
    void release(bool clicks);
    void setDown(bool down);
    void setHovered(bool hovered);

    bool m_pressed = false;
    bool m_down = false;
    bool m_hovered = false;
};
