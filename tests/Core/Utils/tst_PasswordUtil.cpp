#include <QTest>

#include <QSet>

#include "PasswordUtil.h"

using namespace Qt::StringLiterals;

class TestPasswordUtil : public QObject
{
    Q_OBJECT

private slots:
    void drawsFromAllClearCharacters()
    {
        QCOMPARE(PasswordUtil::GeneratePassword().size(), 8);
        // So long that each of the 56 characters turns up.
        const QString password = PasswordUtil::GeneratePassword(20000);
        QCOMPARE(QSet<QChar>(password.begin(), password.end()).size(), 56);
        for (const QChar unclear : u"01ilIO"_s)
            QVERIFY(!password.contains(unclear));
    }

    void drawsBothBounds()
    {
        QSet<int> drawn;
        for (int i = 0; i < 1000; ++i)
            drawn.insert(PasswordUtil::random(2, -1));
        QCOMPARE(drawn, (QSet<int>{-1, 0, 1, 2}));
        QCOMPARE(PasswordUtil::random(5, 5), 5);
    }
};

QTEST_GUILESS_MAIN(TestPasswordUtil)
#include "tst_PasswordUtil.moc"
