/*
 * Breaks off a download of media and checks that a second one fetches just the rest. The student
 * logs in, starts the download, leaves after a few items and logs in again. The list of missing
 * items before and after, and the modification times of the files, show what was kept.
 */
#include <QFileInfo>
#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "IScreenServices.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

/// The base edition's pictures and films, which a student takes along.
class tst_MediaDownload : public QObject
{
    Q_OBJECT

private slots:
    void goesOnWithWhatIsMissing()
    {
        SessionData::config().set(u"applicationKey"_s, QString());
        m_program.start();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        logIn();
        const auto all = missing();
        // Enough items that the download can be left while some are still missing.
        QVERIFY(all.size() > 20);
        QVERIFY(m_program.tap(u"MediaItemCache.Download"_s));
        // More than five items have come by then.
        QTRY_VERIFY(missing().size() < all.size() - 5);
        IScreenServices::instance().exit(true);
        QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);

        logIn();
        const auto rest = missing();
        QVERIFY(!rest.isEmpty() && rest.size() < all.size());
        QHash<QString, QDateTime> held;
        for (const auto &item : all) {
            const QString file = MediaCacheContainer::cache().getPath(*item).toLocalFile();
            // An item without a file has no path and is left out.
            if (!file.isEmpty())
                held.insert(file, QFileInfo(file).lastModified());
        }
        // Each item no longer missing must have a file of its own: with 30 items and 22 still
        // missing, 8 files.
        QCOMPARE(held.size(), all.size() - rest.size());
        QVERIFY(m_program.tap(u"MediaItemCache.Download"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, 60000);
        QVERIFY(missing().isEmpty());
        // An unchanged time shows that the file was not written again.
        for (const auto &[file, time] : held.asKeyValueRange())
            QCOMPARE(QFileInfo(file).lastModified(), time);
    }

private:
    static QList<MediaCacheContainer::Item> missing()
    {
        return SessionData::getMediaCacheByProductId(Enum::PRODUCT_TARNWICK).getDownloadList();
    }
    void logIn()
    {
        m_program.logIn(u"summit"_s, u"summit"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_MediaItemCache, 30000);
        QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
    }

    RunningProgram m_program;
};

QTEST_MAIN(tst_MediaDownload)
#include "tst_MediaDownload.moc"
