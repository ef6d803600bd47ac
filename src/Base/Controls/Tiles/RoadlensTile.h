#pragma once

#include "PercentageDisplayBase.h"
#include "TileBase.h"

/// Leads to the driving-video trainer and shows how far the student has come in it.
class RoadlensTile : public TileBase
{
    Q_OBJECT
    /// The device keeps none: without the service there may be nothing to show.
    OBSERVABLE(bool, hasFigures, HasFigures, false)
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<PercentageDisplayBase> progressRing{this, "progressRing", SkinPartBase::Required};
    SkinPart<QQuickItem> lblProgress{this, "lblProgress", SkinPartBase::Required};
    SkinPart<QQuickItem> lblPassedTwice{this, "lblPassedTwice", SkinPartBase::Required};
    SkinPart<QQuickItem> lblPassedOnce{this, "lblPassedOnce", SkinPartBase::Required};
    SkinPart<QQuickItem> lblNeverPassed{this, "lblNeverPassed", SkinPartBase::Required};

private:
    void onStatusChange();
    void showExams();
};
