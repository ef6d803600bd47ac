/*
 * Keeps a pointer to the current application object and answers questions about the platform from
 * the system name in DeviceCapabilities::device. The platform tests are static and need no
 * application object, while instance() throws as long as none is registered. Deferred calls go
 * straight on to the FrameClock, and deviceInformation() gathers device, screen and build facts as
 * ordered pairs of text.
 */
#include "VarnApplication.h"

#include "DeviceCapabilities.h"

#include <stdexcept>
#include <utility>

using namespace Qt::StringLiterals;

namespace {

VarnApplication *s_instance = nullptr;

// Compares only the start and ignores case, so "mac" matches a name such as "macOS 14".
bool systemBeginsWith(QLatin1String name)
{
    return DeviceCapabilities::device.operatingSystem.startsWith(name, Qt::CaseInsensitive);
}

QString flag(bool value)
{
    return value ? u"true"_s : u"false"_s;
}

} // namespace

VarnApplication::VarnApplication(QObject *parent) : QObject(parent)
{
    s_instance = this;
}

VarnApplication::~VarnApplication()
{
    // An object built later has taken over the pointer, and destroying the earlier one must not
    // clear it.
    if (s_instance == this)
        s_instance = nullptr;
}

bool VarnApplication::isInitialized()
{
    return s_instance != nullptr;
}

VarnApplication &VarnApplication::instance()
{
    if (!s_instance)
        throw std::logic_error("Application instance not initialized!");
    return *s_instance;
}

bool VarnApplication::isMacOS()
{
    return systemBeginsWith("mac"_L1);
}

bool VarnApplication::isWindow()
{
    return systemBeginsWith("win"_L1);
}

bool VarnApplication::isIOS()
{
    return systemBeginsWith("ios"_L1) || systemBeginsWith("ipad"_L1);
}

bool VarnApplication::isAndroid()
{
    return systemBeginsWith("android"_L1);
}

bool VarnApplication::isDeviceSimulator()
{
    // True when the named system is a mobile one but differs from what Qt reports for the running
    // machine, for example "iOS 17" against "macOS 14".
    return (isIOS() || isAndroid()) &&
           DeviceCapabilities::device.operatingSystem != QSysInfo::prettyProductName();
}

bool VarnApplication::isDebugBuild()
{
#ifdef QT_NO_DEBUG
    return false;
#else
    return true;
#endif
}

QList<std::pair<QString, QString>> VarnApplication::deviceInformation() const
{
    const Device &device = DeviceCapabilities::device;
    QList<std::pair<QString, QString>> information{
        {u"OS"_s, device.operatingSystem},
        {u"CPU"_s, QSysInfo::currentCpuArchitecture()},
        {u"TouchscreenType"_s, device.hasTouchscreen ? u"finger"_s : u"none"_s},
        {u"PlayerType"_s, u"Qt"_s},
        {u"PlatformVersion"_s, QString::fromLatin1(qVersion())},
        {u"IsDebugger"_s, flag(isDebugBuild())},
        {u"PixelAspectRatio"_s, u"1"_s},
        {u"ScreenResolutionX"_s, QString::number(device.screen.width())},
        {u"ScreenResolutionY"_s, QString::number(device.screen.height())},
        {u"ScreenDPI"_s, QString::number(device.dotsPerInch)},
    };
    // A stage whose width or height is zero or less counts as empty, and then both entries are
    // left out.
    if (!device.stage.isEmpty()) {
        information.append({u"StageWidth"_s, QString::number(device.stage.width())});
        information.append({u"StageHeight"_s, QString::number(device.stage.height())});
    }
    return information;
}

void VarnApplication::callInXFrames(double frames, const QObject *context, FrameClock::Call call)
{
    FrameClock::instance().callInFrames(frames, context, std::move(call));
}

void VarnApplication::callInXSeconds(double seconds, const QObject *context, FrameClock::Call call)
{
    FrameClock::instance().callInSeconds(seconds, context, std::move(call));
}

#include "moc_VarnApplication.cpp"
