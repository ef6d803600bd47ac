#pragma once

#include "ContinueDefaultButton.h"
#include "DarkInfoButton.h"
#include "InfoButton.h"
#include "MultipleChoiceAnswer.h"
#include "PerceptionStateButton.h"
#include "SkinnedComponent.h"
#include "VariationBar.h"

#include <chrono>
#include <optional>

class PerceptionQuestion;
class PerceptionQuestionContainer;

/// Asks one perception question of the menu and the one that may follow it. Each shows its picture for a
/// moment and then asks what the student has seen.
class PerceptionQuestionView : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(ISimpleQuestionContainer *questions READ questions CONSTANT)
    /// The picture is in sight for its moment.
    OBSERVABLE(bool, isLooking, IsLooking, false)
    /// That moment is over, or there is no picture.
    OBSERVABLE(bool, isAsking, IsAsking, false, sayQuestion())
    /// The question has a second one behind it.
    OBSERVABLE(bool, hasSubQuestion, HasSubQuestion, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    static ISimpleQuestionContainer *questions();

protected:
    void componentComplete() override;
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;

    SkinPart<QQuickItem> lblQuestion{this, "lblQuestion", SkinPartBase::Required};
    SkinPart<VariationBar> variationOverlay{this, "variationOverlay", SkinPartBase::Required};
    SkinPart<MultipleChoiceAnswer> mcAnswer1{this, "mcAnswer1", SkinPartBase::Required};
    SkinPart<MultipleChoiceAnswer> mcAnswer2{this, "mcAnswer2", SkinPartBase::Required};
    SkinPart<ContinueDefaultButton> btnContinue{this, "btnContinue", SkinPartBase::Required};
    SkinPart<DarkInfoButton> btnFeedbackInfo{this, "btnFeedbackInfo", SkinPartBase::Required};
    SkinPart<InfoButton> btnStatusInfo{this, "btnStatusInfo", SkinPartBase::Required};
    SkinPart<PerceptionStateButton> btnMainQuestion{this, "btnMainQuestion", SkinPartBase::Required};
    SkinPart<PerceptionStateButton> btnSubQuestion{this, "btnSubQuestion", SkinPartBase::Required};

private:
    std::shared_ptr<PerceptionQuestion> currentQuestion() const;
    void updateDisplay();
    void showState(PerceptionStateButton *button, const PerceptionQuestion &question) const;
    void startLook(bool hasPicture);
    void endLook();
    void sayQuestion();
    void goOn();

    std::shared_ptr<PerceptionQuestion> m_mainQuestion;
    /// The one whose ticks are on the screen.
    std::shared_ptr<PerceptionQuestion> m_shownQuestion;
    /// The last one whose picture had its moment.
    std::shared_ptr<PerceptionQuestion> m_seenQuestion;
    std::optional<std::chrono::milliseconds> m_lastStep;
    bool m_isComplete = false;
};
