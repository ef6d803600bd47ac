#include <QFile>
#include <QTemporaryDir>
#include <QTest>
#include <QtEndian>

#include "SoundOutput.h"

using namespace Qt::StringLiterals;

class tst_SoundOutput : public QObject
{
    Q_OBJECT

private:
    /// A tenth of a second of silence.
    static QByteArray silence()
    {
        constexpr int Rate = 8000, Size = Rate / 10;
        const auto number = [](auto value) {
            value = qToLittleEndian(value);
            return QByteArray(reinterpret_cast<const char *>(&value), sizeof value);
        };
        return "RIFF" + number(quint32(36 + Size)) + "WAVEfmt " + number(quint32(16)) + number(quint16(1)) +
               number(quint16(1)) + number(quint32(Rate)) + number(quint32(Rate)) + number(quint16(1)) +
               number(quint16(8)) + "data" + number(quint32(Size)) + QByteArray(Size, char(128));
    }

private slots:
    void loadsAndPlays()
    {
        const QTemporaryDir folder;
        QFile file(folder.filePath(u"silence.wav"_s));
        QVERIFY(file.open(QIODevice::WriteOnly));
        file.write(silence());
        file.close();

        SoundOutput output;
        QString last;
        const auto tell = [&last](bool success) { last = success ? u"loaded"_s : u"failed"_s; };
        const QUrl sound = QUrl::fromLocalFile(file.fileName());
        const auto loaded = output.load(sound, tell);
        QTRY_COMPARE(last, u"loaded"_s);
        const auto missing = output.load(QUrl::fromLocalFile(folder.filePath(u"none.wav"_s)), tell);
        QTRY_COMPARE(last, u"failed"_s);
        const auto playing = output.play(sound, 0.5, [&last] { last = u"finished"_s; });
        QTRY_COMPARE(last, u"finished"_s);
    }
};

QTEST_MAIN(tst_SoundOutput)
#include "tst_SoundOutput.moc"
