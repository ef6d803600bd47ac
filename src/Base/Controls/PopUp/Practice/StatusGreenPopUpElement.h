#pragma once

#include <functional>

#include "FailsafeImage.h"
#include "PushButton.h"
#include "SkinnablePopUpElement.h"

/// Congratulates the student who has become ready for the exam.
class StatusGreenPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    /// Runs once the student goes on training, but not after a tap beside the window.
    Q_PROPERTY(std::function<void()> whenContinued READ whenContinued WRITE setWhenContinued)
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    std::function<void()> whenContinued() const { return m_whenContinued; }
    void setWhenContinued(const std::function<void()> &whenContinued) { m_whenContinued = whenContinued; }

    bool isAlert() const override { return !isFullscreen(); }
    bool isFullscreen() const override;
    double popUpLeft() const override { return 0; }
    double popUpRight() const override { return 0; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    static constexpr auto Required = SkinPartBase::Required;
    SkinPart<FailsafeImage> backgroundImage{this, "backgroundImage", Required};
    SkinPart<QQuickItem> lblCongratulations{this, "lblCongratulations", Required};
    SkinPart<QQuickItem> lblYouAre{this, "lblYouAre", Required};
    SkinPart<QQuickItem> lblExamReady{this, "lblExamReady", Required};
    SkinPart<PushButton> btnContinue{this, "btnContinue", Required};

private:
    void updateTexts();
    void onContinue();

    std::function<void()> m_whenContinued;
};
