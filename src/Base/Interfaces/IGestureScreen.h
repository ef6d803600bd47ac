#pragma once

#include <optional>

/// What swipes need to know of the screen, and move on it.
class IGestureScreen
{
public:
    virtual ~IGestureScreen() = default;

    /// The loading screen or a pop-up lies over everything, or there is no screen yet.
    virtual bool isCovered() const = 0;
    virtual bool hasSidemenu() const = 0;

    /// The bar with the numbers of the questions, in a practice or an exam; nothing where there is none.
    virtual std::optional<bool> isIndexBarExpanded() const = 0;
    virtual void setIndexBarExpanded(bool expanded) = 0;
};
