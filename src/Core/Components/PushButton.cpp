#include "PushButton.h"

#include "WriteLabel.h"

using namespace Qt::StringLiterals;

PushButton::PushButton(QQuickItem *parent) : SkinnedComponent(parent)
{
    setAcceptHoverEvents(true);
    setActiveFocusOnTab(true);
    connect(this, &PushButton::enabledChanged, this, [this] {
        setActiveFocusOnTab(isEnabled());
        release(false);
    });
    // A long press on something inside the button was meant for that, not for the button.
    connect(this, &PushButton::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "longPress"_L1)
            release(false);
    });
}

void PushButton::showLabel()
{
    writeLabel(labelDisplay, label());
    updateAccessible();
}

void PushButton::click()
{
    if (!isEnabled())
        return;
    press();
    release(true);
}

QString PushButton::currentSkinState() const
{
    if (!isEnabled())
        return u"disabled"_s;
    return m_down ? u"down"_s : m_hovered ? u"over"_s : u"up"_s;
}

void PushButton::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == labelDisplay)
        writeLabel(labelDisplay, label());
}

void PushButton::describe(QObject &accessible) const
{
    accessible.setProperty("pressed", m_down);
}

void PushButton::press()
{
    m_pressed = true;
    setDown(true);
    takePress();
    emit pressed();
}

void PushButton::release(bool clicks)
{
    if (!m_pressed)
        return;
    m_pressed = false;
    setDown(false);
    emit released();
    if (!clicks)
        return;
    onMouseClick();
    emit clicked();
}

void PushButton::setDown(bool down)
{
    if (m_down == down)
        return;
    m_down = down;
    updateAccessible();
    invalidateSkinState();
    emit downChanged();
}

void PushButton::setHovered(bool hovered)
{
    if (m_hovered == hovered)
        return;
    m_hovered = hovered;
    invalidateSkinState();
    emit hoveredChanged();
}

void PushButton::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    if (change == ItemVisibleHasChanged && !value.boolValue) {
        release(false);
        setHovered(false);
    }
}

void PushButton::mousePressEvent(QMouseEvent *event)
{
    SkinnedComponent::mousePressEvent(event);
    event->accept();
    if (isEnabled())
        press();
}

void PushButton::mouseMoveEvent(QMouseEvent *event)
{
    if (m_pressed)
        setDown(contains(event->position()));
}

void PushButton::mouseReleaseEvent(QMouseEvent *event)
{
    release(contains(event->position()));
}

void PushButton::mouseUngrabEvent()
{
    // A list around the button has begun to scroll.
    release(false);
}

void PushButton::hoverEnterEvent(QHoverEvent *event)
{
    hoverMoveEvent(event);
}

void PushButton::hoverMoveEvent(QHoverEvent *event)
{
    // Fingers do not hover. Where one was last, Qt tells of a pointer that does not move and has no time.
    if (event->timestamp() > 0)
        setHovered(true);
}

void PushButton::hoverLeaveEvent(QHoverEvent *)
{
    setHovered(false);
}

void PushButton::keyPressEvent(QKeyEvent *event)
{
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    if (event->key() != Qt::Key_Space && !enter) {
        event->ignore();
        return;
    }
    if (event->isAutoRepeat())
        return;
    if (enter)
        click();
    else
        press();
}

void PushButton::keyReleaseEvent(QKeyEvent *event)
{
    if (event->key() != Qt::Key_Space)
        event->ignore();
    else if (!event->isAutoRepeat())
        release(true);
}

void PushButton::focusOutEvent(QFocusEvent *event)
{
    SkinnedComponent::focusOutEvent(event);
    release(false);
}

#include "moc_PushButton.cpp"
