/*
 * Declares the component for a step that is done. It takes its subtitle and picture from
 * GuidedStatusBase unchanged and adds only its labels and buttons.
 */
#pragma once

#include "GuidedStatusBase.h"

/// Congratulates on a step whose questions were all answered rightly, and leads on to the next.
class GuidedStepFinishStatus : public GuidedStatusBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedStatusBase::GuidedStatusBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void updateTexts() override;

    SkinPart<QQuickItem> lblFinishTitle{this, "lblFinishTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblFinishSubtitle{this, "lblFinishSubtitle", SkinPartBase::Required};
    // Both buttons are Required because updateTexts uses them without a null check.
    SkinPart<TouchButton> btnContinueGuidedLearnpath{this, "btnContinueGuidedLearnpath",
                                                     SkinPartBase::Required};
    SkinPart<TouchButton> btnFinishTrainMarkedQuestions{this, "btnFinishTrainMarkedQuestions",
                                                        SkinPartBase::Required};
};
