#pragma once

#include "FailsafeImage.h"
#include "SkinnedComponent.h"

/// Thanks the student for the answers to a questionnaire.
class EvalAwardView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;

    SkinPart<FailsafeImage> decoImage{this, "decoImage", SkinPartBase::Required};
};
