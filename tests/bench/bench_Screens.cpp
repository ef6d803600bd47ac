#include "Benchmark.h"

#include "PlainButtons.h"
#include "SeparateService.h"
#include "Skins.h"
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

/// Work in seconds, beside that for plain buttons in the same seconds.
struct Visit
{
    double work;
    double plain;

    double ratio() const { return work / plain; }
};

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
    std::vector<Visit> visitAll()
    {
        PlainButtons buttons(Skins::engine());
        double plain = 0;
        std::vector<Visit> visits;
        for (const QLatin1String &screen : Screens) {
            visits.push_back({open(screen), 0});
            plain += buttons.workOfMillisecond() / std::size(Screens);
            open(Enum::STATE_StartScreen);
        }
        for (Visit &visit : visits)
            visit.plain = plain;
        return visits;
    }

private:
    double open(QLatin1String state)
    {
        bool isFilled = false;
        double shown = 0;
        const QObject frame;
        QObject::connect(&m_program.window(), &QQuickWindow::afterRendering, &frame, [&] {
            if (isFilled && !shown)
                shown = workingTime();
        });
        const double start = workingTime();
        StatusManager::instance().goToState(state);
        // Lists fill at the next frames.
        FrameClock::instance().callInFrames(2, &frame, [&] {
            isFilled = true;
            m_program.window().update();
        });
        waitUntilShown(shown);
        const double work = shown - start;
        if (qEnvironmentVariableIsSet("VERBOSE"))
            fprintf(stderr, "%s %.1f\n", state.data(), work * 1000);
        QTest::qWait(50); // until what it asks the service for has come
        return work;
    }

    SeparateService m_service;
    RunningProgram m_program;
};

enum class Round { First, Later };

/// The work for each screen, at the later visits the best of several.
std::vector<Visit> visitScreens(Form form, Round round)
{
    Tour tour(form);
    std::vector<Visit> best = tour.visitAll();
    if (round == Round::First)
        return best;
    best = tour.visitAll();
    for (int again = 0; again < 4; ++again) {
        const std::vector<Visit> visits = tour.visitAll();
        std::ranges::transform(best, visits, best.begin(),
                               [](const Visit &a, const Visit &b) { return a.ratio() < b.ratio() ? a : b; });
    }
    return best;
}

std::function<Figure()> mean(Form form, Round round)
{
    return [=] {
        Figure sum{};
        for (const Visit &visit : visitScreens(form, round)) {
            sum.value += visit.work / std::size(Screens);
            sum.floor += visit.plain / std::size(Screens);
        }
        return sum;
    };
}

std::function<Figure()> slowest(Form form, Round round)
{
    return [=] {
        const Visit visit = std::ranges::max(visitScreens(form, round), {}, &Visit::ratio);
        return Figure{visit.work, visit.plain};
    };
}

// The goals are milliseconds of a machine at its best.
const Benchmark benchmarks[]{
    {"screens.phone (first, mean)", 8, mean(Form::Phone, Round::First)},
    {"screens.phone (first, slowest)", 32, slowest(Form::Phone, Round::First)},
    {"screens.phone (mean)", 4, mean(Form::Phone, Round::Later)},
    {"screens.phone (slowest)", 16, slowest(Form::Phone, Round::Later)},
    {"screens.tablet (first, mean)", 8, mean(Form::Tablet, Round::First)},
    {"screens.tablet (first, slowest)", 32, slowest(Form::Tablet, Round::First)},
    {"screens.tablet (mean)", 4, mean(Form::Tablet, Round::Later)},
    {"screens.tablet (slowest)", 16, slowest(Form::Tablet, Round::Later)},
};

/// What the program has in memory at the end of the tour, in megabytes, beside what it may have.
const Benchmark memory("screens.memory", MemoryRatio{1}, [] {
    Tour(Form::Tablet).visitAll();
    return Figure{memoryInUse(), 130};
});

} // namespace
