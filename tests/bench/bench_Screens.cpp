#include "Benchmark.h"

#include "SeparateService.h"
#include "StatusManager.h"

#include <QFile>

#include <algorithm>
#include <functional>
#include <numeric>
#include <vector>

using namespace Qt::StringLiterals;

namespace {

using Form = MobileApplication::Form;

/// The screens that the demo student can choose from a menu.
const QLatin1String Screens[]{Enum::STATE_TheoryTraining,
                              Enum::STATE_AdditionalTraining,
                              Enum::STATE_FlashCard,
                              Enum::STATE_PracticeByTopics,
                              Enum::STATE_PracticeByKnowledge,
                              Enum::STATE_GuidedStatus,
                              Enum::STATE_QuestionSearch,
                              Enum::STATE_EbookTraining,
                              Enum::STATE_AudioBook,
                              Enum::STATE_VideoList,
                              Enum::STATE_MediaItemCache,
                              Enum::STATE_RightOfWaySituation,
                              Enum::STATE_BreakingDistance,
                              Enum::STATE_PerceptionQuestions,
                              Enum::STATE_NumericTrainer,
                              Enum::STATE_FinalStep,
                              Enum::STATE_EvalStatus,
                              Enum::STATE_ProfessionalDriverNews,
                              Enum::STATE_TheoryLessonSelection};

double memoryInUse()
{
    QFile status(u"/proc/self/statm"_s);
    if (!status.open(QIODevice::ReadOnly))
        qFatal("The system does not tell the memory");
    return status.readAll().split(' ')[1].toDouble() * 4096 / 1e6;
}

/// The demo student, who goes from the start screen to each of the others.
class Tour
{
public:
    explicit Tour(Form form)
    {
        m_service.enter(m_program, LearningService::DemoLogin, form);
        QTest::qWait(4000); // until the way in has faded and the skins are read
    }

    /// The work for each screen, up to its picture.
    std::vector<double> visitAll()
    {
        std::vector<double> work;
        for (const QLatin1String &screen : Screens) {
            work.push_back(open(screen));
            open(Enum::STATE_StartScreen);
        }
        return work;
    }

private:
    double open(QLatin1String state)
    {
        bool isFilled = false;
        bool isShown = false;
        const QObject frame;
        QObject::connect(&m_program.window(), &QQuickWindow::afterRendering, &frame,
                         [&] { isShown = isFilled; });
        const double start = workingTime();
        StatusManager::instance().goToState(state);
        // Lists fill at the next frames.
        FrameClock::instance().callInFrames(2, &frame, [&] {
            isFilled = true;
            m_program.window().update();
        });
        waitFor([&] { return isShown; });
        const double work = workingTime() - start;
        if (qEnvironmentVariableIsSet("VERBOSE"))
            fprintf(stderr, "%s %.1f\n", state.data(), work * 1000);
        QTest::qWait(50); // until what it asks the service for has come
        return work;
    }

    SeparateService m_service;
    RunningProgram m_program;
};

enum class Visit { First, Later };

/// The work for each screen, at the later visits the best of several.
std::vector<double> work(Form form, Visit visit)
{
    Tour tour(form);
    std::vector<double> best = tour.visitAll();
    if (visit == Visit::First)
        return best;
    best = tour.visitAll();
    for (int round = 0; round < 2; ++round) {
        const std::vector<double> times = tour.visitAll();
        std::ranges::transform(best, times, best.begin(), [](double a, double b) { return std::min(a, b); });
    }
    return best;
}

std::function<Figure()> mean(Form form, Visit visit, double goal)
{
    return [=] {
        const std::vector<double> times = work(form, visit);
        return Figure{std::accumulate(times.begin(), times.end(), 0.0) / double(times.size()), goal};
    };
}

std::function<Figure()> slowest(Form form, Visit visit, double goal)
{
    return [=] { return Figure{std::ranges::max(work(form, visit)), goal}; };
}

const Benchmark benchmarks[]{
    {"screens.phone (first, mean)", 1, mean(Form::Phone, Visit::First, 0.008)},
    {"screens.phone (first, slowest)", 1, slowest(Form::Phone, Visit::First, 0.032)},
    {"screens.phone (mean)", 1, mean(Form::Phone, Visit::Later, 0.004)},
    {"screens.phone (slowest)", 1, slowest(Form::Phone, Visit::Later, 0.016)},
    {"screens.tablet (first, mean)", 1, mean(Form::Tablet, Visit::First, 0.008)},
    {"screens.tablet (first, slowest)", 1, slowest(Form::Tablet, Visit::First, 0.032)},
    {"screens.tablet (mean)", 1, mean(Form::Tablet, Visit::Later, 0.004)},
    {"screens.tablet (slowest)", 1, slowest(Form::Tablet, Visit::Later, 0.016)},
};

/// What the program has in memory at the end of the tour, in megabytes, beside what it may have.
const Benchmark memory("screens.memory", MemoryRatio{1}, [] {
    Tour(Form::Tablet).visitAll();
    return Figure{memoryInUse(), 130};
});

} // namespace
