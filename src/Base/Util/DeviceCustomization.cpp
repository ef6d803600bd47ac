/*
 * Looks up layout corrections by device type and hands them out one value at a time. Nothing is
 * cached: corrections() runs again for each value, and devices without a case of their own get the
 * defaults of the struct.
 */
#include "DeviceCustomization.h"

#include "DeviceCapabilities.h"
#include "VarnApplication.h"

namespace {

// The lists in corrections() fill these fields by position, so a new field belongs at the end.
struct Corrections
{
    int viewerAreaSide = 0;
    int bottomBarHeight = 15;
    int progressHeight = 120;
    /// In pixels of the screen.
    int stageHeight = 0;
    int feedback = 0;
};

Corrections corrections()
{
    switch (DeviceCapabilities::deviceType()) {
    case DeviceCapabilities::DEVICE_IPhoneX:
    case DeviceCapabilities::DEVICE_IPhoneXr:
    case DeviceCapabilities::DEVICE_IPhone12:
    case DeviceCapabilities::DEVICE_IPhone12_Mini:
        return {70, 75, 210, 66, 40};
    case DeviceCapabilities::DEVICE_IPhoneXs_Max:
    case DeviceCapabilities::DEVICE_IPhone12_ProMax:
        return {90, 15, 120, 0, 40};
    case DeviceCapabilities::DEVICE_Generic:
        break;
    }
    return {};
}

} // namespace

int DeviceCustomization::viewerAreaLeft()
{
    return corrections().viewerAreaSide;
}

int DeviceCustomization::viewerAreaRight()
{
    return corrections().viewerAreaSide;
}

double DeviceCustomization::viewerAreaBottom()
{
    // With a pixel ratio of 2 and a scale factor of 1.5, the 66 pixels become 33 and then 22.
    if (DeviceCapabilities::deviceType() != DeviceCapabilities::DEVICE_IPhoneXr)
        return 0;
    return stageHeightCorrection() / VarnApplication::instance().scaleFactor();
}

int DeviceCustomization::bottomBarHeight()
{
    return corrections().bottomBarHeight;
}

int DeviceCustomization::progressHeight()
{
    return corrections().progressHeight;
}

double DeviceCustomization::stageHeightCorrection()
{
    return corrections().stageHeight / DeviceCapabilities::device.pixelRatio;
}

int DeviceCustomization::feedbackCorrection()
{
    return corrections().feedback;
}
