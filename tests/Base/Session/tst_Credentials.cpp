#include <QTest>

#include "Credentials.h"
#include "Enum.h"
#include "IKeychain.h"
#include "TestEdition.h"
#include "TestStorage.h"

using namespace Qt::StringLiterals;

namespace {

/// Answers when the student has unlocked it.
class LockedKeychain : public IKeychain
{
public:
    // Keeps the callback instead of calling it, so the test decides when the answer arrives.
    void read(const QString &, Answer answer) override { unlock = std::move(answer); }
    void write(const QString &, const QByteArray &entry, Outcome outcome) override
    {
        stored = entry;
        outcome(true);
    }

    // Filled by read(), so open() has to come before a test calls it.
    Answer unlock;
    QByteArray stored;
};

/// Asks the student each time that something is written.
class AskingKeychain : public IKeychain
{
public:
    // A missing entry is answered with an empty one, just as if the keychain had nothing to tell.
    void read(const QString &name, Answer answer) override { answer(entries.value(name, "")); }
    void write(const QString &name, const QByteArray &entry, Outcome outcome) override
    {
        // Counted before the refusal is looked at, since a student who refuses has been asked too.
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

private:
    // A pointer, so that init() can replace the storage between runs of the same test object.
    std::unique_ptr<TestStorage> m_storage;

private slots:
    void init()
    {
        m_storage = std::make_unique<TestStorage>();
        setEdition({});
    }

    // The last thing the student did wins over the late answer: after second and a log-off nobody
    // is logged in, though the keychain still says first.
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
        // A null string in the list stands for a log-off; an empty literal would be stored as a
        // login.
        for (const QString &login : logIns)
            login.isNull() ? credentials.forgetLogin() : credentials.store(login, u"password"_s);
        // Nothing may be written before the answer is there, or the GUID inside the entry would be
        // overwritten unread.
        QVERIFY(keychain.stored.isEmpty());
        keychain.unlock(R"({"guid":"G","login":"first","hashedPassword":"old"})");
        QTEST(credentials.login(), "login");
        QCOMPARE(credentials.guid(), u"G"_s);
        // What was held back is written after the answer, but an answer alone causes no write.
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
            // The entry names no edition, so the edition that opens it first takes it over. The
            // base edition then sees neither anna nor the GUID G, and ben, stored there, must not
            // displace anna when the first edition returns.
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
        // Before there is anything to keep, nobody is asked for a new keychain's password.
        QCOMPARE(keychain.questions, 0);
        credentials.store(u"anna"_s, u"p"_s);
        credentials.forgetLogin();
        // The refused store() was the one question; forgetLogin() has nothing in the keychain to
        // remove and must not ask again.
        QCOMPARE(keychain.questions, 1);
        Credentials next;
        next.open(keychain);
        QVERIFY(!next.guid().isNull());
        // The keychain took nothing, so the GUID has to come from somewhere else to be the same at
        // the next start.
        QCOMPARE(next.guid(), credentials.guid());
    }

    void whatIsLockedAwayIsNotUsed_data()
    {
        QTest::addColumn<QString>("nextLogIn");
        QTest::newRow("log-off") << QString();
        QTest::newRow("another log-in") << u"ben"_s;
    }
    /// The keychain seems to be empty while it is locked.
    void whatIsLockedAwayIsNotUsed()
    {
        QFETCH(QString, nextLogIn);
        AskingKeychain keychain;
        Credentials credentials;
        credentials.open(keychain);
        credentials.store(u"anna"_s, u"p"_s);

        // Plays the same keychain in its locked state: it shows no entry and takes none, while
        // anna still lies in the first one.
        AskingKeychain locked;
        locked.isRefused = true;
        Credentials whileLocked;
        whileLocked.open(locked);
        if (nextLogIn.isNull())
            whileLocked.forgetLogin();
        else
            whileLocked.store(nextLogIn, u"q"_s);

        // Two starts, because the first must not use up the knowledge that anna's entry is out of
        // date. Nor does ben appear, as his login never reached the keychain.
        for (int start = 0; start < 2; ++start) {
            Credentials next;
            next.open(keychain);
            QCOMPARE(next.login(), QString());
        }
        // A successful write makes the entry count again.
        credentials.store(u"clara"_s, u"r"_s);
        Credentials last;
        last.open(keychain);
        QCOMPARE(last.login(), u"clara"_s);
    }

    void whatLiesThereGoesEvenSo()
    {
        AskingKeychain keychain;
        Credentials credentials;
        credentials.open(keychain);
        credentials.store(u"anna"_s, u"p"_s);
        keychain.isRefused = true;
        // This write is refused and leaves anna's entry in place. Unlike in aRefusalHolds(), there
        // is something to remove, so forgetLogin() has to try again despite the refusal.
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
