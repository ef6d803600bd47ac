#pragma once

#include <QPointer>
#include <QQmlComponent>

#include "ExamSimulationResult.h"
#include "FailsafeImage.h"
#include "TouchButton.h"

struct ExamClassResult;

/// How the exam went, or the parts of it that are over, class by class. From here the student looks at the
/// questions again, or goes on with the next part.
class ExamSimulationResultView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit ExamSimulationResultView(QQuickItem *parent = nullptr);

    /// The one made last; null while there is none.
    static ExamSimulationResultView *instance();

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    static constexpr auto Required = SkinPartBase::Required;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", Required};
    SkinPart<QQuickItem> breadcrumb{this, "breadcrumb", Required};
    SkinPart<QQuickItem> lblSubtitle{this, "lblSubtitle", Required};
    SkinPart<QQuickItem> lblClass{this, "lblClass"};
    SkinPart<QQuickItem> lblQuestionCount{this, "lblQuestionCount", Required};
    SkinPart<QQuickItem> lblCorrect{this, "lblCorrect", Required};
    SkinPart<QQuickItem> lblWrong{this, "lblWrong", Required};
    SkinPart<QQuickItem> lblErrorPoints{this, "lblErrorPoints"};
    SkinPart<QQuickItem> lblPoints{this, "lblPoints"};
    SkinPart<QQuickItem> lblOverview{this, "lblOverview", Required};
    SkinPart<QQuickItem> cntClassResults{this, "cntClassResults", Required};
    SkinPart<QQmlComponent> fctClassResult{this, "fctClassResult", Required};
    SkinPart<QQuickItem> lblSummaryQuestionCount{this, "lblSummaryQuestionCount"};
    SkinPart<QQuickItem> lblSummaryCorrect{this, "lblSummaryCorrect"};
    SkinPart<QQuickItem> lblSummaryWrong{this, "lblSummaryWrong"};
    SkinPart<QQuickItem> lblSummaryErrorPoints{this, "lblSummaryErrorPoints"};
    SkinPart<QQuickItem> lblSummaryQuestionCountValue{this, "lblSummaryQuestionCountValue"};
    SkinPart<QQuickItem> lblSummaryCorrectValue{this, "lblSummaryCorrectValue"};
    SkinPart<QQuickItem> lblSummaryWrongValue{this, "lblSummaryWrongValue"};
    SkinPart<QQuickItem> lblSummaryErrorPointsValue{this, "lblSummaryErrorPointsValue"};
    SkinPart<QQuickItem> lblExplanationTitle{this, "lblExplanationTitle"};
    SkinPart<QQuickItem> lblExplanationCorrect{this, "lblExplanationCorrect"};
    SkinPart<QQuickItem> lblExplanationWrong{this, "lblExplanationWrong"};
    SkinPart<QQuickItem> lblExplanationUnanswered{this, "lblExplanationUnanswered"};
    SkinPart<QQuickItem> lblPointRule{this, "lblPointRule", Required};
    SkinPart<QQuickItem> lblContinue{this, "lblContinue", Required};
    SkinPart<FailsafeImage> decoRightImage{this, "decoRightImage"};
    SkinPart<TouchButton> btnShowQuestions{this, "btnShowQuestions", Required};
    SkinPart<TouchButton> btnContinue{this, "btnContinue", Required};

private:
    bool hasAdditionalParts() const;
    void showClassResults();
    void addClassResult(const ExamClassResult &result);
    void updateText();
    /// Offers to tell friends of the success, where there is a way to.
    void showCongratulation();
    void onShowQuestionsClick();
    void onContinue();
    /// Not after it has opened: a second tap would begin it twice. While it waits for its pictures, it can
    /// begin anew.
    bool canOpenExam() const;
    /// Opens the exam screen with the same exam, in place of this one.
    void openExam(double reviewMode);

    std::shared_ptr<PracticeData> m_exam;
    ExamSimulationResult m_result;
};
