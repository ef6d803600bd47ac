/*
 * Reads the source files as text and fails when one includes a header from a folder that comes
 * later in a given order. Both tests only build such an order, one from the folder list in
 * CMakeLists.txt and one by hand, and leave the work to checkOrder(). That function first notes
 * the place of each file and then compares the includes, because all places must be known before
 * any can be judged.
 */
#include <QDirIterator>
#include <QRegularExpression>
#include <QTest>

#include "FileUtil.h"

using namespace Qt::StringLiterals;

/// The linker keeps the order of the libraries; inside them, the folders have one as well.
class TestFolderOrder : public QObject
{
    Q_OBJECT

private:
    static inline const QString Source = u"" SOURCE_DIR "/src/"_s;

    /// Each folder may include only those before it. A place in the order can be several folders.
    static void checkOrder(const QList<QStringList> &order)
    {
        // The key is the bare file name, since the includes carry no path. Names must therefore
        // differ between the folders checked.
        QMap<QString, qsizetype> places;
        QStringList files;
        for (qsizetype place = 0; place < order.size(); ++place) {
            for (const QString &folder : order[place]) {
                QDirIterator found(Source + folder, {u"*.h"_s, u"*.cpp"_s}, QDir::Files,
                                   QDirIterator::Subdirectories);
                // A folder that is misspelt or empty must fail here, or it would pass without a
                // single file being read.
                QVERIFY2(found.hasNext(), qPrintable(folder));
                while (found.hasNext()) {
                    files.append(found.next());
                    places.insert(found.fileName(), place);
                }
            }
        }
        static const QRegularExpression include(uR"re(#include "(\w+\.h)")re"_s);
        QStringList wrong;
        for (const QString &file : std::as_const(files)) {
            const qsizetype place = places.value(file.section(u'/', -1));
            for (const auto &match : include.globalMatch(QString::fromUtf8(FileUtil::read(file)))) {
                // A header outside the listed folders has no entry and gets place 0, so it is
                // never reported. Headers at the same place are allowed too.
                const qsizetype used = places.value(match.captured(1));
                if (used > place)
                    wrong.append(u"%1 uses %2 of %3"_s.arg(file, match.captured(1), order[used].join(u' ')));
            }
        }
        QVERIFY2(wrong.isEmpty(), qPrintable(wrong.join(u'\n')));
    }

private slots:
    void usesOnlyTheFoldersBefore()
    {
        static const QRegularExpression list(uR"(app_layer\(base\s+FOLDERS ([^)]*?)\s+LINKS)"_s);
        const QStringList folders =
            list.match(QString::fromUtf8(FileUtil::read(Source + "CMakeLists.txt"_L1)))
                .captured(1)
                .simplified()
                .split(u' ');
        // If the pattern no longer matches, splitting the empty text gives a list of one, and the
        // test fails here.
        QVERIFY(folders.size() > 5);
        QList<QStringList> order;
        for (const QString &folder : folders)
            order.append({folder});
        checkOrder(order);
    }

    /// Whole screens consist of controls, and layouts choose for both.
    void noControlKnowsItsScreen()
    {
        // Views may include controls but not layouts, and controls may include neither.
        checkOrder({{u"Base/Controls"_s, u"Mobile/Controls"_s},
                    {u"Base/Views"_s},
                    {u"Base/Layouts"_s, u"Mobile/Layouts"_s, u"MeridanTW/Layouts"_s}});
    }
};

QTEST_GUILESS_MAIN(TestFolderOrder)
#include "tst_FolderOrder.moc"
