/*
 * Scrolls a viewport by buttons, track, thumb, wheel, page keys and keyboard focus. These ways
 * meet in scrollBy, which keeps contentY within the content. The viewport's change signals then
 * run followViewport, which sizes and places the thumb, so the input handlers never move it
 * themselves. Events come from the bar's own mouse handlers and from one event filter on both the
 * viewport and the window's root item.
 */
#include "SmoothVScrollBar.h"

#include "DataGroup.h"
#include "DeviceCapabilities.h"
#include "Guide.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QStyleHints>
#include <QWheelEvent>

namespace {
constexpr double STEP = 25;
}

SmoothVScrollBar::SmoothVScrollBar(QQuickItem *parent) : SkinnedComponent(parent)
{
    setShown(false);
    // showsItself depends on persistent through takesPresses, so its change has to be passed on.
    connect(this, &SmoothVScrollBar::persistentChanged, this, &SmoothVScrollBar::showsItselfChanged);
}

void SmoothVScrollBar::setViewport(QQuickItem *viewport)
{
    m_viewport = viewport;
    viewport->installEventFilter(this);
    // The viewport is known only as a QQuickItem, so its signals and properties are reached by
    // name.
    for (const char *signal : {SIGNAL(contentYChanged()), SIGNAL(contentHeightChanged()),
                               SIGNAL(originYChanged()), SIGNAL(heightChanged())})
        connect(viewport, signal, this, SLOT(followViewport()));
    connect(viewport, SIGNAL(movingChanged()), this, SIGNAL(showsItselfChanged()));
    followViewport();
}

bool SmoothVScrollBar::takesPresses() const
{
    return persistent() || !DeviceCapabilities::device.hasTouchscreen;
}

bool SmoothVScrollBar::showsItself() const
{
    // On a touch screen a bar that is not persistent shows itself only while the content moves,
    // and takes no presses.
    return takesPresses() || (m_viewport && m_viewport->property("moving").toBool());
}

double SmoothVScrollBar::number(const char *property) const
{
    return m_viewport->property(property).toDouble();
}

double SmoothVScrollBar::range() const
{
    // Content of 1500 in a viewport of 600 leaves 900 to scroll; content that fits gives 0, never
    // less.
    return m_viewport ? std::max(0.0, number("contentHeight") - m_viewport->height()) : 0;
}

void SmoothVScrollBar::scrollBy(double distance)
{
    // A flick still under way would go on changing contentY after the new place is set.
    QMetaObject::invokeMethod(m_viewport, "cancelFlick");
    // Views such as ListView may move their origin away from 0, so the limits are counted from
    // originY.
    const double top = number("originY");
    m_viewport->setProperty("contentY", std::clamp(number("contentY") + distance, top, top + range()));
}

void SmoothVScrollBar::followViewport()
{
    setShown(range() > 0);
    // Past this check range() is above 0, which the division below relies on.
    if (!shown() || !thumb || !track)
        return;
    const double room = track->height();
    // A track of 300 for 600 out of 1500 gives a thumb of 120, unless its implicit height is
    // larger. Halfway down, the thumb stands 90 below the track's top, half of the 180 left free.
    const double height =
        std::max(thumb->implicitHeight(), room * m_viewport->height() / number("contentHeight"));
    const double position = (number("contentY") - number("originY")) / range();
    thumb->setHeight(height);
    // A Flickable can be pulled beyond its ends; the thumb stays within the track.
    thumb->setY(track->y() + (room - height) * std::clamp(position, 0.0, 1.0));
}

void SmoothVScrollBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == track)
        connect(track, &QQuickItem::heightChanged, this, &SmoothVScrollBar::followViewport);
    followViewport();
}

void SmoothVScrollBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(window(), &QQuickWindow::activeFocusItemChanged, this, &SmoothVScrollBar::followFocus);
    // A key that no item accepts travels up to the root item, so page keys are caught here
    // wherever the focus is. The item is remembered so that leaveScreen can take the filter off
    // again.
    m_stage = window()->contentItem();
    m_stage->installEventFilter(this);
}

void SmoothVScrollBar::leaveScreen()
{
    if (m_stage)
        m_stage->removeEventFilter(this);
    SkinnedComponent::leaveScreen();
}

