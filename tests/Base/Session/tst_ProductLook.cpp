/*
 * Checks that ProductLook::current() picks the label and the logo that fit the edition, the screen
 * and the student's licence classes. These three are shared session state, so each row first
 * clears what the row before left, then sets the edition, loads a student if there are classes,
 * goes to the state and only then asks for the look.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "ProductLook.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestDataCache.h"
#include "TestStorage.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

class tst_ProductLook : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase() { TestDataCache::install(); }
    void followsTheProduct_data();
    void followsTheProduct();

private:
    // Members, so that both last as long as the test object and serve each row.
    TestApplication m_application;
    TestStorage m_storage;
};

void tst_ProductLook::followsTheProduct_data()
{
    QTest::addColumn<QString>("edition");
    QTest::addColumn<QString>("state");
    QTest::addColumn<QByteArray>("classes");
    QTest::addColumn<QString>("label");
    QTest::addColumn<QString>("logo");

    const QString start = Enum::STATE_StartScreen, partner = Enum::ApplicationKey_HJMV;
    QTest::newRow("main") << QString() << start << QByteArray("B") << u"Tarnwick"_s << u"logoTW1"_s;
    // The screen alone decides here: the news have an icon of their own and no label.
    QTest::newRow("news") << QString() << QString(Enum::STATE_ProfessionalDriverNews) << QByteArray("C")
                          << QString() << u"productIconProfessionalDriverNews"_s;
    QTest::newRow("this edition") << QString(Enum::ApplicationKey_ZUKT) << start << QByteArray("B")
                                  << u"ساندريف"_s << u"smallLogoMR"_s;
    // Without classes no student is loaded, so the partner's label appears beside the main logo.
    QTest::newRow("partner before the log-in")
        << partner << start << QByteArray() << u"Gearling"_s << u"logoTW1"_s;
    QTest::newRow("one line") << partner << start << QByteArray("X;C;CE") << u"Gearling Lorry"_s
                              << u"logoGearlingLorry"_s;
    // Classes from two product lines lead back to the partner's common look; only X, C and CE
    // together, all of one line, give the lorry label and logo.
    QTest::newRow("two lines") << partner << start << QByteArray("C;CZV C") << u"Gearling"_s
                               << u"logoGearling"_s;
    QTest::newRow("a line and cars") << partner << start << QByteArray("M;B") << u"Gearling"_s
                                     << u"logoGearling"_s;
}

void tst_ProductLook::followsTheProduct()
{
    QFETCH(const QString, edition);
    QFETCH(const QString, state);
    QFETCH(const QByteArray, classes);
    // Keys and student from the row before have to go first, or they would mix with the new
    // edition.
    SessionData::config().resetKeys();
    SessionData::config().set(u"applicationKey"_s, edition);
    SessionData::reset(false);
    if (!classes.isEmpty()) {
        pugi::xml_document document;
        QVERIFY(Xml::parse(document,
                           "<StudentData AccountId='7' QMV='1' LicenseClassesKeys='" + classes + "'/>"));
        // The element is a handle into the document, which therefore has to live until the student
        // is loaded.
        SessionData::student().loadFromXML(document.document_element());
    }
    StatusManager::instance().goToState(state);
    const ProductLook look = ProductLook::current();
    QTEST(look.applicationLabel, "label");
    QTEST(look.productLogo1, "logo");
}

QTEST_GUILESS_MAIN(tst_ProductLook)
#include "tst_ProductLook.moc"
