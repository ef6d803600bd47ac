#include <QTest>

#include "DateUtil.h"
#include "TestStorage.h"
#include "UnsentChanges.h"
#include "Xml.h"

#include <QDir>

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

    void writesAgainWhatFailed()
    {
        const TestStorage storage;
        auto &changes = UnsentChanges::instance();
        // A file in the place of the folder: nothing can be written below it.
        FileUtil::replace(storage.path("practice"), "in the way");
        QVERIFY(!changes.save("42", Practice, 1000, element("a")));
        QVERIFY(!changes.save("42", Practice, 1000, element("b")));
        QCOMPARE(values("42", Practice), QStringList{"=b"});
        FileUtil::remove(storage.path("practice"));
        QVERIFY(changes.save("42", Practice, 1001, element("c")));
        QCOMPARE(QDir(storage.path("practice/42")).entryList(QDir::Files),
                 (QStringList{"1000.dat", "1001.dat"}));
        QCOMPARE(values("42", Practice), (QStringList{"=b", "=c"}));
    }
};

QTEST_GUILESS_MAIN(TestUnsentChanges)
#include "tst_UnsentChanges.moc"
