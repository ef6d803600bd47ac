#include "Benchmark.h"

#include "Dashboard.h"
#include "ExamSimulationStatistic.h"
#include "ExamState.h"
#include "FlashCard.h"
#include "HeaderBar.h"
#include "QuestionCacheContainer.h"
#include "QuestionState.h"
#include "ScreenServices.h"
#include "ShownProgram.h"
#include "StatusManager.h"
#include "StoredCatalogue.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int ExamCount = 300;

/// A student with the questions of a real catalogue and more exams than anybody takes, on a tablet, where the
/// sheet shows everything at once.
class Progress : public ShownProgram
{
public:
    Progress() : ShownProgram(MobileApplication::Form::Tablet)
    {
        m_catalogue.load();
        const int product = StatusManager::instance().currentProductId();
        pugi::xml_document cards;
        for (const auto &question : SessionData::getQuestionsByProductId(product).questionList())
            Xml::setNumber(cards.append_child("Q"), "QuestionId", question->questionId());
        SessionData::getFlashCardByProductId(product).loadFromXML(cards);

        pugi::xml_document exams;
        for (int i = 0; i < ExamCount; ++i) {
            pugi::xml_node exam = exams.append_child("ExamSimulation");
            Xml::setNumber(exam, "ExamSimulationId", i + 1);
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
        return tap(button,
                   [this] { return find<Dashboard>() && find<ExamState>() && find<QuestionState>(); });
    }

    void close()
    {
        StatusManager::instance().back();
        waitFor([this] { return !find<Dashboard>(); });
    }

private:
    StoredCatalogue m_catalogue;
};

const Benchmark first("progress.open (first)", 1, [] { return Figure{Progress().open(), 0.1}; });

const Benchmark again("progress.open (again)", 1, [] {
    Progress progress;
    progress.open();
    double best = 1;
    for (int i = 0; i < 5; ++i) {
        progress.close();
        best = std::min(best, progress.open());
    }
    return Figure{best, 0.016};
});

} // namespace
