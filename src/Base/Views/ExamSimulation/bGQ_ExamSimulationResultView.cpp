#include "bGQ_ExamSimulationResultView.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

namespace {

QPointer<bGQ_ExamSimulationResultView> latestDriverResult;

QString orNone(double points)
{
    return qIsNaN(points) ? u"-"_s : StringUtil::fromNumber(points);
}

} // namespace

bGQ_ExamSimulationResultView::bGQ_ExamSimulationResultView(QQuickItem *parent)
    : SkinnedComponent(parent), m_exam(SessionData::practiceData().examData())
{
    latestDriverResult = this;
    const auto result =
        m_exam && m_exam->exam() ? BGQExamSimulationResult::fromPracticeData(*m_exam) : std::nullopt;
    if (result)
        m_result = *result;
    else
        m_result.hasUnratedOpenQuestions = true;
}

bGQ_ExamSimulationResultView *bGQ_ExamSimulationResultView::instance()
{
    return latestDriverResult;
}

QString bGQ_ExamSimulationResultView::singleChoicePoints() const
{
    return StringUtil::fromNumber(m_result.singleChoicePoints);
}

QString bGQ_ExamSimulationResultView::openPoints() const
{
    return orNone(m_result.hasStudentRating ? m_result.openPoints : qQNaN());
}

QString bGQ_ExamSimulationResultView::pointSum() const
{
    return ofTotal(m_result.points());
}

QString bGQ_ExamSimulationResultView::instructorOpenPoints() const
{
    return orNone(m_result.instructorOpenPoints);
}

QString bGQ_ExamSimulationResultView::instructorPointSum() const
{
    return ofTotal(m_result.instructorPoints());
}

bool bGQ_ExamSimulationResultView::isEnough(double points) const
{
    return m_result.totalPoints() > 0 && points >= m_result.totalPoints() / 2;
}

QString bGQ_ExamSimulationResultView::ofTotal(double points) const
{
    return qIsNaN(points) ? u"-"_s : orNone(points) + u" / "_s + orNone(m_result.totalPoints());
}

QString bGQ_ExamSimulationResultView::currentSkinState() const
{
    // Where no answer waits for points, the verdict is there.
    const QString state = m_result.hasUnratedOpenQuestions ? u"normal"_s : u"rated"_s;
    return qIsNaN(m_result.instructorOpenPoints) ? state : state + u"WithInstructor"_s;
}

void bGQ_ExamSimulationResultView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    const auto explain = [this](PushButton *button, const QString &key) {
        connect(button, &PushButton::clicked, this, [key] { showMessage(getText(key)); });
    };
    onClick(part, btnSelfRating, [this] { startReview(Enum::REVIEW_Rating); });
    onClick(part, btnShowExam, [this] { startReview(Enum::REVIEW_All); });
    if (part == infoButton)
        explain(infoButton, u"BGQExamResult.HintSelfRating"_s);
    else if (part == feedbackinfoButton)
        explain(feedbackinfoButton, u"BGQExamResult.HintExamFeedback"_s);
    else if (part == feedbackInstinfoButton)
        explain(feedbackInstinfoButton, u"BGQExamResult.HintInstExamFeedback"_s);
}

void bGQ_ExamSimulationResultView::enterScreen()
{
    SkinnedComponent::enterScreen();
    if (!skin())
        return;
    subscribe(&Texts::instance(), &Texts::changed, this, &bGQ_ExamSimulationResultView::showCounts);
    if (decoRightImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program,
                                                     u"decoExamSimulationResult.jpg"_s, decoRightImage);
    }
    showCounts();
}

void bGQ_ExamSimulationResultView::leaveScreen()
{
    SkinnedComponent::leaveScreen();
    if (decoRightImage)
        ImageCacheManager::instance().clearImage(decoRightImage);
}

void bGQ_ExamSimulationResultView::showCounts()
{
    const int correct = m_result.singleChoiceCorrectCount;
    const int wrong = m_result.singleChoiceWrongCount;
    const int open = m_result.openAnsweredCount;
    const int answered = correct + wrong + open;
    const int total = answered + m_result.openNotAnsweredCount + m_result.singleChoiceNotAnsweredCount;
    writeLabel(statisticResultBar->lblQuestions, getText(u"Common.Questions"_s));
    writeLabel(statisticResultBar->lblQuestionCount,
               QString::number(answered) + u'/' + QString::number(total));
    writeLabel(statisticResultBar->lblCorrectCount, QString::number(correct));
    writeLabel(statisticResultBar->lblWrongCount, QString::number(wrong));
    writeLabel(statisticResultBar->lblOpenAnsweredCount, QString::number(open));
    PercentageDisplayBase *bar = statisticResultBar->flashCardPercentage;
    bar->setCorrectPercentage(100.0 * correct / total);
    bar->setWrongPercentage(100.0 * wrong / total);
    bar->setOpenPercentage(100.0 * open / total);
}

void bGQ_ExamSimulationResultView::startReview(int reviewMode)
{
    // A second tap would begin it twice.
    if (!m_exam || !status().isAt(Screen::ExamResult))
        return;
    m_exam->startReview();
    ExamSimulationContainer &exam = SessionData::examSimulation();
    exam.initialize(Enum::PRACTICE_bGQ_ExamSimulationReview);
    exam.setReviewMode(reviewMode);
    exam.startbGQExam(m_exam, {.switchTo = true});
}

#include "moc_bGQ_ExamSimulationResultView.cpp"
