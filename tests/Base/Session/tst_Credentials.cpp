#include <QTest>

#include "Credentials.h"
#include "IKeychain.h"

using namespace Qt::StringLiterals;

namespace {

/// Answers when the student has unlocked it.
class LockedKeychain : public IKeychain
{
public:
    void read(const QString &, Answer answer) override { unlock = std::move(answer); }
    void write(const QString &, const QByteArray &entry) override { stored = entry; }

    Answer unlock;
    QByteArray stored;
};

} // namespace

class tst_Credentials : public QObject
{
    Q_OBJECT

private slots:
    void whatHappenedBeforeTheKeychainAnsweredCounts_data()
    {
        QTest::addColumn<QStringList>("logIns");
        QTest::addColumn<QString>("login");
        QTest::newRow("nothing") << QStringList() << u"first"_s;
        QTest::newRow("another log-in") << QStringList{u"second"_s} << u"second"_s;
        QTest::newRow("log-off") << QStringList{u"second"_s, QString()} << QString();
    }

    void whatHappenedBeforeTheKeychainAnsweredCounts()
    {
        QFETCH(const QStringList, logIns);
        LockedKeychain keychain;
        Credentials credentials;
        credentials.open(keychain);
        for (const QString &login : logIns)
            login.isNull() ? credentials.forgetLogin() : credentials.store(login, u"password"_s);
        QVERIFY(keychain.stored.isEmpty());
        keychain.unlock(R"({"guid":"G","login":"first","hashedPassword":"old"})");
        QTEST(credentials.login(), "login");
        QCOMPARE(credentials.guid(), u"G"_s);
        QCOMPARE(keychain.stored.isEmpty(), logIns.isEmpty());
    }
};

QTEST_GUILESS_MAIN(tst_Credentials)
#include "tst_Credentials.moc"
