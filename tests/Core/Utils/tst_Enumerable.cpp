#include <QTest>

#include "Enumerable.h"

using namespace Qt::StringLiterals;

class TestEnumerable : public QObject
{
    Q_OBJECT

private slots:
    void findsMembers()
    {
        using Types = Enumerable<DataTypes>;
        QCOMPARE(Types::retrieveValueFromString(u" pdf "_s), DataTypes::Pdf);
        QCOMPARE(Types::retrieveValueFromString(u"image"_s), DataTypes::Image);
        QVERIFY(!Types::retrieveValueFromString(u"PDF"_s));
        QVERIFY(!Types::retrieveValueFromString(QString()));
        QCOMPARE(Types::retrieveValue(2), DataTypes::Image);
        QVERIFY(!Types::retrieveValue(7));

        QCOMPARE(Enumerable<GetStudentStatusResult>::retrieveValueFromString(u"NoStudentContainerFound"_s),
                 GetStudentStatusResult::NoStudentContainerFound);
    }

    void hasATextForm()
    {
        using Results = Enumerable<GetStudentStatusResult>;
        QCOMPARE(Results::toString(GetStudentStatusResult::StudentNotFound), u"Studentnotfound"_s);
        QCOMPARE(Results::stringRetrieveValue(u" studentnotfound"_s),
                 GetStudentStatusResult::StudentNotFound);
        QVERIFY(!Results::stringRetrieveValue(u"StudentNotFound"_s));
    }
};

QTEST_GUILESS_MAIN(TestEnumerable)
#include "tst_Enumerable.moc"
