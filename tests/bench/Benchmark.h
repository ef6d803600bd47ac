#pragma once

#include <functional>

/// What something takes, and what the least work that could do it takes, in seconds or megabytes.
struct Figure
{
    double value;
    double floor;
};

/// What may come on top of the floor, where that itself is large.
struct Surplus
{
    double value;
    bool isMemory = false;
};

/// How many times the floor's memory something may take.
struct MemoryRatio
{
    double value;
};

/// Runs both in turns, so that a busy machine slows both, and takes the best round of each. Work of less than
/// a microsecond belongs in a loop of its own.
Figure measure(const std::function<void()> &work, const std::function<void()> &floor);

/// A benchmark that "./bench" runs. One object of namespace scope registers it:
///
///     const Benchmark saving("storage.save", 2, [] { return measure(...); });
class Benchmark
{
public:
    /// The goal is the number of times the floor that the figure may take.
    Benchmark(const char *name, double goal, std::function<Figure()> run);
    Benchmark(const char *name, Surplus goal, std::function<Figure()> run);
    Benchmark(const char *name, MemoryRatio goal, std::function<Figure()> run);
};
