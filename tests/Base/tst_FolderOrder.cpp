#include <QDirIterator>
#include <QRegularExpression>
#include <QTest>

#include "FileUtil.h"

using namespace Qt::StringLiterals;

/// The linker keeps the order of the libraries; inside `base`, the folders have one as well.
class TestFolderOrder : public QObject
{
    Q_OBJECT

private slots:
    void usesOnlyTheFoldersBefore()
    {
        const QString source = u"" SOURCE_DIR "/src/"_s;
        static const QRegularExpression list(uR"(app_layer\(base\s+FOLDERS ([^)]*?)\s+LINKS)"_s);
        const QStringList folders =
            list.match(QString::fromUtf8(FileUtil::read(source + "CMakeLists.txt"_L1)))
                .captured(1)
                .simplified()
                .split(u' ');
        QMap<QString, qsizetype> places;
        QStringList files;
        for (const QString &folder : folders) {
            QDirIterator found(source + folder, {u"*.h"_s, u"*.cpp"_s}, QDir::Files,
                               QDirIterator::Subdirectories);
            while (found.hasNext()) {
                files.append(found.next());
                places.insert(found.fileName(), folders.indexOf(folder));
            }
        }
        QVERIFY(places.value(u"StatusManager.h"_s) > places.value(u"Enum.h"_s));

        static const QRegularExpression include(uR"re(#include "(\w+\.h)")re"_s);
        QStringList wrong;
        for (const QString &file : std::as_const(files)) {
            const qsizetype place = places.value(file.section(u'/', -1));
            for (const auto &match : include.globalMatch(QString::fromUtf8(FileUtil::read(file)))) {
                const qsizetype used = places.value(match.captured(1));
                if (used > place)
                    wrong.append(u"%1 uses %2 of %3"_s.arg(file, match.captured(1), folders[used]));
            }
        }
        QVERIFY2(wrong.isEmpty(), qPrintable(wrong.join(u'\n')));
    }
};

QTEST_GUILESS_MAIN(TestFolderOrder)
#include "tst_FolderOrder.moc"
