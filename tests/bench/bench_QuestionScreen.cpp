#include "Benchmark.h"

#include "Enum.h"
#include "FlashCardStatus.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "ImageCacheManager.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "QuestionView.h"
#include "RunningProgram.h"
#include "ScreenServices.h"
#include "SeparateService.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TapTime.h"

#include <QTest>

#include <algorithm>
#include <vector>

using namespace Qt::StringLiterals;

namespace {

constexpr int AnswerCount = 100;

/// A student who practises on a phone.
class Practice
{
public:
    Practice()
    {
        m_program.start();
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });

        // Those that take a tap to answer
        QList<qint64> ids;
        const int product = StatusManager::instance().currentProductId();
        for (const auto &question : SessionData::getQuestionsByProductId(product).questionList()) {
            const bool isChoice = question->type() == Enum::QUESTIONTYPE_SingleChoice ||
                                  question->type() == Enum::QUESTIONTYPE_MultipleChoice;
            if (isChoice && qIsNaN(question->currentVariant()->videoId()))
                ids.append(question->questionId());
        }
        if (ids.size() <= AnswerCount)
            qFatal("The catalogue has too few questions");
        run().initialize(Enum::PRACTICE_FlashCard);
        run().startPractice(ids);
        waitFor([this] {
            m_view = findItem<QuestionView>(m_program.window().contentItem());
            return m_view && !ScreenServices::isLoadingShown();
        });
        // Until the way in has faded, and all pictures are there: in this process, the service draws them.
        QElapsedTimer quiet;
        quiet.start();
        const QObject pictures;
        QObject::connect(&ImageCacheManager::instance(), &ImageCacheManager::imageCached, &pictures,
                         [&quiet] { quiet.restart(); });
        waitFor([&quiet] { return quiet.elapsed() > 1000; });
    }

    /// The time that the slowest picture of an answer takes: the answer, the feedback or the next question.
    double answer()
    {
        const bool isSingle = shownState() == "SingleChoice"_L1;
        const auto *answer = part<MultipleChoiceAnswer>(isSingle ? "scAnswer1" : "mcAnswer1");
        const auto *next = part<PushButton>("btnNext");
        const auto question = run().currentQuestion();
        const double answered = tap(answer, [&] { return answer->selected(); });
        const double judged = tap(next, [this] { return shownState().contains("Answered"_L1); });
        const double moved = tap(next, [&, this] {
            return run().currentQuestion() != question && !shownState().contains("Answered"_L1);
        });
        return std::max({answered, judged, moved});
    }

private:
    static PracticeQuestionContainer &run() { return SessionData::practiceQuestions(); }

    QString shownState() const { return m_view->skin()->currentState(); }
    template <typename T>
    const T *part(const char *name) const
    {
        return m_view->skin()->property(name).value<T *>();
    }

    double tap(const QQuickItem *item, const std::function<bool()> &isDone)
    {
        return timeUntilShown(m_program.window(), item, isDone);
    }

    RunningProgram m_program;
    QuestionView *m_view = nullptr;
};

/// The time that this share of the answers keeps to, storing included, against a frame.
Figure answers(double share)
{
    Practice practice;
    std::vector<double> times(AnswerCount);
    std::ranges::generate(times, [&] { return practice.answer(); });
    std::ranges::sort(times);
    return {times[size_t(share * AnswerCount) - 1], 0.016};
}

/// The time from a tap on a fresh device to the first of the flash cards, against a second, up to which
/// nobody thinks of waiting.
Figure start(const StoredCatalogue *catalogue)
{
    const SeparateService service(catalogue);
    RunningProgram program;
    service.enter(program, LearningService::DemoLogin, MobileApplication::Form::Phone);
    StatusManager::instance().goToState(Enum::STATE_FlashCard);
    const PushButton *button = nullptr;
    waitFor([&] {
        const auto *status = findItem<FlashCardStatus>(program.window().contentItem());
        button = status && status->skin()
                     ? status->skin()->property("btnTrainWrongQuestions").value<PushButton *>()
                     : nullptr;
        return button && !ScreenServices::isLoadingShown();
    });
    QTest::qWait(1000); // until the way in has faded
    const double seconds = timeUntilShown(program.window(), button, [&] {
        const auto *view = findItem<QuestionView>(program.window().contentItem());
        return view && view->skin() && !ScreenServices::isLoadingShown();
    });
    return {seconds, 1};
}

// The few of the demo school, and as many as the official catalogue has
const Benchmark startingFew("practice.start (100 cards)", 1, [] { return start(nullptr); });
const Benchmark startingAll("practice.start (2400 cards)", 1, [] {
    const StoredCatalogue catalogue;
    return start(&catalogue);
});

const Benchmark usual("practice.screen (median)", 1, [] { return answers(0.5); });
const Benchmark slow("practice.screen (95 %)", 2, [] { return answers(0.95); });

} // namespace
