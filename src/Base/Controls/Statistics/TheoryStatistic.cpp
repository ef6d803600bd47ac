/*
 * Fills the skin with the figures of the learning state, of the exam simulations or of the last
 * forced exam. currentSkinState() and updateText() ask the same conditions, so that the figures
 * written belong to the state shown. Changes of the settings and of the exam statistic can alter
 * that state and go through updateStatistic(); the other sources lead straight to updateText().
 * Once after construction, a message about a failed forced exam may follow.
 */
#include "TheoryStatistic.h"

#include "Accessors.h"
#include "BGQExamSimulationStatistic.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "PracticeByKnowledgeContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Theme.h"
#include "TopicTreeContainer.h"
#include "WriteLabel.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

QString ratio(double part, double whole)
{
    // QString::number() writes a double without an empty fraction, so 12.0 and 40.0 give 12/40.
    return QString::number(part) + u'/' + QString::number(whole);
}

void writeCount(QQuickItem *label, int count)
{
    writeLabel(label, QString::number(count));
}

/// A share of nothing is NaN, which the display leaves out.
void showShares(PercentageDisplayBase *display, double total, int correct, int wrong, int open)
{
    // The total is a double, so the division keeps its fraction: 1 of 3 gives 33.3. The unanswered
    // share is not set at all and stays NaN.
    display->setCorrectPercentage(correct * 100 / total);
    display->setOpenPercentage(open * 100 / total);
    display->setWrongPercentage(wrong * 100 / total);
}

} // namespace

// The flash card and the topic tree are looked up for the product that is current now; nothing
// below looks them up again.
TheoryStatistic::TheoryStatistic(QQuickItem *parent)
    : SkinnedComponent(parent),
      m_flashCard(SessionData::getFlashCardByProductId(status().currentProductId())),
      m_topics(SessionData::getTopicTreeByProductId(status().currentProductId()))
{
    // updateText() does nothing without a skin, so it has to run again when one arrives.
    connect(this, &SkinnedComponent::skinChanged, this, &TheoryStatistic::updateText);
    // The screen around it is still being made.
    FrameClock::instance().callLater(this, &TheoryStatistic::showFailedExamMessageBox);
}

bool TheoryStatistic::showForcedExam()
{
    // The count above zero also guards lastForcedExam(): showForcedExamResult() and the message
    // use its result without a check of their own, and may only run when this is true.
    return edition().progressByForcedExam && !status().isBrindleCheckActive() &&
           SessionData::examSimulationStatistic().countForcedExam() > 0 && !settings().studentBasicStarted;
}

// A forced exam goes before all else, and theory is also the answer when neither part is to be
// shown.
QString TheoryStatistic::currentSkinState() const
{
    if (showForcedExam())
        return u"forcedExam"_s;
    if (showTheory() && showExam())
        return u"theoryAndExam"_s;
    return showExam() ? u"exam"_s : u"theory"_s;
}

void TheoryStatistic::enterScreen()
{
    SkinnedComponent::enterScreen();
    // These decide on the state as well.
    subscribe(&settings(), &SettingContainer::change, this, &TheoryStatistic::updateStatistic);
    subscribe(&SessionData::examSimulationStatistic(), &ExamSimulationStatistic::change, this,
              &TheoryStatistic::updateStatistic);
    // These sources change numbers but none of the conditions above, so the skin state need not be
    // decided again for them.
    const std::initializer_list<const DelayedActionCollector *> figures{
        &SessionData::stringTable(), &m_flashCard, &m_topics, &SessionData::practiceByKnowledge(),
        &SessionData::bGQ_ExamSimulationStatistic()};
    for (const DelayedActionCollector *source : figures)
        subscribe(source, &DelayedActionCollector::change, this, &TheoryStatistic::updateText);
    // Whatever changed before the subscriptions were made is caught up with here.
    updateText();
}

void TheoryStatistic::updateStatistic()
{
    invalidateSkinState();
    updateText();
}

void TheoryStatistic::updateText()
{
    if (!skin())
        return;
    // A forced exam takes the place of the questions, in the same order as in currentSkinState().
    // The exams are asked for separately, since they can stand beside the questions.
    if (showForcedExam())
        showForcedExamResult();
    else if (showTheory())
        showQuestions();
    if (showExam())
        showExams();
}

void TheoryStatistic::showForcedExamResult()
{
    const auto exam = SessionData::examSimulationStatistic().lastForcedExam();
    // Any result other than passed is shown as a failure here, while the message box asks for
    // NotPassed itself.
    const bool passed = exam->result() == Enum::EXAMRESULT_Passed;
    setLblForcedExamResultColor(
        Theme::instance().color(passed ? u"feedbackCorrectFontColor"_s : u"feedbackWrongFontColor"_s));
    if (resultSmiley)
        resultSmiley->setSource(passed ? u"dashboardHappySmiley"_s : u"dashboardSadSmiley"_s);
    if (resultSmileyMask) {
        resultSmileyMask->setFill(QVariant::fromValue(
            Theme::instance().fill(passed ? u"feedbackCorrectFill"_s : u"feedbackWrongFill"_s)));
    }
    writeLabel(lblForcedExamResult,
               getText(passed ? u"ExamResult.Passed.Short"_s : u"ExamResult.NotPassed.Short"_s));
    writeLabel(lblForcedExamResultMotivation,
               getText(passed ? u"Info.ForcedExam.Passed"_s : u"StartScreen.TheoryTraining.Motivation"_s));

    writeLabel(lblForcedExamPoints, getText(u"Exam.PointsReached"_s));
    writeLabel(lblForcedExamQuestions, getText(u"Exam.QuestionsAnsweredCorrectly"_s));
    const double points = exam->totalWrongValueSum();
    // The points reached are what is left of the full sum after the wrong answers: 110 in all and
    // 8 lost give 102/110.
    writeLabel(lblForcedExamPointsReached, ratio(points - exam->wrongValueSum(), points));
    writeLabel(lblForcedExamQuestionsCount, ratio(exam->correctCount(), exam->totalCount()));
}

