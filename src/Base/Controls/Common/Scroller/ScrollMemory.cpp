/*
 * Stores a viewport's contentY under a name when the item leaves its window, and sets it again
 * after the item enters one. All instances share one table, which is emptied when StudentTime
 * signals its end. While m_window is set the item is waiting: changes of height try the return
 * again, and a press, touch, wheel or key ends the wait.
 */
#include "ScrollMemory.h"

#include "StudentTime.h"

#include <QHash>
#include <QQuickWindow>

namespace {

QHash<QString, double> &places()
{
    static QHash<QString, double> places;
    static const auto forgetting =
        QObject::connect(&StudentTime::instance(), &StudentTime::ended, [] { places.clear(); });
    Q_UNUSED(forgetting)
    return places;
}

} // namespace

void ScrollMemory::setViewport(QQuickItem *viewport)
{
    m_viewport = viewport;
    connect(viewport, SIGNAL(contentHeightChanged()), this, SLOT(returnToPlace()));
    connect(viewport, SIGNAL(heightChanged()), this, SLOT(returnToPlace()));
}

void ScrollMemory::forget(const QString &name)
{
    places().remove(name);
}

void ScrollMemory::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemSceneChange) {
        // The viewport must be set before this point if a place is known, as returnToPlace reads
        // it at once.
        if (value.window && places().contains(name())) {
            m_window = value.window;
            m_window->installEventFilter(this);
            returnToPlace();
        } else if (!value.window && m_window) {
            // Its content has not come: the place from before still holds.
            stopWaiting();
        } else if (!value.window && m_viewport && !name().isEmpty()) {
            places()[name()] = number("contentY");
        }
    }
    QQuickItem::itemChange(change, value);
}

void ScrollMemory::returnToPlace()
{
    if (!m_window)
        return;
    const double place = places().value(name());
    // For a place of 900 in a viewport 600 high, content and bottom margin must together reach
    // 1500; until then the wait goes on.
    if (number("contentHeight") + number("bottomMargin") - m_viewport->height() < place)
        return;
    // Ended first, so that a height change set off by the new contentY does not lead back here.
    stopWaiting();
    m_viewport->setProperty("contentY", place);
}

void ScrollMemory::stopWaiting()
{
    m_window->removeEventFilter(this);
    m_window = nullptr;
}

bool ScrollMemory::eventFilter(QObject *watched, QEvent *event)
{
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
    case QEvent::Wheel:
    case QEvent::KeyPress:
        stopWaiting();
        break;
    default:
        break;
    }
    return QQuickItem::eventFilter(watched, event);
}

#include "moc_ScrollMemory.cpp"
