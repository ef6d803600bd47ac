#pragma once

#include <QSize>
#include <QString>
#include <QSysInfo>

/// The device that the app runs on. The program fills in the screen; a start option or a test may have a
/// desktop stand in for another device.
struct Device
{
    QString operatingSystem = QSysInfo::prettyProductName();
    bool hasTouchscreen = false;
    /// In the window's units, like the stage: the app's window, empty until it is open.
    QSize screen;
    /// Pixels of the screen for each of these units.
    double pixelRatio = 1;
    double dotsPerInch = 0;
    QSize stage;
};

/// Tells tablets from phones, and the phones whose screen has a notch.
class DeviceCapabilities
{
public:
    static constexpr double TABLET_MINIMUM_INCHES = 6.8;

    enum DeviceType {
        DEVICE_Generic,
        DEVICE_IPhoneX,
        DEVICE_IPhoneXr,
        DEVICE_IPhoneXs_Max,
        DEVICE_IPhone12,
        DEVICE_IPhone12_Mini,
        DEVICE_IPhone12_ProMax
    };

    static inline Device device;

    static bool isiPad();
    /// The longer side of the screen decides, in either orientation.
    static bool isTablet();
    static bool isPhone() { return !isTablet(); }
    static DeviceType deviceType();
};
