#include <QTest>

#include "DeviceCapabilities.h"
#include "DeviceCustomization.h"
#include "TestApplication.h"

using namespace Qt::StringLiterals;

class TestDeviceCustomization : public QObject
{
    Q_OBJECT

private slots:
    void cleanup() { DeviceCapabilities::device = {}; }

    void makesRoomForTheNotch_data()
    {
        QTest::addColumn<int>("height");
        // left, right, bottom, bottom bar, progress, stage height, feedback
        QTest::addColumn<QList<double>>("expected");
        QTest::newRow("X") << 2436 << QList<double>{70, 70, 0, 75, 210, 66, 40};
        QTest::newRow("Xr") << 1792 << QList<double>{70, 70, 132, 75, 210, 66, 40};
        QTest::newRow("12 Pro Max") << 2778 << QList<double>{90, 90, 0, 15, 120, 0, 40};
        QTest::newRow("any other") << 1334 << QList<double>{0, 0, 0, 15, 120, 0, 0};
    }
    void makesRoomForTheNotch()
    {
        struct : TestApplication
        {
            double scaleFactor() const override { return 0.5; }
        } application;
        QFETCH(int, height);
        DeviceCapabilities::device = {.operatingSystem = u"iOS 16"_s, .stage = QSize(800, height)};
        const QList<double> corrections{double(DeviceCustomization::viewerAreaLeft()),
                                        double(DeviceCustomization::viewerAreaRigtht()),
                                        DeviceCustomization::viewerAreaBottom(),
                                        double(DeviceCustomization::bottomBarHeight()),
                                        double(DeviceCustomization::progressHeight()),
                                        double(DeviceCustomization::stageHeightCorrection()),
                                        double(DeviceCustomization::feedbackCorrection())};
        QTEST(corrections, "expected");
    }
};

QTEST_GUILESS_MAIN(TestDeviceCustomization)
#include "tst_DeviceCustomization.moc"
