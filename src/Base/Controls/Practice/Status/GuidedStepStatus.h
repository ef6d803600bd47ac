/*
 * Declares the component for the result of a step that still has wrong answers. It replaces the
 * subtitle of GuidedStatusBase and keeps its picture. Its parts form two groups, wrong and
 * correct, each with a percentage, a count and a bar, and updateTexts fills them all from the
 * path's figures.
 */
#pragma once

#include "GuidedStatusBase.h"
#include "PercentageDisplayBase.h"

/// The result of a step with questions that are still to be answered rightly. They can be practised at once.
class GuidedStepStatus : public GuidedStatusBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedStatusBase::GuidedStatusBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    QString subtitleKey() const override;
    void updateTexts() override;

    SkinPart<QQuickItem> lblResultTitle{this, "lblResultTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblResultSubtitle{this, "lblResultSubtitle", SkinPartBase::Required};
    SkinPart<TouchButton> btnTrainWrongQuestions{this, "btnTrainWrongQuestions", SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongAnsweredPercentage{this, "lblWrongAnsweredPercentage",
                                                    SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongAnsweredCount{this, "lblWrongAnsweredCount", SkinPartBase::Required};
    // A skin may leave out this bar and the one for the correct answers, so updateTexts checks
    // both for null.
    SkinPart<PercentageDisplayBase> wrongAnsweredDisplay{this, "wrongAnsweredDisplay"};
    SkinPart<QQuickItem> lblCorrectAnsweredPercentage{this, "lblCorrectAnsweredPercentage",
                                                      SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectAnsweredCount{this, "lblCorrectAnsweredCount", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> correctAnsweredDisplay{this, "correctAnsweredDisplay"};
    // Shown and hidden together with btnTrainMarkedQuestions.
    SkinPart<QQuickItem> dottedDivider{this, "dottedDivider", SkinPartBase::Required};
    SkinPart<TouchButton> btnTrainMarkedQuestions{this, "btnTrainMarkedQuestions", SkinPartBase::Required};
};
