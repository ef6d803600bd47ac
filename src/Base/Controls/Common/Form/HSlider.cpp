/*
 * Turns presses, drags and keys into a value that is rounded to the steps and held within the
 * range. They all go through choose, which emits change only if the stored value is another one
 * afterwards; setValue alone emits just valueChanged.
 */
#include "HSlider.h"

#include "AttachedObject.h"

#include <cmath>

using namespace Qt::StringLiterals;

HSlider::HSlider(QQuickItem *parent) : SkinnedComponent(parent)
{
    setActiveFocusOnTab(true);
    // Else a scroller around the slider takes the thumb for its content.
    setKeepMouseGrab(true);
    connect(this, &HSlider::enabledChanged, this, [this] { setActiveFocusOnTab(isEnabled()); });
    // The position depends on the range too, so a new range must announce it even where the value
    // stays the same.
    connect(this, &HSlider::minimumValueChanged, this, &HSlider::valueChanged);
    connect(this, &HSlider::maximumValueChanged, this, &HSlider::valueChanged);
}

void HSlider::setValue(double value)
{
    // Until the slider is complete, its range may still be to come.
    if (isComponentComplete()) {
        // Steps count from the minimum, not from 0: with a minimum of 1 and steps of 5, 8 becomes
        // 1 + round(1.4) * 5 = 6.
        if (stepSize() > 0)
            value = minimumValue() + std::round((value - minimumValue()) / stepSize()) * stepSize();
        // The range comes last, so the maximum can be reached even if no step falls on it: from 0
        // to 10 by 4, 10 rounds to 12 and is cut to 10.
        value = std::max(minimumValue(), std::min(value, maximumValue()));
    }
    if (m_value == value || std::isnan(value))
        return;
    m_value = value;
    emit valueChanged();
}

void HSlider::componentComplete()
{
    SkinnedComponent::componentComplete();
    setValue(m_value);
}

double HSlider::position() const
{
    const double range = maximumValue() - minimumValue();
    return range > 0 ? (value() - minimumValue()) / range : 0;
}

void HSlider::choose(double value)
{
    const double former = m_value;
    setValue(value);
    if (m_value != former && isComponentComplete())
        emit change();
}

QString HSlider::currentSkinState() const
{
    return isEnabled() ? u"normal"_s : u"disabled"_s;
}

bool HSlider::isMirrored()
{
    if (!m_layoutMirroring)
        m_layoutMirroring = layoutMirroringObject(this);
    return m_layoutMirroring->property("enabled").toBool();
}

void HSlider::moveThumb(const QPointF &point)
{
    const double room = track->width() - thumb->width();
    if (room <= 0)
        return;
    // The middle of the thumb travels only as far as the room. With a track of 220, a thumb of 20
    // and no grip, a point at 60 gives (60 - 10) / 200 = 0.25.
    const double way = std::clamp((mapToItem(track, point).x() - m_grip - thumb->width() / 2) / room, 0., 1.);
    choose(minimumValue() + (isMirrored() ? 1 - way : way) * (maximumValue() - minimumValue()));
}

void HSlider::mousePressEvent(QMouseEvent *event)
{
    SkinnedComponent::mousePressEvent(event);
    event->accept();
    if (!isEnabled() || !track)
        return;
    takePress();
    const QPointF onThumb = mapToItem(thumb, event->position());
    // A press on the thumb keeps its distance from the middle, so that the thumb does not jump
    // there; a press beside it brings the middle to the point.
    m_grip = thumb->contains(onThumb) ? onThumb.x() - thumb->width() / 2 : 0;
    setDragged(true);
    moveThumb(event->position());
}

void HSlider::mouseMoveEvent(QMouseEvent *event)
{
    if (m_dragged)
        moveThumb(event->position());
}

void HSlider::mouseReleaseEvent(QMouseEvent *)
{
    setDragged(false);
}

void HSlider::mouseUngrabEvent()
{
    // No release comes once the grab is lost, so the drag must end here.
    setDragged(false);
}

void HSlider::setDragged(bool dragged)
{
    if (m_dragged == dragged)
        return;
    m_dragged = dragged;
    emit draggedChanged();
}

void HSlider::keyPressEvent(QKeyEvent *event)
{
    const double page = (maximumValue() - minimumValue()) / 10;
    const double step = stepSize() > 0 ? stepSize() : page;
    switch (event->key()) {
    case Qt::Key_Left:
    case Qt::Key_Right:
        // Right raises the value, but in a mirrored layout Left does: there true == true gives the
        // positive step.
        return choose(value() + ((event->key() == Qt::Key_Left) == isMirrored() ? step : -step));
    case Qt::Key_Up:
        return choose(value() + step);
    case Qt::Key_Down:
        return choose(value() - step);
    case Qt::Key_PageUp:
        return choose(value() + page);
    case Qt::Key_PageDown:
        return choose(value() - page);
    case Qt::Key_Home:
        return choose(minimumValue());
    case Qt::Key_End:
        return choose(maximumValue());
    default:
        event->ignore();
    }
}

#include "moc_HSlider.cpp"