void TheoryStatistic::showQuestions()
{
    writeLabel(lblQuestions, getText(showTopics() ? u"Common.PractisedByTopic"_s : u"Common.Questions"_s));
    // The three sources share the names of their counts for answered, right and wrong, but not
    // those for the total, the open and the unanswered ones. Those come in as numbers, so one
    // generic function serves all three.
    const auto show = [this](const auto &source, int total, int open, int notAnswered) {
        writeLabel(lblQuestionCount, ratio(source.answeredCount(), total));
        writeCount(lblCorrectCount, source.correctCount());
        writeCount(lblWrongCount, source.wrongCount());
        writeCount(lblOpenAnsweredCount, open);
        writeCount(lblNotAnsweredCount, notAnswered);
        showShares(flashCardPercentage, total, source.correctCount(), source.wrongCount(), open);
    };
    // Practice by knowledge wins over the topics when both conditions hold; the flash card is what
    // remains.
    if (showPracticeByKnowledge()) {
        const PracticeByKnowledgeContainer &fields = SessionData::practiceByKnowledge();
        show(fields, fields.totalCount(), fields.openAnsweredCount(), fields.unansweredCount());
    } else if (showTopics()) {
        show(m_topics, m_topics.totalCount(), m_topics.openCount(), m_topics.notAnsweredCount());
    } else {
        show(m_flashCard, m_flashCard.unfilteredCount(), m_flashCard.openAnsweredCount(),
             m_flashCard.unansweredCount());
    }
}

void TheoryStatistic::showExams()
{
    writeLabel(lblExamSimulations, getText(u"Common.ExamSimulations"_s));
    const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
    // Without a limit the remaining count is not a finite number.
    const bool isLimited = std::isfinite(exams.countRemainingExam());
    const auto show = [&](int taken, int passed, int notRated, double allowed, int remaining) {
        // Without a limit the allowed number is negative.
        const double total = qMax(allowed, double(taken));
        // What is neither passed nor unrated has failed: 12 taken, 7 passed and 2 not rated leave
        // 3. With 20 allowed the shares are 35, 15 and 10 percent. If more were taken than
        // allowed, the number taken is the whole, so the shares never add up to more than 100.
        const int failed = taken - passed - notRated;
        writeCount(lblCorrectExamCount, passed);
        writeCount(lblWrongExamCount, failed);
        writeCount(lblRemainingExamCount, remaining);
        writeLabel(lblExamSimulationCount, isLimited ? ratio(taken, total) : QString::number(taken));
        showShares(examPercentage, total, passed, failed, notRated);
    };

    const int product = status().currentProductId();
    // For this product only the heading has been written when the method returns.
    if (product == Enum::PRODUCT_BKF) {
        Log4Flex::error("Not implemented!");
        return;
    }
    if (product == Enum::PRODUCT_BGQ) {
        const BGQExamSimulationStatistic &bGQ = SessionData::bGQ_ExamSimulationStatistic();
        // The count of exams not yet rated is passed twice: as a share of its own and as the
        // number for the label of the remaining ones.
        show(bGQ.countExam(), bGQ.countPassedExam(), bGQ.countNotRatedExam(),
             settings().bGQ_ExamSimulationCount, bGQ.countNotRatedExam());
        return;
    }
    iconRemainingExamCount->setVisible(isLimited);
    lblRemainingExamCount->setVisible(isLimited);
    if (edition().ownLook && grpNotAnswered)
        grpNotAnswered->setVisible(false);
    // Converting a number that is not finite to int is undefined, so the limit is tested first.
    // These exams have no unrated ones, hence the 0.
    show(exams.countExam(), exams.countPassedExam(), 0, settings().generalExamSimulationCount,
         isLimited ? int(exams.countRemainingExam()) : 0);
}

/// Once for each such exam, on whichever device the student is.
void TheoryStatistic::showFailedExamMessageBox()
{
    // This runs later than the constructor, so the condition is asked at the time of showing.
    if (!showForcedExam())
        return;
    const auto exam = SessionData::examSimulationStatistic().lastForcedExam();
    // The answer comes after this method has returned, so the function for it holds a copy of the
    // id.
    const QString id = exam->examSimulationId;
    if (exam->result() != Enum::EXAMRESULT_NotPassed || settings().studentForcedExamFailedShowMessage == id)
        return;
    // The id is stored only when the student confirms. Until then the same exam brings the message
    // up again with the next TheoryStatistic that is made.
    screen().showMessage({.message = getText(u"Setting.ForcedExamFailed.Popup.Message"_s),
                          .ok = [id] { settings().setStudentForcedExamFailedShowMessage(id); }});
}

#include "moc_TheoryStatistic.cpp"
