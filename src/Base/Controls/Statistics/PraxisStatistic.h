#pragma once

#include "PercentageDisplayBase.h"
#include "PushButton.h"

/// Opens a practical trainer and shows how far the student has come in it.
class PraxisStatistic : public PushButton
{
    Q_OBJECT
    /// Percent; NaN leaves what was shown before.
    OBSERVABLE(double, percentage, Percentage, qQNaN(), updatePercentage())
    QML_ELEMENT

public:
    using PushButton::PushButton;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<PercentageDisplayBase> percentageDisplay{this, "percentageDisplay", SkinPartBase::Required};
    SkinPart<QQuickItem> percentageText{this, "percentageText"};

private:
    void updatePercentage();
};
