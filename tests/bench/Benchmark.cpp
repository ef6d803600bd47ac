/*
 * Runs the registered benchmarks whose names contain the first argument and prints each figure
 * beside its floor and goal. Benchmark objects put their entries into one shared map, which main
 * then walks in the order of the names. Each benchmark runs in a forked child that prints its own
 * row, while the parent waits and gathers the exit statuses. A missed goal reads "short" in the
 * row and leaves the exit status as it is; a child that ends abnormally or no matching name makes
 * it 1.
 */
#include "Benchmark.h"

#include <QGuiApplication>

#include <chrono>
#include <cstdio>
#include <limits>
#include <map>
#include <string>
#include <variant>

#include <sys/wait.h>
#include <unistd.h>

namespace {

using Goal = std::variant<double, Surplus, MemoryRatio>;

struct Entry
{
    Goal goal;
    std::function<Figure()> run;
};

std::map<std::string, Entry> &benchmarks()
{
    // Being local, the map is built at the first call, so objects in other source files can
    // register in whatever order they are initialised.
    static std::map<std::string, Entry> entries;
    return entries;
}

double secondsPerCall(const std::function<void()> &call, int count)
{
    using Clock = std::chrono::steady_clock;
    const auto start = Clock::now();
    for (int i = 0; i < count; ++i)
        call();
    return std::chrono::duration<double>(Clock::now() - start).count() / count;
}

std::string timeText(double seconds)
{
    static constexpr struct
    {
        double factor;
        const char *unit;
    } Units[] = {{1e9, "ns"}, {1e6, "µs"}, {1e3, "ms"}, {1, "s"}};
    size_t unit = 0;
    // Goes up until the number is below 1000: 0.0025 s is 2500 µs, hence "2.5 ms". Seconds take
    // whatever is left.
    while (unit < std::size(Units) - 1 && seconds * Units[unit].factor >= 1000)
        ++unit;
    char text[32];
    std::snprintf(text, sizeof text, "%.3g %s", seconds * Units[unit].factor, Units[unit].unit);
    return text;
}

std::string memoryText(double megabytes)
{
    // Both branches cut off the fraction: 0.5 gives "500 kB", 3.9 gives "3 MB".
    return megabytes < 1 ? std::to_string(int(megabytes * 1000)) + " kB"
                         : std::to_string(int(megabytes)) + " MB";
}

/// Prints the figure beside its goal.
void print(const std::string &name, const Goal &goal, const Figure &figure)
{
    const double ratio = figure.value / figure.floor;
    const auto *surplus = std::get_if<Surplus>(&goal);
    const auto *memoryRatio = std::get_if<MemoryRatio>(&goal);
    const auto text = [&](double value) {
        return memoryRatio || (surplus && surplus->isMemory) ? memoryText(value) : timeText(value);
    };
    char goalText[32];
    bool isReached;
    if (surplus) {
        std::snprintf(goalText, sizeof goalText, "+%s", text(surplus->value).c_str());
        // A surplus is compared with the difference: with 0.01 allowed, 0.108 over a floor of 0.1
        // is ok. The ratio is printed all the same.
        isReached = figure.value - figure.floor <= surplus->value;
    } else {
        const double most = memoryRatio ? memoryRatio->value : std::get<double>(goal);
        std::snprintf(goalText, sizeof goalText, "%.2f", most);
        isReached = ratio <= most;
    }
    std::printf("%-28s %12s %12s %7.2f %7s  %s\n", name.c_str(), text(figure.value).c_str(),
                text(figure.floor).c_str(), ratio, goalText, isReached ? "ok" : "short");
    std::fflush(stdout);
}

} // namespace

Figure measure(const std::function<void()> &work, const std::function<void()> &floor)
{
    // Short ones: some pass without another program on the same core.
    constexpr double SecondsPerRound = 0.002;
    constexpr int Rounds = 150;
    const auto countFor = [](const std::function<void()> &call) {
        call();
        // The first call warms up and is not timed, the second sets the count: at 0.0003 s a call,
        // 7 calls fill a round. The lower bound keeps a time of zero from dividing.
        return 1 + int(SecondsPerRound / qMax(secondsPerCall(call, 1), 1e-9));
    };
    const int workCount = countFor(work);
    const int floorCount = countFor(floor);
    Figure best{std::numeric_limits<double>::max(), std::numeric_limits<double>::max()};
    for (int round = 0; round < Rounds; ++round) {
        // The two minima are kept apart and may come from different rounds.
        best.value = qMin(best.value, secondsPerCall(work, workCount));
        best.floor = qMin(best.floor, secondsPerCall(floor, floorCount));
    }
    return best;
}

Benchmark::Benchmark(const char *name, double goal, std::function<Figure()> run)
{
    // With a name that is already in the map, emplace keeps the earlier entry.
    benchmarks().emplace(name, Entry{goal, std::move(run)});
}

Benchmark::Benchmark(const char *name, Surplus goal, std::function<Figure()> run)
{
    benchmarks().emplace(name, Entry{goal, std::move(run)});
}

Benchmark::Benchmark(const char *name, MemoryRatio goal, std::function<Figure()> run)
{
    benchmarks().emplace(name, Entry{goal, std::move(run)});
}

int main(int argc, char **argv)
{
    // An empty string is found in every name, so without an argument all benchmarks run.
    const std::string wanted = argc > 1 ? argv[1] : "";
    bool found = false;
    bool failed = false;
    for (const auto &[name, benchmark] : benchmarks()) {
        if (name.find(wanted) == std::string::npos)
            continue;
        if (!found)
            std::printf("%-28s %12s %12s %7s %7s\n", "name", "value", "floor", "ratio", "goal");
        // Text still in the buffer at the fork would be printed by the child as well.
        std::fflush(stdout);
        found = true;
        // The program starts once in a process, and no benchmark finds what another has left in memory.
        const pid_t process = fork();
        if (process == 0) {
            const QGuiApplication application(argc, argv);
            print(name, benchmark.goal, benchmark.run());
            return 0;
        }
        int result = 0;
        waitpid(process, &result, 0);
        // The raw status is nonzero after a failing exit code and after a signal alike.
        failed |= result != 0;
    }
    if (!found)
        std::fprintf(stderr, "No benchmark has \"%s\" in its name.\n", wanted.c_str());
    return found && !failed ? 0 : 1;
}
