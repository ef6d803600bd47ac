#pragma once

#include "DataGroup.h"
#include "FeedbackTextArea.h"
#include "TouchButton.h"

/// Shows one question after the other of a questionnaire about the training. All answers are with
/// EvalManager.
class EvalQuestionView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;
    /// "none", "singleChoice", "multipleChoice", "radioTable" or "text".
    QString currentSkinState() const override;

    SkinPart<QQuickItem> lblPosition{this, "lblPosition", SkinPartBase::Required};
    SkinPart<QQuickItem> lblQuestion{this, "lblQuestion", SkinPartBase::Required};
    SkinPart<TouchButton> btnBack{this, "btnBack", SkinPartBase::Required};
    SkinPart<TouchButton> btnNext{this, "btnNext", SkinPartBase::Required};
    SkinPart<DataGroup> mcGroup{this, "mcGroup", SkinPartBase::Required};
    SkinPart<DataGroup> scGroup{this, "scGroup", SkinPartBase::Required};
    SkinPart<DataGroup> rtGroup{this, "rtGroup", SkinPartBase::Required};
    SkinPart<FeedbackTextArea> taComment{this, "taComment", SkinPartBase::Required};

private:
    void showQuestion();
    void keepComment();
    /// Also what an input method has not finished yet.
    void finishComment();
};
