#include "PushButton.h"

#include "WriteLabel.h"

#include <QGuiApplication>
#include <QStyleHints>

using namespace Qt::StringLiterals;

namespace {

/// How far the second of two quick taps may be from the first, in each direction.
constexpr double DoubleTapRange = 50;

/// The last press by a pointer.
struct
{
    QPointer<QQuickItem> taker;
    /// What the taker covered around it, in the window.
    QRectF place;
    QInputDevice::DeviceType device = QInputDevice::DeviceType::Unknown;
    quint64 time = 0;
} s_lastPress;

} // namespace

PushButton::PushButton(QQuickItem *parent) : SkinnedComponent(parent)
{
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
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
    // The keyboard also reaches what is locked but tells something.
    if (!isEnabled())
        return;
    // On its way the focus may leave the button once more, which ends a press.
    takePress();
    m_pressed = true;
    setDown(true);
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
    // Qt tells of a further finger's press twice.
    if (!isEnabled() || m_pressed || isLateTap(this, *event))
        return;
    rememberTap(this, *event);
    press();
}

void PushButton::rememberTap(QQuickItem *taker, const QPointerEvent &press)
{
    const QPointF reach(DoubleTapRange, DoubleTapRange);
    const QPointF place = press.points().first().scenePosition();
    const QRectF around(place - reach, place + reach);
    s_lastPress = {taker, taker->mapRectToScene(taker->boundingRect()) & around, press.deviceType(),
                   press.timestamp()};
}

bool PushButton::isLateTap(const QQuickItem *taker, const QPointerEvent &press)
{
    const auto &[lastTaker, place, device, time] = s_lastPress;
    const auto interval = quint64(qGuiApp->styleHints()->mouseDoubleClickInterval());
    return press.deviceType() == device && press.timestamp() - time < interval &&
           place.contains(press.points().first().scenePosition()) && lastTaker != taker &&
           !(lastTaker && lastTaker->isAncestorOf(taker));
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

void PushButton::touchEvent(QTouchEvent *event)
{
    // Of several fingers, Qt makes a mouse of the first only. Each must count: who types with two thumbs
    // presses a key before the last one is up, and a finger may rest on a list meanwhile.
    const QEventPoint &finger = event->points().first();
    QEvent::Type type = QEvent::MouseMove;
    if (event->type() == QEvent::TouchBegin)
        type = QEvent::MouseButtonPress;
    else if (event->type() == QEvent::TouchEnd)
        type = QEvent::MouseButtonRelease;
    // A mouse event writes into the state of its device, and the real one would lose the finger's release.
    static const QPointingDevice device(u"finger"_s, -1, QInputDevice::DeviceType::TouchScreen,
                                        QPointingDevice::PointerType::Finger,
                                        QInputDevice::Capability::Position, 1, 1);
    QMouseEvent mouse(type, finger.position(), finger.scenePosition(), finger.globalPosition(),
                      Qt::LeftButton, Qt::LeftButton, event->modifiers(), &device);
    mouse.setTimestamp(event->timestamp());
    PushButton::event(&mouse);
}

void PushButton::touchUngrabEvent()
{
    mouseUngrabEvent();
}

void PushButton::hoverEnterEvent(QHoverEvent *event)
{
    hoverMoveEvent(event);
}

void PushButton::hoverMoveEvent(QHoverEvent *event)
{
    // Fingers do not hover. Where one was last, Qt tells of a pointer that does not move and has no time.
    // Below an open pop-up nothing can be pressed.
    if (event->timestamp() > 0 && QQuickItem::isEnabled())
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
