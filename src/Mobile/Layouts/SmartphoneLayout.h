#pragma once

#include "ApplicationLayoutBase.h"

/// The phone design that all editions share. It fits every screen: its skins take the room that is there.
class SmartphoneLayout : public ApplicationLayoutBase
{
public:
    using ApplicationLayoutBase::ApplicationLayoutBase;

    double layoutWidth() const override { return 960; }
    double layoutHeight() const override { return 640; }
    double dividerLineWeight() const override { return 2; }
    double flashCardStatisticWidth() const override { return 12; }
    bool isPossible() const override { return true; }
    bool isSmartphoneLayout() const override { return true; }
    DynamicTitleWindow *createAlert() const override;
    DynamicTitleWindow *createPopUp() const override;
    QString getTileRenderer(const QString &command) const override;

protected:
    /// Without what a notch takes away.
    double stageHeight() const override;

    void updateSparkSkinsAndStyleDefinitions() override;
    void updateControlSkins() override;
    void updateViewSkins() override;
};
