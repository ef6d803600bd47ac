#pragma once

#include <chrono>
#include <functional>

/// Time as it passes: it goes on while the device sleeps, and setting the device's clock changes nothing.
class ElapsedClock
{
public:
    /// Counts from an unknown moment, which a restart of the device moves.
    static std::chrono::milliseconds now();

    /// Replaces the clock, for tests; an empty function brings the system's back.
    static void setClock(std::function<std::chrono::milliseconds()> clock);
};
