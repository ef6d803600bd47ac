#include <QTest>

#include "Credentials.h"
#include "Enum.h"
#include "IKeychain.h"
#include "TestEdition.h"

using namespace Qt::StringLiterals;

namespace {

/// Answers when the student has unlocked it.
class LockedKeychain : public IKeychain
{
public:
    void read(const QString &, Answer answer) override { unlock = std::move(answer); }
    void write(const QString &, const QByteArray &entry, Outcome outcome) override
    {
        stored = entry;
        outcome(true);
    }

    Answer unlock;
    QByteArray stored;
};

/// Asks the student each time that something is written.
class AskingKeychain : public IKeychain
{
public:
    void read(const QString &name, Answer answer) override { answer(entries.value(name, "")); }
    void write(const QString &name, const QByteArray &entry, Outcome outcome) override
    {
        ++questions;
        if (!isRefused)
            entries.insert(name, entry);
        outcome(!isRefused);
    }

    QMap<QString, QByteArray> entries;
    int questions = 0;
    bool isRefused = false;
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

    void editionsShareNoLogIn()
    {
        AskingKeychain keychain;
        keychain.entries = {{u"TW-credentials"_s, R"({"guid":"G","login":"anna","hashedPassword":"p"})"}};
        // The one that was there first, another, and the first again.
        const QString first = Enum::ApplicationKey_ZUKT;
        for (const QString &edition : {first, QString(), first}) {
            setEdition(edition);
            Credentials credentials;
            credentials.open(keychain);
            QCOMPARE(credentials.login(), edition == first ? u"anna"_s : QString());
            QCOMPARE(credentials.guid() == u"G"_s, edition == first);
            if (edition != first)
                credentials.store(u"ben"_s, u"q"_s);
        }
        // Nor does an exam terminal forget who learns on the same machine.
        setEdition(Enum::ApplicationKey_EXAM);
        Credentials terminal;
        terminal.open(keychain);
        QCOMPARE(terminal.login(), QString());
    }

    void aRefusalHolds()
    {
        AskingKeychain keychain;
        keychain.isRefused = true;
        Credentials credentials;
        credentials.open(keychain);
        QCOMPARE(keychain.questions, 1);
        credentials.store(u"anna"_s, u"p"_s);
        credentials.forgetLogin();
        QCOMPARE(keychain.questions, 1);
    }

    void whatLiesThereGoesEvenSo()
    {
        AskingKeychain keychain;
        Credentials credentials;
        credentials.open(keychain);
        credentials.store(u"anna"_s, u"p"_s);
        keychain.isRefused = true;
        credentials.setHashedPassword(u"q"_s);
        keychain.isRefused = false;
        credentials.forgetLogin();
        Credentials next;
        next.open(keychain);
        QCOMPARE(next.login(), QString());
        QCOMPARE(next.guid(), credentials.guid());
    }
};

QTEST_GUILESS_MAIN(tst_Credentials)
#include "tst_Credentials.moc"
