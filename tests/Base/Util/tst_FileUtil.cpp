/*
 * Exercises the file helpers and the key-value store built on files against real folders. Most
 * tests create a TestStorage first and then address files through its path(), so that helper and
 * test look at the same place. The checks cover which joined paths are refused, how files are
 * replaced and found, how the storage folder follows the application's name, and what a store
 * still holds after it is reopened.
 */
#include <QTest>

#include "FileUtil.h"
#include "LocalStore.h"
#include "TestStorage.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QJsonArray>
#include <QStandardPaths>

using namespace Qt::StringLiterals;

class TestFileUtil : public QObject
{
    Q_OBJECT

private slots:
    void joinsOnlyWhatStaysInside_data()
    {
        QTest::addColumn<QStringList>("names");
        QTest::addColumn<QString>("expected");
        QTest::newRow("file") << QStringList{"images", "a.jpg"} << "/base/images/a.jpg";
        QTest::newRow("folder in the name")
            << QStringList{"images", "signs/a.jpg"} << "/base/images/signs/a.jpg";
        // The step into x is undone by the one after it, and two dots within a name are no step
        // up.
        QTest::newRow("dots inside") << QStringList{"images", "x/../a..b.jpg"} << "/base/images/a..b.jpg";
        QTest::newRow("absolute stays below")
            << QStringList{"images", "/etc/passwd"} << "/base/images/etc/passwd";
        // The result would still lie below /base, but it leaves images. A name must stay inside
        // the folder formed by the names before it.
        QTest::newRow("up") << QStringList{"images", "../data/a.dat"} << QString();
        QTest::newRow("up and away") << QStringList{"../../etc/passwd"} << QString();
        QTest::newRow("up later") << QStringList{"images", "x/../../a"} << QString();
        // The path /base/images2/a starts with the text /base/images, so comparing beginnings
        // without a separator would wrongly let it pass.
        QTest::newRow("neighbour with the same beginning")
            << QStringList{"images", "../images2/a"} << QString();
        QTest::newRow("empty") << QStringList{"images", ""} << QString();
        QTest::newRow("the folder itself") << QStringList{"images", "."} << QString();
    }
    void joinsOnlyWhatStaysInside()
    {
        QFETCH(QStringList, names);
        QFETCH(QString, expected);
        const QString path = FileUtil::join("/base/", names);
        QCOMPARE(path, expected);
        // QString compares null and empty as equal, so the comparison above cannot tell a refusal,
        // which is null, from an empty path.
        QCOMPARE(path.isNull(), expected.isNull());
    }

    void replacesForTheOwnerOnly()
    {
        const TestStorage storage;
        const QString path = storage.path("a/b/c.dat");
        QVERIFY(FileUtil::read(path).isNull());
        // The second content is shorter than the first. Overwriting in place without truncating
        // would leave "2irst".
        for (const QByteArray &bytes : {QByteArray("first"), QByteArray("2")}) {
            QVERIFY(FileUtil::replace(path, bytes));
            QCOMPARE(FileUtil::read(path), bytes);
            const auto others = QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;
            QVERIFY(!(QFileInfo(path).permissions() & others));
        }
        // Replacing must leave no helper file beside the target.
        QCOMPARE(QDir(storage.path("a/b")).entryList(QDir::Files), QStringList{"c.dat"});
        QVERIFY(FileUtil::remove(storage.path("a")));
        QVERIFY(!QFileInfo::exists(storage.path("a")));
    }

    void reportsWhatCannotBeWritten()
    {
        const TestStorage storage;
        QVERIFY(FileUtil::replace(storage.path("a"), "a file"));
        // A folder named a would be needed here, but a file already has that name. The failure
        // must leave that file's content alone, which the last check confirms.
        QVERIFY(!FileUtil::replace(storage.path("a/b.dat"), "below a file"));
        // Joining ".." gives a null path, and replace() has to report failure for it instead of
        // writing somewhere.
        QVERIFY(!FileUtil::replace(FileUtil::join(storage.path("x"), {".."}), "a refused name"));
        QCOMPARE(FileUtil::read(storage.path("a")), "a file");
    }

