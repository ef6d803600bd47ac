#pragma once

#include "SkinnablePopUpElement.h"
#include "VariationBar.h"

/// The picture of a question as large as the screen. The variant that is chosen here is the one of the screen
/// below, too.
class QuestionImagePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    OBSERVABLE(ISimpleQuestionContainer *, questions, Questions, nullptr)
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;
    explicit QuestionImagePopUpElement(ISimpleQuestionContainer *questions) { setQuestions(questions); }

    QString spokenTitle() const override;
    bool isFullscreen() const override { return true; }
    bool showCloseButton() const override;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<VariationBar> variationOverlay{this, "variationOverlay", SkinPartBase::Required};
};
