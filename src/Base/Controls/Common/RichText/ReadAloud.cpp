/*
 * Turns a press on a written text into two events that bubble up from that text, the parent item.
 * On a touch screen onTouchBegin times the press and onTouchEnd drops it; elsewhere the mouse
 * handlers turn a click into the same two events. Both ways begin only while isOn holds.
 */
#include "ReadAloud.h"

#include "Accessors.h"
#include "DeviceCapabilities.h"
#include "Edition.h"
#include "FrameClock.h"
#include "SkinnedComponent.h"
#include "StatusManager.h"

#include <QCursor>

using namespace Qt::StringLiterals;

ReadAloud::ReadAloud(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setCursor(Qt::PointingHandCursor);
}

bool ReadAloud::isOn() const
{
    return audioEnabled() && !status().offlineMode() && edition().readAloud;
}

void ReadAloud::onTouchBegin()
{
    if (!isOn() || m_press || !DeviceCapabilities::device.hasTouchscreen)
        return;
    m_press = std::make_unique<QObject>();
    // Both calls hang on m_press: resetting it before half a second drops both, and before a full
    // second the second one.
    FrameClock::instance().callInSeconds(0.5, m_press.get(),
                                         [this] { bubble(parentItem(), AudioEvent::PREPARE_AUDIO_CLICK); });
    FrameClock::instance().callInSeconds(1, m_press.get(), [this] {
        m_press.reset();
        // The button around the text must not take the release for a click.
        bubble(parentItem(), u"longPress"_s);
        bubble(parentItem(), AudioEvent::AUDIO_CLICK);
    });
}

bool ReadAloud::isOnText(const QQuickItem &text, const QPointF &place)
{
    const double width = text.property("contentWidth").toDouble();
    // With a width of 200 and a contentWidth of 80, 120 are spare: the writing starts at 120 when
    // right-aligned and at 60 when centred.
    const double spare = text.width() - width;
    const int alignment = text.property("effectiveHorizontalAlignment").toInt();
    const double left = alignment == Qt::AlignRight ? spare : alignment == Qt::AlignHCenter ? spare / 2 : 0;
    return QRectF(left, 0, width, text.height()).contains(place);
}

// Without a touch screen the text takes the click for itself; else the button around it gets the press.
void ReadAloud::mousePressEvent(QMouseEvent *event)
{
    event->setAccepted(isOn() && !DeviceCapabilities::device.hasTouchscreen);
}

void ReadAloud::mouseReleaseEvent(QMouseEvent *event)
{
    // Letting go beside the writing gives up the click.
    if (!contains(event->position()))
        return;
    bubble(parentItem(), AudioEvent::PREPARE_AUDIO_CLICK);
    bubble(parentItem(), AudioEvent::AUDIO_CLICK);
}

#include "moc_ReadAloud.cpp"