    void prefersShippedFiles()
    {
        const TestStorage storage;
        QVERIFY(FileUtil::replace(storage.shippedPath("images/a.jpg"), "shipped"));
        QCOMPARE(FileUtil::find({"images", "a.jpg"}), storage.shippedPath("images/a.jpg"));
        // Neither place has b.jpg, so the answer is the path in the storage, where the file could
        // be created.
        QCOMPARE(FileUtil::find({"images", "b.jpg"}), storage.path("images/b.jpg"));
        QVERIFY(FileUtil::find({"images", "../a.jpg"}).isNull());
    }

    void whatIsKeptFollowsTheName()
    {
        // Test mode makes QStandardPaths answer with separate locations, away from the user's own
        // data.
        QStandardPaths::setTestModeEnabled(true);
        const auto folder = [](const QString &application) {
            QCoreApplication::setApplicationName(application);
            return FileUtil::applicationStorageDirectory();
        };
        const QString earlier = folder(u"app"_s);
        const QString current = folder(u"storage-after"_s);
        // Another program of that name keeps its files.
        QVERIFY(FileUtil::replace(earlier + u"/other.dat"_s, "another's"));
        // Called for its side effect only: the process has to run under a different name before
        // nameApplication() changes it.
        folder(u"installed"_s);
        // The earlier folder holds other.dat but no stores, so it is not taken over, and the new
        // folder is not created either.
        FileUtil::nameApplication(u"storage-after"_s);
        QVERIFY(!QFileInfo::exists(current));

        QVERIFY(FileUtil::replace(earlier + u"/stores/1.json"_s, "answer"));
        folder(u"installed"_s);
        FileUtil::nameApplication(u"storage-after"_s);
        QCOMPARE(FileUtil::read(current + u"/stores/1.json"_s), "answer");
        // The folder was moved as a whole, not copied.
        QVERIFY(!QFileInfo::exists(earlier));

        // From now on only another program can have left something there.
        QVERIFY(FileUtil::replace(earlier + u"/stores/1.json"_s, "another's answer"));
        FileUtil::nameApplication(u"storage-after"_s);
        QCOMPARE(FileUtil::read(current + u"/stores/1.json"_s), "answer");
        QCOMPARE(FileUtil::read(earlier + u"/stores/1.json"_s), "another's answer");
        FileUtil::remove(earlier);
        FileUtil::remove(current);
    }

    void unknownSpaceIsNoFullDevice()
    {
        const TestStorage storage;
        const qint64 known = FileUtil::spaceAvailable();
        // No system tells how much fits in there.
        FileUtil::setApplicationStorageDirectory(u"/proc"_s);
        // An unknown amount has to compare as more than a real one. Zero or a negative number
        // would look like a full device.
        QVERIFY(FileUtil::spaceAvailable() > known);
    }

    void localStoresSurviveRestarts()
    {
        const TestStorage storage;
        {
            LocalStore store("TW-settings");
            store.setValue("index", 3);
            // The number exceeds 32 bits, so it shows that large integers survive the way through
            // JSON.
            store.setValue("time", qint64(1700000000123));
            store.setValue("list", QJsonArray{u"ä"_s, 1.5});
            QVERIFY(store.flush());
            // This change comes after flush() and is dropped with the object. The reopened store
            // still has 3.
            store.setValue("index", 4);
        }
        LocalStore store("TW-settings");
        QCOMPARE(store.value("index").toInt(), 3);
        QCOMPARE(store.value("time").toInteger(), 1700000000123);
        QCOMPARE(store.value("list").toArray(), (QJsonArray{u"ä"_s, 1.5}));
        QVERIFY(store.value("other").isUndefined());
        QVERIFY(!LocalStore("TW-News").contains("index"));

        const QByteArray whole = FileUtil::read(storage.path("stores/TW-settings.json"));
        // Cuts the file at every length from 0 to one byte short of whole. A store must open on
        // such a remnant as if it had no entries, and must not offer half of them.
        for (qsizetype length = 0; length < whole.size(); ++length) {
            FileUtil::replace(storage.path("stores/TW-settings.json"), whole.first(length));
            QVERIFY(!LocalStore("TW-settings").contains("index"));
        }
    }
};

QTEST_GUILESS_MAIN(TestFileUtil)
#include "tst_FileUtil.moc"
