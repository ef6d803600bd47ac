#pragma once

#include <array>

#include "DarkInfoButton.h"
#include "IQuestionContainer.h"
#include "SelfAssessmentButton.h"

class OpenQuestionVariant;

/// Shows the points that students gave their answer to an open question of the exam, and lets them choose
/// others.
class SelfAssessmentControl : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(IQuestionContainer *questions READ questions CONSTANT)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// Always the running exam.
    IQuestionContainer *questions() const;

    /// The student gives the answer in sight the points of the button; null only takes the choice away.
    void selectButton(SelfAssessmentButton *button);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    using Points = SkinPart<SelfAssessmentButton>;
    static constexpr auto Required = SkinPartBase::Required;

    std::array<Points, 6> btnPoints{{{this, "btnPoints0", Required},
                                     {this, "btnPoints1", Required},
                                     {this, "btnPoints2", Required},
                                     {this, "btnPoints3", Required},
                                     {this, "btnPoints4", Required},
                                     {this, "btnPoints5", Required}}};
    SkinPart<DarkInfoButton> btnInfo{this, "btnInfo", Required};

private:
    /// The answer in sight; null while the exam runs, and for a question that is not open.
    OpenQuestionVariant *answer() const;
    bool canRate() const;
    void showRating();
    void mark(const SelfAssessmentButton *button);
};
