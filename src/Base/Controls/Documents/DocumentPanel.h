#pragma once

#include <functional>

#include "FailsafeImage.h"
#include "TouchButton.h"

/// Base of the panels for the steps on the way to the exam: how far one is, and what the student can enter.
class DocumentPanel : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(bool, showDecoImage, ShowDecoImage, true)
    QML_ELEMENT
    QML_UNCREATABLE("Each step has a panel of its own")

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    /// Shows where the step stands. It is called only with a skin.
    virtual void update() = 0;
    virtual QString picture() const = 0;
    /// The key of the explanation.
    virtual QString infoKey() const = 0;
    /// Lets the student enter a day.
    virtual void chooseDate(const QDateTime &previous) const = 0;
    /// The day that was entered before.
    virtual QDateTime previousDate() const = 0;
    /// Takes back what was entered.
    virtual std::function<void()> revert() const = 0;

    SkinPart<FailsafeImage> decoImage{this, "decoImage", SkinPartBase::Required};
    SkinPart<QQuickItem> lblSubText{this, "lblSubText", SkinPartBase::Required};
    SkinPart<QQuickItem> feedbackSymbol{this, "feedbackSymbol", SkinPartBase::Required};
    SkinPart<TouchButton> btnInfo{this, "btnInfo", SkinPartBase::Required};
    SkinPart<TouchButton> btnMark{this, "btnMark", SkinPartBase::Required};
    SkinPart<TouchButton> btnChange{this, "btnChange", SkinPartBase::Required};

private:
    void refresh();
    void askForChange();
};
