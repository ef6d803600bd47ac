#include "ExamSimulationResultView.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationClassResult.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "ISocialManager.h"
#include "ImageCacheManager.h"
#include "PopUpStack.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "ShareBox.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Texts.h"
#include "WriteLabel.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

QPointer<ExamSimulationResultView> latestResult;

} // namespace

ExamSimulationResultView::ExamSimulationResultView(QQuickItem *parent)
    : SkinnedComponent(parent), m_exam(SessionData::practiceData().examData())
{
    latestResult = this;
    if (m_exam && m_exam->exam())
        m_result = ExamSimulationResult::fromPracticeData(*m_exam);
}

ExamSimulationResultView *ExamSimulationResultView::instance()
{
    return latestResult;
}

bool ExamSimulationResultView::hasAdditionalParts() const
{
    return m_exam && m_exam->exam() && m_exam->exam()->hasAdditionalParts();
}

QString ExamSimulationResultView::currentSkinState() const
{
    return hasAdditionalParts() ? u"intermediate"_s : u"finished"_s;
}

void ExamSimulationResultView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnShowQuestions, &ExamSimulationResultView::onShowQuestionsClick);
    onClick(part, btnContinue, &ExamSimulationResultView::onContinue);
}

void ExamSimulationResultView::enterScreen()
{
    SkinnedComponent::enterScreen();
    if (!skin())
        return;
    subscribe(&Texts::instance(), &Texts::changed, this, &ExamSimulationResultView::updateText);
    if (decoRightImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program,
                                                     u"decoExamSimulationResult.jpg"_s, decoRightImage);
    }
    showClassResults();
    updateText();
    if (edition().ownExamScreen && m_result.result() == Enum::EXAMRESULT_Passed)
        showCongratulation();
}

void ExamSimulationResultView::leaveScreen()
{
    SkinnedComponent::leaveScreen();
    if (decoRightImage)
        ImageCacheManager::instance().clearImage(decoRightImage);
}

void ExamSimulationResultView::showClassResults()
{
    qDeleteAll(cntClassResults->childItems());
    if (m_result.basicKnowledgeResult && !m_result.isOldMofa)
        addClassResult(*m_result.basicKnowledgeResult);
    for (const ExamClassResult &result : std::as_const(m_result.classResults))
        addClassResult(result);
    lblPointRule->setVisible(
        std::ranges::any_of(std::as_const(m_result.classResults), &ExamClassResult::hardQuestionsRule));
    lblContinue->setVisible(hasAdditionalParts());
}

void ExamSimulationResultView::addClassResult(const ExamClassResult &result)
{
    auto *box =
        qobject_cast<ExamSimulationClassResult *>(fctClassResult->create(fctClassResult->creationContext()));
    if (!box)
        return;
    box->setExamClassResult(result);
    box->setParent(cntClassResults);
    box->setParentItem(cntClassResults);
}

void ExamSimulationResultView::updateText()
{
    breadcrumb->setVisible(false);
    lblSubtitle->setVisible(false);
    const std::pair<QQuickItem *, QString> captions[] = {
        {lblTitle, u"State.Result"_s},
        {lblClass, u"ExamResult.Class"_s},
        {lblQuestionCount, u"Result.QuestionCount"_s},
        {lblCorrect, u"Result.Correct"_s},
        {lblWrong, u"Result.Wrong"_s},
        {lblErrorPoints, u"Result.ErrorPoints"_s},
        {lblPoints, u"Qustion.lblPoints"_s},
        {lblOverview, u"Result.Overview"_s},
        {lblSummaryQuestionCount, u"Result.QuestionCount"_s},
        {lblSummaryCorrect, u"Result.Correct"_s},
        {lblSummaryWrong, u"Result.Wrong"_s},
        {lblSummaryErrorPoints, u"Result.ErrorPoints"_s},
        {lblExplanationTitle, u"Result.Explanation"_s},
        {lblExplanationCorrect, u"LearningState.CorrectAnswered"_s},
        {lblExplanationWrong, u"LearningState.WrongAnswered"_s},
        {lblExplanationUnanswered, u"LearningState.Unanswered"_s},
        {lblPointRule, u"ExamResult.PointRule"_s},
    };
    for (const auto &[label, key] : captions)
        writeLabel(label, getText(key));
    btnShowQuestions->setLabel(getText(u"Command.ShowExam"_s));
    btnContinue->setLabel(getText(u"Command.ContinueExamSimulation"_s));

    // Of all classes above, whichever part they were taken in.
    writeLabel(lblSummaryQuestionCountValue,
               getText(u"Result.QuestionCountValue"_s, QString::number(m_result.answeredCount()),
                       QString::number(m_result.totalCount())));
    writeLabel(lblSummaryCorrectValue, QString::number(m_result.correctCount()));
    writeLabel(lblSummaryWrongValue, QString::number(m_result.wrongCount()));
    writeLabel(lblSummaryErrorPointsValue, StringUtil::fromNumber(m_result.wrongValueSum()));

    if (!hasAdditionalParts())
        return;
    QString next = getText(u"ExamResult.NextClasses"_s, m_exam->exam()->nextClasses());
    if (!m_result.baseClassesPassed)
        next += u' ' + getText(u"ExamResult.BaseClassFailed"_s);
    writeLabel(lblContinue, next);
}

void ExamSimulationResultView::showCongratulation()
{
    const QString link = settings().uriShare;
    if (link.isNull() || !status().social().isFacebookSupported())
        return;
    PopUpStack::instance().showPopUp(new ShareBox(
        getText(u"ExamResult.ShareYourSuccess"_s), getText(u"ExamResult.Congratulation"_s),
        StringUtil::fill(link, u"Facebook.Exam"_s, SessionData::stringTable().activeLanguageKey())));
}

void ExamSimulationResultView::onShowQuestionsClick()
{
    if (!canOpenExam())
        return;
    if (hasAdditionalParts())
        m_exam->exam()->returnToCompletedPart();
    else
        m_exam->startReview();
    openExam(Enum::REVIEW_All);
}

void ExamSimulationResultView::onContinue()
{
    if (!canOpenExam() || !hasAdditionalParts())
        return;
    m_exam->exam()->startNextPart();
    openExam(qQNaN());
}

bool ExamSimulationResultView::canOpenExam() const
{
    return m_exam && m_exam->exam() && status().isAt(Screen::ExamResult);
}

void ExamSimulationResultView::openExam(double reviewMode)
{
    SessionData::examSimulation().initialize(SessionData::examSimulation().practiceType());
    SessionData::examSimulation().setReviewMode(reviewMode);
    SessionData::examSimulation().startExam(m_exam, {.switchTo = true});
}

#include "moc_ExamSimulationResultView.cpp"
