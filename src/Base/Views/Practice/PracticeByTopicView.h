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

    /// What the title and the subtitle are named after.
    virtual QString textName() const { return QStringLiteral("PracticeByTopic"); }
    virtual QString decoImageName() const;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblSubtitle{this, "lblSubtitle"};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<TouchButton> btnInfo{this, "btnInfo"};

private:
    void updateTexts();
    static void showInfo();
};
