#pragma once

#include "FailsafeImage.h"
#include "SkinnedComponent.h"

/// The screen on which the student chooses a question sheet and practises it.
class PracticeByQuestionnaireView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblSubtitle{this, "lblSubtitle"};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};

private:
    void updateTexts();
};
