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
        QTest::addColumn<QSize>("window");
        QTest::addColumn<double>("pixelRatio");
        // left, right, bottom, bottom bar, progress, stage height, feedback
        QTest::addColumn<QList<double>>("expected");
        QTest::newRow("X") << QSize(812, 375) << 3.0 << QList<double>{70, 70, 0, 75, 210, 22, 40};
        QTest::newRow("Xr") << QSize(896, 414) << 2.0 << QList<double>{70, 70, 66, 75, 210, 33, 40};
        QTest::newRow("12 Pro Max") << QSize(926, 428) << 3.0 << QList<double>{90, 90, 0, 15, 120, 0, 40};
        QTest::newRow("any other") << QSize(667, 375) << 2.0 << QList<double>{0, 0, 0, 15, 120, 0, 0};
    }
    void makesRoomForTheNotch()
    {
        struct : TestApplication
        {
            double scaleFactor() const override { return 0.5; }
        } application;
        QFETCH(QSize, window);
        QFETCH(double, pixelRatio);
        DeviceCapabilities::device = {
            .operatingSystem = u"iOS 16"_s, .pixelRatio = pixelRatio, .stage = window};
        const QList<double> corrections{
            double(DeviceCustomization::viewerAreaLeft()),    double(DeviceCustomization::viewerAreaRight()),
            DeviceCustomization::viewerAreaBottom(),          double(DeviceCustomization::bottomBarHeight()),
            double(DeviceCustomization::progressHeight()),    DeviceCustomization::stageHeightCorrection(),
            double(DeviceCustomization::feedbackCorrection())};
        QTEST(corrections, "expected");
    }
};

QTEST_GUILESS_MAIN(TestDeviceCustomization)
#include "tst_DeviceCustomization.moc"
