#include "ElapsedClock.h"

#include <time.h>

#include <utility>

namespace {

std::function<std::chrono::milliseconds()> s_elapsed;

std::chrono::milliseconds systemTime()
{
    // Where there is one of these, the steady clock stands still while the device sleeps.
#if defined(CLOCK_BOOTTIME)
    constexpr auto clock = CLOCK_BOOTTIME;
#elif defined(__APPLE__)
    constexpr auto clock = CLOCK_MONOTONIC;
#endif
#if defined(CLOCK_BOOTTIME) || defined(__APPLE__)
    timespec time;
    if (clock_gettime(clock, &time) == 0)
        return std::chrono::milliseconds(time.tv_sec * 1000LL + time.tv_nsec / 1000000);
#endif
    return std::chrono::duration_cast<std::chrono::milliseconds>(
        std::chrono::steady_clock::now().time_since_epoch());
}

} // namespace

std::chrono::milliseconds ElapsedClock::now()
{
    return s_elapsed ? s_elapsed() : systemTime();
}

void ElapsedClock::setClock(std::function<std::chrono::milliseconds()> clock)
{
    s_elapsed = std::move(clock);
}
