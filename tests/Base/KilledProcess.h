#pragma once

#include <functional>
#include <random>

/// Takes steps in a process of its own and kills it at random moments, to see what is left of the last ones.
class KilledProcess
{
public:
    /// The steps count from `first`; one that answers false has failed. After at least `count` steps the
    /// process has so many microseconds left at most. Returns the last step that was finished; throws when
    /// the process ended by itself.
    int run(int first, int count, int microseconds, const std::function<bool(int step)> &step);

    /// The same numbers in each run of a test.
    std::mt19937 random{20260504};
};
