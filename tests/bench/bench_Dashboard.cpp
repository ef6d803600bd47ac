/*
 * Times the way from a tap on the profile button to the sheet with the student's progress, once
 * for the first opening and once for later ones. Progress logs in on a tablet, then puts flash
 * cards and exams straight into SessionData, and waits for quiet before anything is timed. open()
 * and close() have to alternate, as each waits for the sheet to change.
 */
#include "Benchmark.h"

#include "Dashboard.h"
#include "ExamSimulationStatistic.h"
#include "ExamState.h"
#include "FlashCard.h"
#include "HeaderBar.h"
#include "QuestionCacheContainer.h"
#include "QuestionState.h"
#include "RunningProgram.h"
#include "ScreenServices.h"
#include "StatusManager.h"
#include "StoredCatalogue.h"
#include "TapTime.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int ExamCount = 300;

/// A student with the questions of a real catalogue and more exams than anybody takes, on a tablet, where the
/// sheet shows everything at once.
class Progress
{
public:
    Progress()
    {
        m_program.start(MobileApplication::Form::Tablet);
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
        m_catalogue.load();
        const int product = StatusManager::instance().currentProductId();
        pugi::xml_document cards;
        // One card for each question of the product, so the sheet has the whole catalogue to sum
        // up.
        for (const auto &question : SessionData::getQuestionsByProductId(product).questionList())
            Xml::setNumber(cards.append_child("Q"), "QuestionId", question->questionId());
        SessionData::getFlashCardByProductId(product).loadFromXML(cards);

        pugi::xml_document exams;
        for (int i = 0; i < ExamCount; ++i) {
            pugi::xml_node exam = exams.append_child("ExamSimulation");
            Xml::setNumber(exam, "ExamSimulationId", i + 1);
            // Padded to two digits: i = 0 gives 01.05.2024 16:00 and i = 29 gives 02.05.2024
            // 16:29. Days stay within 1 to 28, and as day and minute repeat together only after
            // 420 exams, all 300 dates differ.
            Xml::setAttribute(
                exam, "Date",
                u"%1.05.2024 16:%2"_s.arg(i % 28 + 1, 2, 10, '0'_L1).arg(i % 60, 2, 10, '0'_L1));
            pugi::xml_node result = exam.append_child("ExamClass");
            Xml::setAttribute(result, "LicenseClassKey", u"B"_s);
            for (const char *name : {"WrongCount", "CorrectCount", "WrongValueSum", "Result"})
                Xml::setNumber(result, name, 1);
            Xml::setNumber(result, "TotalWrongValueSum", 110);
        }
        SessionData::examSimulationStatistic().loadFromXML(exams);
        waitFor([] { return FrameClock::instance().isIdle() && !ScreenServices::isLoadingShown(); });
        QTest::qWait(500); // until the way in has faded
    }

    double open()
    {
        const auto *button = find<HeaderBar>()->skin()->property("profileButton").value<QQuickItem *>();
        return timeUntilShown(m_program.window(), button, [this] {
            // Finding QuestionState is not enough, since close() leaves it in the tree, hidden;
            // without the check for visibility a second opening would count as done at once.
            const auto *questions = find<QuestionState>();
            return questions && questions->isVisible() && find<ExamState>();
        });
    }

    void close()
    {
        StatusManager::instance().back();
        // Without this wait the next open() could still see the old sheet and end too early.
        waitFor([this] { return !find<QuestionState>()->isVisible(); });
    }

private:
    template <typename Item>
    Item *find()
    {
        return findItem<Item>(m_program.window().contentItem());
    }

    RunningProgram m_program;
    StoredCatalogue m_catalogue;
};

const Benchmark first("progress.open (first)", 1, [] { return Figure{Progress().open(), 0.1}; });

const Benchmark again("progress.open (again)", 1, [] {
    Progress progress;
    // The first opening is left out of the figure, as it has its own benchmark above.
    progress.open();
    // Also the upper limit of the result: an opening that takes longer than one second is reported
    // as 1.
    double best = 1;
    for (int i = 0; i < 5; ++i) {
        progress.close();
        best = std::min(best, progress.open());
    }
    return Figure{best, 0.016};
});

} // namespace
