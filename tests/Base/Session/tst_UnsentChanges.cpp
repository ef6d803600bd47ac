#include <QTest>

#include "DateUtil.h"
#include "KilledProcess.h"
#include "RecordingScreen.h"
#include "StudentTime.h"
#include "TestStorage.h"
#include "UnsentChanges.h"
#include "Xml.h"

#include <QDir>

#include <csignal>

#include <sys/resource.h>

using namespace Qt::StringLiterals;

class TestUnsentChanges : public QObject
{
    Q_OBJECT

    static constexpr auto Settings = UnsentChanges::SETTINGS;
    static constexpr auto Practice = UnsentChanges::PRACTICE;

    static pugi::xml_document element(const QString &value)
    {
        pugi::xml_document document;
        Xml::setAttribute(document.append_child("Setting"), "Value", value);
        return document;
    }

    /// A record of some size that tells whether it is whole.
    static pugi::xml_document record(int number, int size)
    {
        auto document = element(QString::number(number));
        document.first_child().text().set(std::string(size_t(size), char('a' + number % 26)).c_str());
        return document;
    }

    /// The number of a whole record, -1 for any other.
    static int numberOf(const UnsentChange &change, int size)
    {
        pugi::xml_document document;
        Xml::parse(document, change.data);
        const int number = Xml::integer(document.document_element(), "Value");
        return change.data == Xml::toBytes(record(number, size)) ? number : -1;
    }

    static QStringList values(const QString &account, const QString &kind)
    {
        QStringList result;
        for (const UnsentChange &change : UnsentChanges::instance().list(account, kind)) {
            pugi::xml_document document;
            Xml::parse(document, change.data);
            result += change.subject + u'=' + Xml::text(document.document_element(), "Value");
        }
        return result;
    }

private slots:
    void cleanup() { DateUtil::setClock({}); }

    void newerChangesTakeThePlaceOfOlderOnes()
    {
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        QDateTime now(QDate(2026, 5, 4), QTime(10, 0));
        DateUtil::setClock([&] { return now; });
        QVERIFY(changes.add("42", Settings, element("week"), "Student.LastCalendarView"));
        QVERIFY(changes.add("42", Settings, element("true"), "Student.IntroPlayed"));
        now = now.addDays(-3);
        QVERIFY(changes.add("42", Settings, element("month"), "Student.LastCalendarView"));
        QVERIFY(changes.add("43", Settings, element("other account")));
        QCOMPARE(values("42", Settings),
                 (QStringList{"Student.IntroPlayed=true", "Student.LastCalendarView=month"}));
    }

    void forgetsOnlyWhatWasSent()
    {
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        changes.add("42", Settings, element("a"), "Theme");
        changes.add("42", Settings, element("b"), "Language");
        changes.save("42", Practice, 1000, element("two answers"));
        changes.save("42", Practice, 999, element("done"));
        const auto sentSettings = changes.list("42", Settings);
        const auto sentRuns = changes.list("42", Practice);
        QCOMPARE(values("42", Practice), (QStringList{"=done", "=two answers"}));

        // Meanwhile the learner goes on, back to the value that is under way too.
        changes.add("42", Settings, element("c"), "Theme");
        changes.add("42", Settings, element("a"), "Theme");
        changes.save("42", Practice, 1000, element("three answers"));
        changes.confirm("42", Settings, sentSettings);
        changes.confirm("42", Practice, sentRuns);
        QCOMPARE(values("42", Settings), QStringList{"Theme=a"});
        QCOMPARE(values("42", Practice), QStringList{"=three answers"});

        changes.remove("42", Practice, 1000);
        QVERIFY(values("42", Practice).isEmpty());
    }

    void readsOnlyWholeRecords()
    {
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        changes.save("42", Practice, 1000, element("a"));
        const QByteArray whole = FileUtil::read(storage.path("practice/42/1000.dat"));
        QVERIFY(!whole.isEmpty());
        FileUtil::replace(storage.path("practice/42/1001.dat.Xa81b2"), whole);
        for (qsizetype length = 0; length < whole.size(); ++length) {
            FileUtil::replace(storage.path("practice/42/999.dat"), whole.first(length));
            QCOMPARE(values("42", Practice), QStringList{"=a"});
        }
    }

