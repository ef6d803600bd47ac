#include "WheelhouseAndroid.h"

#include "Accessors.h"
#include "DesktopLayout.h"
#include "Edition.h"
#include "SettingContainer.h"
#include "SmartphoneLayoutMR.h"
#include "TabletLayoutMR.h"

using namespace Qt::StringLiterals;

QString WheelhouseAndroid::videoAssetType() const
{
    const bool usesNativeVideo = m_nativeVideo.isSupported() && settings().localUseNativeAndroidVideo();
    return usesNativeVideo ? MobileApplication::videoAssetType() : u"Android"_s;
}

std::unique_ptr<ILayout> WheelhouseAndroid::createDesktopLayout()
{
    if (edition().ownLook)
        return std::make_unique<DesktopLayout<TabletLayoutMR>>(window());
    return std::make_unique<DesktopLayout<>>(window());
}

std::unique_ptr<ILayout> WheelhouseAndroid::createTabletLayout()
{
    if (edition().ownLook)
        return std::make_unique<TabletLayoutMR>(window());
    return std::make_unique<TabletLayout>(window());
}

std::unique_ptr<ILayout> WheelhouseAndroid::createSmartphoneLayout()
{
    if (edition().ownLook)
        return std::make_unique<SmartphoneLayoutMR>(window());
    return std::make_unique<SmartphoneLayout>(window());
}

#include "moc_WheelhouseAndroid.cpp"
