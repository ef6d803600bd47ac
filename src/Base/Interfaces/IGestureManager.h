#pragma once

#include <functional>

/// Turns swipes into navigation, on devices with a touch screen.
class IGestureManager
{
public:
    /// Lets a screen take horizontal swipes for itself: true consumes the swipe.
    using HorizontalGestureHook = std::function<bool(bool toLeft, bool toRight)>;

    virtual ~IGestureManager() = default;

    virtual HorizontalGestureHook horizontalGestureHook() const = 0;
    virtual void setHorizontalGestureHook(HorizontalGestureHook hook) = 0;
};

/// Stands in where nobody swipes.
class DefaultGestureManager : public IGestureManager
{
public:
    HorizontalGestureHook horizontalGestureHook() const override { return {}; }
    void setHorizontalGestureHook(HorizontalGestureHook) override {}
};
