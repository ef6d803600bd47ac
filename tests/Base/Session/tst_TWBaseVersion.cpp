#include <QTest>

#include "ConfigContainer.h"
#include "SessionData.h"
#include "TWBaseVersion.h"

using namespace Qt::StringLiterals;

class TestTWBaseVersion : public QObject
{
    Q_OBJECT

private slots:
    void namesTheEdition_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<bool>("furtherTraining");
        QTest::addColumn<QString>("shown");
        QTest::addColumn<QString>("sent");
        QTest::newRow("base") << u""_s << false << u"4.7"_s << u"4.7"_s;
        QTest::newRow("further training") << u""_s << true << u"2.3"_s << u"4.7"_s;
        QTest::newRow("this edition") << u"ZUKT"_s << false << u"1.2"_s << u"1.2"_s;
        QTest::newRow("partner before further training") << u"BDLW"_s << true << u"3.9"_s << u"3.9"_s;
        QTest::newRow("client") << u"GPYK"_s << true << u"1.5"_s << u"1.5"_s;
    }
    void namesTheEdition()
    {
        QFETCH(QString, edition);
        QFETCH(bool, furtherTraining);
        SessionData::config().set(u"applicationKey"_s, edition);
        SessionData::config().set(u"euBkfApp"_s, furtherTraining ? u"true"_s : u"false"_s);
        QTEST(TWBaseVersion::versionString().left(3), "shown");
        QTEST(TWBaseVersion::deviceInfoVersionString().left(3), "sent");
    }
};

QTEST_GUILESS_MAIN(TestTWBaseVersion)
#include "tst_TWBaseVersion.moc"
