#include <QBuffer>
#include <QDir>
#include <QPainter>
#include <QScopedValueRollback>
#include <QStandardPaths>
#include <QSvgRenderer>
#include <QTemporaryDir>
#include <QTest>

#include "ForeignPicture.h"
#include "OpenWatch.h"
#include "Picture.h"
#include "PictureCheck.h"

using namespace Qt::StringLiterals;

/// What becomes of pictures from outside before anybody shows them.
class TestPictureCheck : public QObject
{
    Q_OBJECT

    QTemporaryDir m_folder;

    static QByteArray check(const QByteArray &picture)
    {
        QObject context;
        std::optional<QByteArray> result;
        PictureCheck::start(picture, &context, [&](const QByteArray &harmless) { result = harmless; });
        return QTest::qWaitFor([&] { return result.has_value(); }, 60'000) ? *result : "no answer";
    }

    static QByteArray pixels(const QColor &color, const char *format = "PNG")
    {
        QImage image(20, 10, QImage::Format_RGB32);
        image.fill(color);
        QBuffer buffer;
        image.save(&buffer, format);
        return buffer.data();
    }

    static QColor middleOf(const QByteArray &picture)
    {
        QImage image(20, 10, QImage::Format_RGB32);
        image.fill(Qt::white);
        QPainter painter(&image);
        Picture(picture).draw(&painter, image.rect());
        return image.pixelColor(10, 5);
    }

    /// Each level is drawn twice by the next one.
    static QByteArray slowDrawing(const QByteArray &color)
    {
        QByteArray drawing = "<svg viewBox='0 0 200 100'><g id='0'><circle r='90' fill='" + color + "'/></g>";
        for (int level = 1; level < 11; ++level) {
            const QByteArray use = "<use xlink:href='#" + QByteArray::number(level - 1) + "'/>";
            drawing += "<g id='" + QByteArray::number(level) + "'>" + use + use + "</g>";
        }
        return drawing + "</svg>";
    }

private slots:
    void initTestCase()
    {
        qputenv("XDG_CACHE_HOME", m_folder.path().toUtf8());
        // As on a device that has not read its fonts yet: the first text waits for them.
        QFile fonts(m_folder.filePath(u"fonts.conf"_s));
        QVERIFY(fonts.open(QFile::WriteOnly));
        fonts.write("<fontconfig><dir>/usr/share/fonts</dir><cachedir>" + m_folder.path().toUtf8() +
                    "</cachedir></fontconfig>");
        qputenv("FONTCONFIG_FILE", fonts.fileName().toUtf8());
        // Other tests may keep the machine busy.
        PictureCheck::timeLimit = std::chrono::minutes(1);
    }

    void takesPixelsAsTheyAre()
    {
        QCOMPARE(check(pixels(Qt::blue, "JPG")), pixels(Qt::blue, "JPG"));
        QByteArray picture = pixels(Qt::blue);
        QCOMPARE(check(picture), picture);
        // Damaged inside.
        picture[picture.indexOf("IDAT") + 8] = 'x';
        QVERIFY(check(picture).isNull());
    }

    void writesDrawingsAnew_data()
    {
        QTest::addColumn<QByteArray>("drawing");
        QTest::addColumn<QByteArray>("harmless");
        const auto row = [](const char *name, const QByteArray &content, const QByteArray &left,
                            const QByteArray &head = {}) {
            const QByteArray start = "<svg viewBox=\"0 0 9 9\"";
            QTest::newRow(name) << head + start + ">" + content + "</svg>"
                                << ForeignPicture::Harmless + start +
                                       (left.isEmpty() ? "/>" : ">" + left + "</svg>");
        };
        const QByteArray shapes = "<g fill=\"url(#b)\"><use xlink:href=\"#a\"/>a &lt; b</g>";
        row("its own shapes", shapes, shapes);
        row("a name space that is not declared", "<x:g/>", "<g/>");
        row("file beside it", "<image xlink:href='logo.png'/>" + shapes, shapes);
        row("file", "<image xlink:href='file:///etc/passwd'/>", {});
        row("web", "<svg:image href='http://x/1.png'><title/></svg:image>", {});
        const QByteArray data = QByteArray("QUJD+/").repeated(200'000);
        row("embedded font", "<style>@font-face{src:url(data:;base64," + data + ")}.a{fill:red}</style>",
            "<style>@font-face{src:url(data:;base64,)}.a{fill:red}</style>");
        row("data of an editor", "<i:pgf><![CDATA[" + data + "\n" + data + "]]></i:pgf>", "<pgf></pgf>");
        row("two addresses",
            "<image href='data:;base64," + pixels(Qt::red).toBase64() + "' xlink:href='logo.png'/>", {});
        row("embedded drawing",
            "<image href='data:;base64," + QByteArray("<svg viewBox='0 0 9 9'/>").toBase64() + "'/>", {});
        row("entity", "<image href='&f;'/>&f;", "logo.png", "<!DOCTYPE svg [<!ENTITY f 'logo.png'>]>");
        row("file as entity", "<text>&f;</text>", "<text/>",
            "<!DOCTYPE svg [<!ENTITY f SYSTEM '/etc/passwd'>]>");
        row("style sheet", {}, {}, "<?xml-stylesheet type='text/css' href='/etc/passwd'?>");
        const QString wide = u"\uFEFF<svg viewBox='0 0 9 9'><image href='logo.png'/></svg>"_s;
        QTest::newRow("wide characters")
            << QByteArray(reinterpret_cast<const char *>(wide.utf16()), wide.size() * 2)
            << QByteArray(ForeignPicture::Harmless) + "<svg viewBox=\"0 0 9 9\"/>";
        QTest::newRow("cut") << QByteArray("<svg viewBox='0 0 9 9'><g/>") << QByteArray();
        QTest::newRow("page") << QByteArray("<!DOCTYPE html><html><body/></html>") << QByteArray();
        QTest::newRow("compressed") << QByteArray("\x1F\x8B\x08...") << QByteArray();
        QTest::newRow("larger than the memory")
            << "<svg viewBox='0 0 9 9'>" + QByteArray("<g/>").repeated(100'000) + "</svg>" << QByteArray();
    }
    void writesDrawingsAnew()
    {
        QFETCH(const QByteArray, drawing);
        QTEST(check(drawing), "harmless");
    }

    void showsThePicturesInADrawing()
    {
        const auto image = [](const QColor &color) {
            return "<image width='20' height='10' xlink:href='data:image/png;base64," +
                   pixels(color).toBase64() + "'/>";
        };
        const QByteArray drawing = check("<svg viewBox='0 0 20 10'>" + image(Qt::red).repeated(9) +
                                         image(Qt::blue) + "<image href='logo.png'/></svg>");
        QCOMPARE(middleOf(drawing), QColor(Qt::blue));
    }

    void opensOnlyTheImagesOfADrawing_data()
    {
        QTest::addColumn<QByteArray>("content");
        QTest::addColumn<bool>("isOpened");
        QTest::newRow("image") << QByteArray("<image width='9' height='9' xlink:href='FILE'/>") << true;
        QTest::newRow("web font") << QByteArray("<style>@import url(FILE);</style>") << false;
        QTest::newRow("font") << QByteArray("<style>@font-face{font-family:A;src:url(FILE)}</style>"
                                            "<text y='9' font-family='A'>A</text>")
                              << false;
        QTest::newRow("name space") << QByteArray("<style>@namespace url(FILE);</style>") << false;
        QTest::newRow("fill") << QByteArray("<rect width='9' height='9' style='fill:url(FILE#a)'/>") << false;
        QTest::newRow("shape") << QByteArray("<use xlink:href='FILE#a'/>") << false;
    }
    void opensOnlyTheImagesOfADrawing()
    {
        QFETCH(QByteArray, content);
        QFETCH(bool, isOpened);
        QFile file(m_folder.filePath(u"picture.png"_s));
        QVERIFY(file.open(QFile::WriteOnly) && file.write(pixels(Qt::red)) > 0);
        file.close();
        const QByteArray drawing = "<svg xmlns:xlink='http://www.w3.org/1999/xlink' viewBox='0 0 20 10'>" +
                                   content.replace("FILE", file.fileName().toUtf8()) + "</svg>";
        const OpenWatch watch(file.fileName());
        QVERIFY(!middleOf(check(drawing)).isValid() || !watch.isOpened());
        QImage image(20, 10, QImage::Format_RGB32);
        QPainter painter(&image);
        QSvgRenderer(drawing).render(&painter);
        QCOMPARE(watch.isOpened(), isOpened);
    }

    void keepsWhatIsSlowAsItWasDrawn()
    {
        const QByteArray picture = check(slowDrawing("blue"));
        QVERIFY(!ForeignPicture::isDrawing(picture));
        QCOMPARE(Picture(picture).size(), QSizeF(2048, 1024));
        QCOMPARE(Picture(picture).pixels().pixelColor(10, 10), QColor(Qt::blue));
    }

    void givesUpWhatDoesNotEnd()
    {
        const QScopedValueRollback limit(PictureCheck::timeLimit, std::chrono::milliseconds(20));
        QVERIFY(check(slowDrawing("red")).isNull());
    }

    /// Once it may have been something else; then each start would end in the same way.
    void triesTwiceWhatEndsTheApp()
    {
        const QDir notes(QStandardPaths::writableLocation(QStandardPaths::CacheLocation) + u"/drawings"_s);
        const QByteArray drawing = slowDrawing("lime");
        const QStringList earlier = notes.entryList(QDir::Files);
        QObject context;
        QByteArrayList results;
        const auto start = [&] {
            PictureCheck::start(drawing, &context, [&](const QByteArray &harmless) { results += harmless; });
        };
        start();
        QTRY_COMPARE(notes.entryList(QDir::Files).size(), earlier.size() + 1);
        QStringList left = notes.entryList(QDir::Files);
        left.removeIf([&earlier](const QString &name) { return earlier.contains(name); });
        QFile note(notes.filePath(left.first()));
        QCOMPARE(note.size(), 0);
        QTRY_COMPARE_WITH_TIMEOUT(results.size(), 1, 60'000);
        QVERIFY(!note.exists());
        // As if it had ended the app meanwhile.
        const auto endDaysAgo = [&note](int days, qint64 size) {
            const QDateTime end = QDateTime::currentDateTime().addDays(-days);
            const bool isNoted = note.open(QFile::WriteOnly) && note.resize(size) &&
                                 note.setFileTime(end, QFile::FileModificationTime);
            note.close();
            return isNoted;
        };
        QVERIFY(endDaysAgo(1, 0));
        start();
        start();
        QTRY_COMPARE(note.size(), 1);
        QTRY_COMPARE_WITH_TIMEOUT(results.size(), 3, 60'000);
        QVERIFY(!results.contains(QByteArray()));
        QVERIFY(endDaysAgo(1, 1));
        QVERIFY(check(drawing).isNull());
        QVERIFY(!check("<svg viewBox='0 0 9 9'/>").isNull());
        QVERIFY(endDaysAgo(10, 1));
        QVERIFY(!check(drawing).isNull());
    }

    void triesTheSameForTwo()
    {
        QObject context;
        QByteArrayList results;
        for (int i = 0; i < 2; ++i)
            PictureCheck::start(slowDrawing("green"), &context,
                                [&](const QByteArray &harmless) { results += harmless; });
        QTRY_COMPARE_WITH_TIMEOUT(results.size(), 2, 60'000);
        QVERIFY(!results.contains(QByteArray()));
    }

    void tellsNobodyWhoIsGone()
    {
        bool isTold = false;
        {
            QObject context;
            PictureCheck::start(pixels(Qt::red), &context, [&](const QByteArray &) { isTold = true; });
        }
        check(pixels(Qt::blue));
        QVERIFY(!isTold);
    }
};

QTEST_MAIN(TestPictureCheck)
#include "tst_PictureCheck.moc"
