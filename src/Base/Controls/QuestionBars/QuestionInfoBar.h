#pragma once

#include "SkinnedComponent.h"

/// Says in the header which question of the practice is on the screen, and what it counts.
class QuestionInfoBar : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    static constexpr auto Required = SkinPartBase::Required;
    SkinPart<QQuickItem> lblClassInfo{this, "lblClassInfo", Required};
    SkinPart<QQuickItem> lblPosition{this, "lblPosition", Required};
    SkinPart<QQuickItem> lblPoints{this, "lblPoints", Required};
    SkinPart<QQuickItem> lblOfficialQuestionNumber{this, "lblOfficialQuestionNumber", Required};

private:
    Q_SLOT void updateText();
};
