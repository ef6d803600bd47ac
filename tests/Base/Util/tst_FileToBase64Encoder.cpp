/*
 * Checks that a file's Base64 text, or an error, reaches exactly one of two callbacks and does so
 * only once the frame clock advances. The clock is made manual before the first test, so nothing
 * is delivered until a test calls advance(). Each test therefore starts the encoder, advances once
 * and then looks at what was recorded.
 */
#include <QTest>

#include <QTemporaryDir>

#include "FileToBase64Encoder.h"
#include "FrameClock.h"
#include "RecordingScreen.h"

using namespace Qt::StringLiterals;

class TestFileToBase64Encoder : public QObject
{
    Q_OBJECT

private:
    QTemporaryDir m_folder;

    QString write(const QByteArray &bytes) const
    {
        QFile file(m_folder.filePath("picture.jpg"));
        if (!file.open(QFile::WriteOnly) || file.write(bytes) != bytes.size())
            qFatal("Cannot write %s", qPrintable(file.fileName()));
        return file.fileName();
    }

private slots:
    void initTestCase() { FrameClock::instance().setManual(true); }

    void runsExactlyOneCallback_data()
    {
        QTest::addColumn<QString>("file");
        QTest::addColumn<QStringList>("expected");
        QTest::newRow("file") << u"picture.jpg"_s << QStringList{u"result AP8="_s};
        QTest::newRow("no file") << u"missing.jpg"_s << QStringList{u"error"_s};
        QTest::newRow("folder") << u"."_s << QStringList{u"error"_s};
    }
    void runsExactlyOneCallback()
    {
        QFETCH(QString, file);
        // The literal's two bytes 00 FF encode to AP8=. The _ba suffix keeps the embedded zero,
        // where a conversion from a plain C string would stop at it.
        write("\0\xff"_ba);
        QStringList calls;
        FileToBase64Encoder::base64Encoder(
            m_folder.filePath(file), this,
            [&](const QByteArray &base64) { calls += u"result "_s + QString::fromLatin1(base64); },
            [&](const QString &) { calls += u"error"_s; });
        QCOMPARE(calls, QStringList());
        FrameClock::instance().advance();
        QTEST(calls, "expected");
    }

    void showsWhatTheCallbackThrows()
    {
        RecordingScreen screen;
        bool failed = false;
        FileToBase64Encoder::base64Encoder(
            write({}), this, [](const QByteArray &) { throw std::runtime_error("too large"); },
            [&](const QString &) { failed = true; });
        FrameClock::instance().advance();
        // The exception ends as a message on the screen. Passing it to the error callback as well
        // would run a second callback for one file.
        QCOMPARE(screen.messages.size(), 1);
        QCOMPARE(screen.messages.first().message, u"too large"_s);
        QVERIFY(!failed);
    }
};

QTEST_GUILESS_MAIN(TestFileToBase64Encoder)
#include "tst_FileToBase64Encoder.moc"
