/*
 * Declares the component for the end of the whole path. It adds its own parts and picture to
 * GuidedStatusBase, which decides when updateTexts runs and how the path goes on.
 */
#pragma once

#include "GuidedStatusBase.h"

/// Congratulates on the whole path, and leads on to the training for the exam.
class GuidedFinishStatus : public GuidedStatusBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedStatusBase::GuidedStatusBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;
    QString decoImageName() const override;
    void updateTexts() override;

    SkinPart<QQuickItem> lblFinishTitle{this, "lblFinishTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblFinishSubtitle{this, "lblFinishSubtitle", SkinPartBase::Required};
    SkinPart<FailsafeImage> congratulationImage{this, "congratulationImage", SkinPartBase::Required};
    // Unlike the other parts here it is not Required, so a skin may leave it out.
    SkinPart<QQuickItem> lblContinueHint{this, "lblContinueHint"};
    SkinPart<TouchButton> btnContinueGuidedLearnpath{this, "btnContinueGuidedLearnpath",
                                                     SkinPartBase::Required};
};
