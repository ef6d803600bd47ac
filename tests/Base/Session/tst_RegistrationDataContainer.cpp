/*
 * Checks how RegistrationDataContainer sums up what an account may choose from its products:
 * languages, licence classes and classes for professional drivers. Each row loads product elements
 * below a root that carries the date of the newest questions, compares the sums, then clears the
 * container and loads an empty account to see what remains.
 */
#include <QTest>

#include "Base/TestXml.h"
#include "RegistrationDataContainer.h"

using namespace Qt::StringLiterals;

class TestRegistrationDataContainer : public QObject
{
    Q_OBJECT

private slots:
    void theProductsSayWhatThereIsToChoose_data()
    {
        QTest::addColumn<QByteArray>("products");
        // Languages, licence classes, basic qualification, further training.
        QTest::addColumn<QList<int>>("numbers");
        QTest::addColumn<QString>("licenceClasses");
        QTest::addColumn<QString>("driverClasses");
        QTest::addColumn<bool>("isOnlyDrillmark");
        // Typed parameters let the rows write {} for an empty string or list.
        const auto row = [](const char *name, const QByteArray &products, const QList<int> &numbers,
                            const QString &classes, const QString &driverClasses, bool isOnlyDrillmark) {
            QTest::newRow(name) << products << numbers << classes << driverClasses << isOnlyDrillmark;
        };
        row("none", "", {0, 0, 0, 0}, {}, {}, true);
        // The languages give 2, not 1 + 2, whereas the classes add up to 3. C is in both products
        // but listed once, in the order of first appearance.
        row("languages count once, classes add up",
            "<P ProductId='1' LicenseClasses='B/BE;C' MaxChoosableClasses='1' MaxChoosableForeignLanguages='1'/>"
            "<Q ProductId='2' LicenseClasses='C;A' MaxChoosableClasses='2' MaxChoosableForeignLanguages='2'/>",
            {2, 3, 0, 0}, u"B BE C A"_s, {}, false);
        // The four classes allowed do not count, because the product names none to choose from.
        row("without classes", "<P MaxChoosableClasses='4' MaxChoosableForeignLanguages='2'/>", {2, 0, 0, 0}, {}, {},
            true);
        // Products 24 and 27 count as basic qualification, 1 + 2 = 3, and their classes stay out
        // of the ordinary list. Product 25 sets no maximum, so further training stays 0.
        row("professional drivers",
            "<P ProductId='24' LicenseClasses='X' MaxChoosableClasses='1'/>"
            "<P ProductId='27' LicenseClasses='Y' MaxChoosableClasses='2'/>"
            "<P ProductId='25' LicenseClasses='Z'/>",
            {0, 0, 3, 0}, {}, u"X Y"_s, false);
    }
    void theProductsSayWhatThereIsToChoose()
    {
        QFETCH(QByteArray, products);
        RegistrationDataContainer data;
        data.loadAccountProductsFromXML(TestXml("<Any NewestQMVDate='31.12.2024 10:30'>" + products + "</Any>"));
        const QList<int> numbers{data.maxChoosableForeignLanguages(), data.maxChoosableClasses(),
                                 data.maxChoosableBGQClasses(), data.maxChoosableBKFClasses()};
        QTEST(numbers, "numbers");
        QTEST(data.licenseClasses().join(u' '), "licenceClasses");
        QTEST(data.licenseBGQClasses().join(u' '), "driverClasses");
        QTEST(data.isOnlyDrillmark(), "isOnlyDrillmark");

        data.cleanup();
        QVERIFY(data.isOnlyDrillmark());
        // cleanup() drops the products but keeps the date; only loading an account without one
        // makes it invalid.
        QCOMPARE(data.newestQMVDate(), QDateTime({2024, 12, 31}, {10, 30}));
        data.loadAccountProductsFromXML(TestXml("<Any/>"));
        QVERIFY(!data.newestQMVDate().isValid());
    }
};

QTEST_GUILESS_MAIN(TestRegistrationDataContainer)
#include "tst_RegistrationDataContainer.moc"
