#pragma once

#include <QList>
#include <QObject>
#include <QString>

#include <utility>

#include "FrameClock.h"

/// The application object: the platform tests, deferred calls, and what every part of the app may ask of the
/// running program without knowing its screens.
class VarnApplication : public QObject
{
    Q_OBJECT

public:
    explicit VarnApplication(QObject *parent = nullptr);
    ~VarnApplication() override;

    static bool isInitialized();

    /// The application object; throws std::logic_error while there is none.
    static VarnApplication &instance();

    /// The client type that every service request carries.
    virtual QString clientType() const = 0;
    virtual double scaleFactor() const = 0;
    virtual void showErrorMessage(const QString &message) = 0;
    /// The version of Android's programming interface; -1 on other platforms.
    virtual int androidAPILevel() const { return -1; }
    /// The kind of stream that the device plays, as the streaming service names it.
    virtual QString videoAssetType() const { return QStringLiteral("Desktop"); }

    virtual bool isNetworkReachable() const { return true; }
    /// Ends the process where the platform allows it.
    virtual void nativeExit() {}

    // The operating system, as DeviceCapabilities::device names it.
    static bool isMacOS();
    static bool isWindow();
    static bool isIOS();
    static bool isAndroid();
    /// A desktop stands in for a phone or tablet.
    static bool isDeviceSimulator();
    static bool isDebugBuild();

    /// What the service learns of the device: names and values in their order.
    virtual QList<std::pair<QString, QString>> deviceInformation() const;

    void callInXFrames(double frames, const QObject *context, FrameClock::Call call);
    void callInXSeconds(double seconds, const QObject *context, FrameClock::Call call);

signals:
    void scaleFactorChanged();
};
