/*
 * Classifies the device from the values in the static `device`, which must be filled in before the
 * answers mean anything.
 */
#include "DeviceCapabilities.h"

#include "VarnApplication.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

int longerSide(QSize size)
{
    return std::max(size.width(), size.height());
}

} // namespace

bool DeviceCapabilities::isiPad()
{
    return device.operatingSystem.contains("ipad"_L1, Qt::CaseInsensitive);
}

bool DeviceCapabilities::isTablet()
{
    // Without a known density the size cannot be told, and only an iPad counts as a tablet. At 160
    // dots per inch the limit is 1088 units.
    return isiPad() || (device.dotsPerInch > 0 &&
                        longerSide(device.screen) / device.dotsPerInch >= TABLET_MINIMUM_INCHES);
}

DeviceCapabilities::DeviceType DeviceCapabilities::deviceType()
{
    if (!VarnApplication::isIOS())
        return DEVICE_Generic;
    // The cases are in pixels: a longer side of 812 units at a ratio of 3 gives 2436.
    switch (longerSide((device.stage.isEmpty() ? device.screen : device.stage) * device.pixelRatio)) {
    case 1624:
    case 1792:
        return DEVICE_IPhoneXr;
    case 2340:
        return DEVICE_IPhone12_Mini;
    case 2436:
        return DEVICE_IPhoneX;
    case 2532:
        return DEVICE_IPhone12;
    case 2688:
        return DEVICE_IPhoneXs_Max;
    case 2778:
        return DEVICE_IPhone12_ProMax;
    default:
        return DEVICE_Generic;
    }
}