void SmoothVScrollBar::followFocus()
{
    const SkinnedComponent *focused = keyboardFocus(window());
    if (!shown() || !focused || !m_viewport->isAncestorOf(focused))
        return;
    // The gap and line around the focused control are added above and below, so that they come
    // into sight with it.
    const double ring = Guide::instance().focusGap() + Guide::instance().focusLine();
    const QRectF place = focused->mapRectToItem(m_viewport, focused->boundingRect());
    scrollBy(DataGroup::wayIntoSight(place.top() - ring, place.bottom() + ring, 0, m_viewport->height()));
}

bool SmoothVScrollBar::turnPage(int key)
{
    // A key not handled here goes on its way. A handled one is used up, even at the end of the
    // content where nothing moves.
    if ((key != Qt::Key_PageUp && key != Qt::Key_PageDown) || !isVisible() || !m_viewport->isEnabled())
        return false;
    scrollBy(key == Qt::Key_PageUp ? -m_viewport->height() : m_viewport->height());
    return true;
}

bool SmoothVScrollBar::eventFilter(QObject *watched, QEvent *event)
{
    if (event->type() == QEvent::KeyPress)
        return turnPage(static_cast<QKeyEvent *>(event)->key());
    // The root item is watched as well, but a wheel turned elsewhere must not move this viewport.
    if (event->type() != QEvent::Wheel || !shown() || watched != m_viewport)
        return SkinnedComponent::eventFilter(watched, event);
    const auto &wheel = *static_cast<QWheelEvent *>(event);
    // A purely sideways turn is left to the viewport.
    if (wheel.angleDelta().y() == 0)
        return false;
    turnWheel(wheel);
    event->accept();
    // Returning true keeps the Flickable from scrolling for the same turn once more.
    return true;
}

void SmoothVScrollBar::turnWheel(const QWheelEvent &event)
{
    // Touch pads tell the way of the fingers, wheels how far they were turned: 120 for each notch.
    constexpr double LineHeight = 24;
    // One notch at three lines gives 1 * 3 * 24 = 72 pixels; a pixelDelta, where there is one, is
    // taken as it is.
    const double notches = event.angleDelta().y() / 120.0;
    const double pixels = event.pixelDelta().y()
                              ? event.pixelDelta().y()
                              : notches * QGuiApplication::styleHints()->wheelScrollLines() * LineHeight;
    // The screens are drawn in design units, and the stage is not.
    const QQuickItem *stage = window()->contentItem();
    // The difference of two mapped points keeps the scale and drops the offset. If a design unit
    // is two stage pixels, 72 pixels upwards become a distance of -36.
    scrollBy(m_viewport->mapFromItem(stage, QPointF(0, 0)).y() -
             m_viewport->mapFromItem(stage, QPointF(0, pixels)).y());
}

bool SmoothVScrollBar::contains(const QQuickItem *part, const QPointF &point) const
{
    return part && part->contains(mapToItem(part, point));
}

void SmoothVScrollBar::mousePressEvent(QMouseEvent *event)
{
    SkinnedComponent::mousePressEvent(event);
    event->setAccepted(takesPresses());
    if (!event->isAccepted())
        return;
    // Else the Flickable takes the thumb for its content.
    setKeepMouseGrab(true);
    const QPointF point = event->position();
    if (contains(decrementButton, point)) {
        scrollBy(-STEP);
    } else if (contains(incrementButton, point)) {
        scrollBy(STEP);
    } else if (contains(thumb, point)) {
        // Remembers where in the thumb it was taken, so that this point stays under the pointer.
        m_grip = mapToItem(thumb, point).y();
        setDragged(true);
    } else if (contains(track, point)) {
        // Above the thumb a press goes one viewport height up, below it one down.
        scrollBy(mapToItem(thumb, point).y() < 0 ? -m_viewport->height() : m_viewport->height());
    }
}

void SmoothVScrollBar::mouseMoveEvent(QMouseEvent *event)
{
    if (m_dragged) {
        // Measured against the thumb's present place, which followViewport has already moved, so
        // each event adds only what is still missing. With 180 free in the track and a range of
        // 900, 18 on the track scroll the content by 90.
        const double moved = mapToItem(thumb, event->position()).y() - m_grip;
        scrollBy(moved * range() / (track->height() - thumb->height()));
    }
}

void SmoothVScrollBar::mouseReleaseEvent(QMouseEvent *)
{
    setDragged(false);
}

// When the mouse grab is lost no release follows, so the drag has to end here too.
void SmoothVScrollBar::mouseUngrabEvent()
{
    setDragged(false);
}

void SmoothVScrollBar::setDragged(bool dragged)
{
    if (m_dragged == dragged)
        return;
    m_dragged = dragged;
    emit draggedChanged();
}

#include "moc_SmoothVScrollBar.cpp"
