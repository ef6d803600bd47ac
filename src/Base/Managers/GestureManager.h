#pragma once

#include "IGestureManager.h"

#include <QPointF>

#include <optional>

class IGestureScreen;

/// Turns swipes anywhere on the screen into navigation, on phones and tablets: menus at the edges, and the
/// next or previous question. It hears of the pointer before anything on the screen does.
class GestureManager : public IGestureManager
{
public:
    // In inches
    static constexpr double MIN_SWIPE_DISTANCE = 50. / 326;
    static constexpr double MIN_QUESTION_SWIPE_DISTANCE = 240. / 326;
    /// From the edge of the screen, in design pixels.
    static constexpr double MAX_SWIPE_POS = 50;

    static GestureManager &instance();

    /// Becomes the app's gesture manager.
    void start(IGestureScreen *screen);

    HorizontalGestureHook horizontalGestureHook() const override { return m_hook; }
    void setHorizontalGestureHook(HorizontalGestureHook hook) override { m_hook = std::move(hook); }

    // Positions are stage pixels.
    void pointerPressed(const QPointF &position);
    /// Only while the pointer is down. On a row, movements to the sides scroll that alone.
    void pointerMoved(const QPointF &position, bool isOnRow = false);
    void pointerReleased();
    /// True when the click only ended a swipe: nothing else may get it.
    bool clicked();
    /// A list or another scroller has taken the pointer for itself.
    void touchInteractionStarted();

private:
    GestureManager() = default;

    enum class Direction { Left, Right, Up, Down };
    /// True when the swipe has done what it can do.
    bool swipe(Direction direction, double inches);
    /// The side menu or the numbers of the questions, which a press beside them closes.
    bool isDrawerOpen() const;
    bool startsAtEdge(Direction direction) const;
    void deny();

    IGestureScreen *m_screen = nullptr;
    HorizontalGestureHook m_hook;
    std::optional<QPointF> m_start;
    bool m_startedAtDrawer = false;
    bool m_preventClick = false;
    bool m_allowSwipe = true;
};
