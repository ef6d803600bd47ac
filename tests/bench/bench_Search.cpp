/*
 * Measures the question search as the student sees it, from the tap to the filled list, beside a
 * plain scan of the same texts. The program has to be logged in and the catalogue loaded before
 * the texts are gathered, since these come from the shared SessionData. Each round then opens the
 * search screen anew, enters the word, clears the pop-ups, taps, goes back to the start screen and
 * times the scan.
 */
#include "Benchmark.h"

#include "DataGroup.h"
#include "Enum.h"
#include "ItemRenderer.h"
#include "PopUpStack.h"
#include "QuestionCacheContainer.h"
#include "QuestionSearchView.h"
#include "QuestionTextContainer.h"
#include "RunningProgram.h"
#include "ScreenServices.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StoredCatalogue.h"
#include "TapTime.h"

#include <QTest>

#include <limits>

using namespace Qt::StringLiterals;

namespace {

/// Every question has one.
const QString Word = u" "_s;

/// What a search has to look at.
QStringList catalogueTexts()
{
    QStringList texts;
    // Takes whichever product is current, so the caller logs in and loads the catalogue first.
    const int product = StatusManager::instance().currentProductId();
    const QuestionTextContainer &container = SessionData::getQuestionTextsByProductId(product);
    for (const auto &question : SessionData::getQuestionsByProductId(product).questionList()) {
        // Only variant 0 is taken: five texts for each question, however many variants it has.
        for (const char *attribute : {"QuestionText", "AnswerHeader", "Answer1", "Answer2", "Answer3"})
            texts += container.getText(question->questionId(), 0, attribute);
    }
    return texts;
}

/// From the tap on "Search" to the picture with the first rows, on a phone.
Figure search()
{
    RunningProgram program;
    program.start();
    waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
    program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
    const StoredCatalogue catalogue;
    catalogue.load();
    const QStringList texts = catalogueTexts();

    // Both begin at the largest double, so that the first round replaces them. They are lowered
    // independently: the best time and the best floor may come from different rounds.
    Figure best{std::numeric_limits<double>::max(), std::numeric_limits<double>::max()};
    for (int round = 0; round < 10; ++round) {
        StatusManager::instance().goToState(Enum::STATE_QuestionSearch);
        waitFor([] { return QuestionSearchView::instance() && !ScreenServices::isLoadingShown(); });
        ComponentTest::part<TextField>(program.window(), "tiSearchTerm")->setText(Word);
        // What greets the student would take the tap.
        PopUpStack::instance().closeAll();
        waitFor([] { return !PopUpStack::instance().isPopUpVisible(); });
        // The screen comes to rest.
        QTest::qWait(200);
        const auto *list = ComponentTest::part<DataGroup>(program.window(), "questionGroup");
        // The condition asks for exactly as many rows as there are questions, so the word has to
        // stand in every one of them.
        const double time =
            timeUntilShown(program.window(), ComponentTest::part<TouchButton>(program.window(), "btnSearch"),
                           [list] { return list->dataProvider().size() == StoredCatalogue::QuestionCount; });
        best.value = qMin(best.value, time);
        StatusManager::instance().returnToState(Enum::STATE_StartScreen);

        QElapsedTimer timer;
        timer.start();
        qsizetype found = 0;
        for (const QString &text : texts)
            found += text.contains(Word, Qt::CaseInsensitive);
        // Texts are counted here, up to five for one question. Fewer hits than questions therefore
        // means that at least one question has none, and the list could not fill.
        if (found < StoredCatalogue::QuestionCount)
            qFatal("The word does not stand in every question");
        best.floor = qMin(best.floor, double(timer.nsecsElapsed()) / 1e9);
    }
    return best;
}

const Benchmark searching("search.first rows (2500)", Surplus{0.05}, search);

} // namespace
