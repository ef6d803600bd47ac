#pragma once

#include "ApplicationLayoutBase.h"

/// The tablet design that all editions share.
class TabletLayout : public ApplicationLayoutBase
{
public:
    using ApplicationLayoutBase::ApplicationLayoutBase;

    double layoutWidth() const override { return 1064; }
    bool isPossible() const override;

protected:
    /// The screen's dots per inch.
    virtual double screenDensity() const;

    void updateSparkSkinsAndStyleDefinitions() override;
    void updateControlSkins() override;
    void updateViewSkins() override;
};
