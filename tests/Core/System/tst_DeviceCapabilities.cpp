/*
 * Checks what is derived from a description of the device: tablet or phone, known phones with a
 * notch, the operating system and the list of device information. The tests write to the static
 * DeviceCapabilities::device and then ask static functions, so they need no real hardware. Because
 * that description is shared, cleanup() empties it after each test.
 */
#include <QTest>

#include "DeviceCapabilities.h"
#include "TestApplication.h"

using namespace Qt::StringLiterals;

class TestDeviceCapabilities : public QObject
{
    Q_OBJECT

private slots:
    void cleanup() { DeviceCapabilities::device = {}; }

    void tellsTabletsFromPhones_data()
    {
        QTest::addColumn<QString>("system");
        QTest::addColumn<QSize>("screen");
        QTest::addColumn<bool>("isTablet");
        // At 100 dots per inch the longer side is 680 / 100 = 6.8 inches, and the limit itself
        // still counts as a tablet.
        QTest::newRow("exactly 6.8 inches") << u"Android 13"_s << QSize(400, 680) << true;
        QTest::newRow("on its side") << u"Android 13"_s << QSize(680, 400) << true;
        // The side of 6.79 inches decides. The diagonal would be about 9.6 inches and would make
        // this a tablet.
        QTest::newRow("a little shorter") << u"Android 13"_s << QSize(679, 679) << false;
        // Its longer side is just 4 inches, so here the system decides and not the size.
        QTest::newRow("any iPad") << u"iPadOS 16"_s << QSize(300, 400) << true;
        // A default QSize is invalid, and the device then counts as a phone.
        QTest::newRow("no screen yet") << u"Android 13"_s << QSize() << false;
    }
    void tellsTabletsFromPhones()
    {
        QFETCH(QString, system);
        QFETCH(QSize, screen);
        DeviceCapabilities::device = {.operatingSystem = system, .screen = screen, .dotsPerInch = 100};
        QTEST(DeviceCapabilities::isTablet(), "isTablet");
        QCOMPARE(DeviceCapabilities::isPhone(), !DeviceCapabilities::isTablet());
    }

    void knowsPhonesWithANotch_data()
    {
        QTest::addColumn<QString>("system");
        QTest::addColumn<QSize>("screen");
        QTest::addColumn<QSize>("stage");
        QTest::addColumn<int>("expected");
        // The screen size matches no phone, so the result can come from the stage alone.
        QTest::newRow("by the stage")
            << u"iOS 16"_s << QSize(1, 1) << QSize(1125, 2436) << int(DeviceCapabilities::DEVICE_IPhoneX);
        // Without a valid stage the screen is used. It lies on its side here, which must not
        // matter.
        QTest::newRow("by the screen before the window is open")
            << u"iOS 16"_s << QSize(1792, 828) << QSize() << int(DeviceCapabilities::DEVICE_IPhoneXr);
        QTest::newRow("other size") << u"iOS 16"_s << QSize(750, 1334) << QSize()
                                    << int(DeviceCapabilities::DEVICE_Generic);
        QTest::newRow("other system")
            << u"Android 13"_s << QSize(1125, 2436) << QSize() << int(DeviceCapabilities::DEVICE_Generic);
    }
    void knowsPhonesWithANotch()
    {
        QFETCH(QString, system);
        QFETCH(QSize, screen);
        QFETCH(QSize, stage);
        DeviceCapabilities::device = {.operatingSystem = system, .screen = screen, .stage = stage};
        QTEST(int(DeviceCapabilities::deviceType()), "expected");
    }

    void letsADesktopStandInForAPhone()
    {
        QVERIFY(!VarnApplication::isAndroid());
        QVERIFY(!VarnApplication::isDeviceSimulator());
        // The description now claims Android while the program runs on a desktop, and this
        // contradiction is what makes it a simulator.
        DeviceCapabilities::device.operatingSystem = u"Android 13"_s;
        QVERIFY(VarnApplication::isAndroid());
        QVERIFY(!VarnApplication::isIOS());
        QVERIFY(VarnApplication::isDeviceSimulator());
    }

    void describesTheDevice()
    {
        const TestApplication application;
        const auto names = [&application] {
            QStringList result;
            for (const auto &[name, value] : application.deviceInformation())
                result += name;
            return result;
        };
        DeviceCapabilities::device.screen = QSize(1920, 1080);
        // A known screen is not enough: the stage entries appear once the stage has a size.
        QVERIFY(!names().contains(u"StageWidth"_s));
        DeviceCapabilities::device.stage = QSize(1024, 768);
        QCOMPARE(names().first(), u"OS"_s);
        QCOMPARE(application.deviceInformation().last(), std::pair(u"StageHeight"_s, u"768"_s));
    }
};

QTEST_GUILESS_MAIN(TestDeviceCapabilities)
#include "tst_DeviceCapabilities.moc"
