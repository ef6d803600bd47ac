#pragma once

#include "FailsafeImage.h"
#include "SkinnedComponent.h"
#include "TouchButton.h"

/// The screen on which the student chooses a topic and practises its questions.
class PracticeByTopicView : public SkinnedComponent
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
    SkinPart<TouchButton> btnInfo{this, "btnInfo", SkinPartBase::Required};

private:
    void updateTexts();
    static void showInfo();
};