    void growsWithoutBeingWrittenAnew()
    {
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        const auto read = [&changes] {
            const auto found = changes.list("42", Practice);
            return found.isEmpty() ? QByteArray() : found.first().data;
        };
        const auto parse = [](const QByteArray &text) {
            pugi::xml_document document;
            Xml::parse(document, text);
            return document;
        };
        QVERIFY(!changes.append("42", Practice, 1000, parse("<R/>")));
        changes.save("42", Practice, 1000, parse("<R a='1' b='1'><Q i='1'/></R>").document_element());
        const QByteArray whole = FileUtil::read(storage.path("practice/42/1000.dat"));
        QVERIFY(changes.append("42", Practice, 1000, parse("<R a='2'><Q i='2'/></R>").document_element()));
        QCOMPARE(FileUtil::read(storage.path("practice/42/1000.dat")), whole);
        QVERIFY(!changes.append("42", Practice, 1000, parse("<R>two\nlines</R>").document_element()));
        QCOMPARE(read(), "<R a=\"2\"><Q i=\"1\"/><Q i=\"2\"/></R>");

        // An addition that was cut counts for nothing, and the next one is whole again.
        QVERIFY(FileUtil::append(storage.path("practice/42/1000.add"), "\n<R a='3'><Q i="));
        QVERIFY(changes.append("42", Practice, 1000, parse("<R a='4'/>").document_element()));
        QCOMPARE(read(), "<R a=\"4\"><Q i=\"1\"/><Q i=\"2\"/></R>");

        changes.save("42", Practice, 1000, parse("<R a='5'/>").document_element());
        QCOMPARE(read(), "<R a=\"5\"/>");
        changes.append("42", Practice, 1000, parse("<R a='6'/>").document_element());
        changes.remove("42", Practice, 1000);
        QVERIFY(QDir(storage.path("practice/42")).isEmpty());
    }

    void writesAgainWhatFailed()
    {
        const TestStorage storage;
        const RecordingScreen screen;
        auto &changes = UnsentChanges::instance();
        // A file in the place of the folder: nothing can be written below it.
        FileUtil::replace(storage.path("practice"), "in the way");
        QVERIFY(!changes.save("42", Practice, 1000, element("a")));
        QVERIFY(!changes.save("42", Practice, 1000, element("b")));
        QCOMPARE(values("42", Practice), QStringList{"=b"});
        QCOMPARE(screen.messages.size(), 1);
        // The next student does not know it yet.
        StudentTime::instance().end();
        QVERIFY(!changes.save("43", Practice, 1000, element("d")));
        QCOMPARE(screen.messages.size(), 2);
        FileUtil::remove(storage.path("practice"));
        QVERIFY(changes.save("42", Practice, 1001, element("c")));
        QCOMPARE(QDir(storage.path("practice/42")).entryList(QDir::Files),
                 (QStringList{"1000.dat", "1001.dat"}));
        QCOMPARE(values("42", Practice), (QStringList{"=b", "=c"}));
    }

    void survivesBeingKilled_data()
    {
        QTest::addColumn<int>("kills");
        QTest::addColumn<QString>("subject");
        QTest::newRow("a run that is saved again and again") << 200 << QString();
        QTest::newRow("a setting that changes again and again") << 50 << u"Student.Volume"_s;
    }
    void survivesBeingKilled()
    {
        QFETCH(int, kills);
        QFETCH(QString, subject);
        const TestStorage storage;
        constexpr int Size = 20000;
        KilledProcess process;
        QVERIFY(UnsentChanges::instance().add("42", Practice, record(0, Size), subject));
        const qint64 run = UnsentChanges::instance().list("42", Practice).first().timestamp;
        int newest = 0;
        for (int kill = 0; kill < kills; ++kill) {
            const int reported = process.run(newest + 1, int(process.random() % 2), 3000, [&](int number) {
                auto &changes = UnsentChanges::instance();
                const auto next = record(number, Size);
                return subject.isEmpty() ? changes.save("42", Practice, run, next)
                                         : changes.add("42", Practice, next, subject);
            });

            const auto found = UnsentChanges::instance().list("42", Practice);
            QVERIFY(!found.isEmpty());
            // The record after the last reported one may have arrived just before the end.
            newest = numberOf(found.last(), Size);
            QVERIFY2(newest == reported || newest == reported + 1,
                     qPrintable(u"%1 instead of %2"_s.arg(newest).arg(reported)));
        }
    }

    void keepsTheOldRecordOnAFullDisk_data()
    {
        QTest::addColumn<int>("size");
        QTest::newRow("fails when the buffer is flushed") << 8000;
        QTest::newRow("fails while writing") << 64000;
    }
    void keepsTheOldRecordOnAFullDisk()
    {
        QFETCH(int, size);
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        QVERIFY(changes.save("42", Practice, 1000, record(1, size)));
        const QByteArray old = FileUtil::read(storage.path("practice/42/1000.dat"));

        // No file may grow past 4 KB now, as if the disk were full.
        rlimit limit;
        QCOMPARE(getrlimit(RLIMIT_FSIZE, &limit), 0);
        const rlimit full{4096, limit.rlim_max};
        std::signal(SIGXFSZ, SIG_IGN);
        setrlimit(RLIMIT_FSIZE, &full);
        const bool saved = changes.save("42", Practice, 1000, record(2, size));
        setrlimit(RLIMIT_FSIZE, &limit);

        QVERIFY(!saved);
        QCOMPARE(FileUtil::read(storage.path("practice/42/1000.dat")), old);
        QCOMPARE(QDir(storage.path("practice/42")).entryList(QDir::Files), QStringList{"1000.dat"});
        QCOMPARE(numberOf(changes.list("42", Practice).last(), size), 2);
        QVERIFY(changes.save("42", Practice, 1001, record(3, size)));
        QVERIFY(FileUtil::read(storage.path("practice/42/1000.dat")) != old);
    }
};

QTEST_GUILESS_MAIN(TestUnsentChanges)
#include "tst_UnsentChanges.moc"
