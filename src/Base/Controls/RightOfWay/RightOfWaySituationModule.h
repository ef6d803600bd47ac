#pragma once

#include "SWFSymbol.h"
#include "SkinnedComponent.h"

class Vehicle;

/// Practises the right of way: the student taps the vehicles at a crossroad in the order in which they may
/// drive.
class RightOfWaySituationModule : public SkinnedComponent
{
    Q_OBJECT
    /// The number of the situation, from 1.
    OBSERVABLE(int, position, Position, 1, initializeSituation())
    Q_PROPERTY(int total READ total CONSTANT)
    /// After a wrong tap, until the next right one.
    OBSERVABLE(bool, isRightOfWayViolated, IsRightOfWayViolated, false)
    OBSERVABLE(int, vehicleCount, VehicleCount, 0)
    /// The order of the vehicle that may drive next; beyond the last one when all have.
    OBSERVABLE(int, currentStep, CurrentStep, 1)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    int total() const;

    Q_INVOKABLE void backward();
    Q_INVOKABLE void forward();

protected:
    void enterScreen() override;
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> imgBackground{this, "imgBackground", SkinPartBase::Required};
    SkinPart<SWFSymbol> imgOverlay{this, "imgOverlay", SkinPartBase::Required};
    SkinPart<QQuickItem> pnlArrows{this, "pnlArrows", SkinPartBase::Required};
    SkinPart<QQuickItem> pnlVehicles{this, "pnlVehicles", SkinPartBase::Required};

private:
    void initializeSituation();
    void onVehicleClick(Vehicle *vehicle);

    bool m_animationRunning = false;
};
