#pragma once

#include "MobileApplication.h"
#include "NativeVideo.h"

/// The program of this edition. Started with another edition's configuration, it wears what all share.
class WheelhouseAndroid : public MobileApplication
{
    Q_OBJECT

public:
    using MobileApplication::MobileApplication;

    QString videoAssetType() const override;

protected:
    std::unique_ptr<ILayout> createDesktopLayout() override;
    std::unique_ptr<ILayout> createTabletLayout() override;
    std::unique_ptr<ILayout> createSmartphoneLayout() override;

private:
    NativeVideo m_nativeVideo;
};
