#pragma once

#include <QColor>

#include "PercentageDisplayBase.h"
#include "SWFSymbol.h"
#include "SkinnedComponent.h"

class FlashCard;
class TopicTreeContainer;

/// How far the student is in the theory: the answered questions, the exam simulations, or both. Until the
/// basic practice begins, the result of an exam that the school demanded takes their place.
class TheoryStatistic : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(bool, showTheory, ShowTheory, false, updateStatistic())
    OBSERVABLE(bool, showExam, ShowExam, false, updateStatistic())
    /// Takes the questions from the product's topics.
    OBSERVABLE(bool, showTopics, ShowTopics, false, updateText())
    /// Takes the questions from the fields of knowledge.
    OBSERVABLE(bool, showPracticeByKnowledge, ShowPracticeByKnowledge, false, updateText())
    /// The colour for the result of the forced exam.
    OBSERVABLE(QColor, lblForcedExamResultColor, LblForcedExamResultColor, {})
    QML_ELEMENT

public:
    explicit TheoryStatistic(QQuickItem *parent = nullptr);

    /// There are results of forced exams, and the student has not begun the basic practice yet.
    static bool showForcedExam();

    // Others may write here what they counted themselves, while showTheory is off.
    SkinPart<QQuickItem> lblQuestions{this, "lblQuestions", SkinPartBase::Required};
    SkinPart<QQuickItem> lblQuestionCount{this, "lblQuestionCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectCount{this, "lblCorrectCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongCount{this, "lblWrongCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblOpenAnsweredCount{this, "lblOpenAnsweredCount"};
    SkinPart<QQuickItem> lblNotAnsweredCount{this, "lblNotAnsweredCount"};
    SkinPart<PercentageDisplayBase> flashCardPercentage{this, "flashCardPercentage", SkinPartBase::Required};

protected:
    QString currentSkinState() const override;
    void enterScreen() override;

    SkinPart<QQuickItem> grpNotAnswered{this, "grpNotAnswered"};
    SkinPart<QQuickItem> lblExamSimulations{this, "lblExamSimulations", SkinPartBase::Required};
    SkinPart<QQuickItem> lblExamSimulationCount{this, "lblExamSimulationCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectExamCount{this, "lblCorrectExamCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongExamCount{this, "lblWrongExamCount", SkinPartBase::Required};
    SkinPart<QQuickItem> iconRemainingExamCount{this, "iconRemainingExamCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblRemainingExamCount{this, "lblRemainingExamCount", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> examPercentage{this, "examPercentage", SkinPartBase::Required};
    SkinPart<QQuickItem> lblForcedExamPoints{this, "lblForcedExamPoints"};
    SkinPart<QQuickItem> lblForcedExamPointsReached{this, "lblForcedExamPointsReached"};
    SkinPart<QQuickItem> lblForcedExamQuestions{this, "lblForcedExamQuestions"};
    SkinPart<QQuickItem> lblForcedExamQuestionsCount{this, "lblForcedExamQuestionsCount"};
    SkinPart<QQuickItem> lblForcedExamResult{this, "lblForcedExamResult"};
    SkinPart<QQuickItem> lblForcedExamResultMotivation{this, "lblForcedExamResultMotivation"};
    SkinPart<SWFSymbol> resultSmiley{this, "resultSmiley"};
    SkinPart<SWFSymbol> resultSmileyMask{this, "resultSmileyMask"};

private:
    void updateStatistic();
    void updateText();
    void showForcedExamResult();
    void showQuestions();
    void showExams();
    static void showFailedExamMessageBox();

    /// Of the product at the time when the component was made.
    const FlashCard &m_flashCard;
    const TopicTreeContainer &m_topics;
};
