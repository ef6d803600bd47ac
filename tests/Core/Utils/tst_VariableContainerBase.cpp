#include <QTest>

#include "VariableContainerBase.h"

using namespace Qt::StringLiterals;

namespace {

class Container : public VariableContainerBase
{
public:
    Key<bool> mobile{this, "mobile", false};
    Key<double> count{this, "count", 3};
    Key<QString> title{this, "title", u"none"_s};
    Key<QDateTime> start{this, "start"};
};

} // namespace

class TestVariableContainerBase : public QObject
{
    Q_OBJECT

private slots:
    void readsFlags_data()
    {
        QTest::addColumn<bool>("expected");
        for (const char *text : {"true", "True", "1", "0", "", "yes", " false"})
            QTest::newRow(text) << true;
        for (const char *text : {"false", "False", "FALSE"})
            QTest::newRow(text) << false;
    }
    void readsFlags()
    {
        Container container;
        QVERIFY(container.set(u"MOBILE"_s, QString::fromLatin1(QTest::currentDataTag())));
        QTEST(bool(container.mobile), "expected");
    }

    void convertsToTheTypeOfTheKey()
    {
        Container container;
        QVERIFY(container.set(u"count"_s, u"12"_s));
        QCOMPARE(container.count(), 12.0);
        container.set(u"count"_s, u""_s);
        QCOMPARE(container.count(), 0.0);
        container.set(u"count"_s, u"many"_s);
        QCOMPARE(container.count(), qQNaN());

        QVERIFY(container.set(u"Title"_s, u" A "_s));
        QCOMPARE(container.title(), u" A "_s);

        QVERIFY(container.set(u"start"_s, u"04.05.2026 07:08"_s));
        QCOMPARE(container.start(), QDateTime(QDate(2026, 5, 4), QTime(7, 8)));
        container.set(u"start"_s, u"soon"_s);
        QVERIFY(!container.start().isValid());

        QVERIFY(!container.set(u"unknown"_s, u"1"_s));
    }

    void givesKeysTheirDefaultsAgain()
    {
        Container container;
        container.set(u"count"_s, u"12"_s);
        container.set(u"title"_s, u"A"_s);
        container.resetKeys();
        QCOMPARE(container.count(), 3.0);
        QCOMPARE(container.title(), u"none"_s);
    }
};

QTEST_GUILESS_MAIN(TestVariableContainerBase)
#include "tst_VariableContainerBase.moc"
