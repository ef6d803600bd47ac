#include <QTest>

#include "StringUtil.h"

using namespace Qt::StringLiterals;

class TestStringUtil : public QObject
{
    Q_OBJECT

private slots:
    void readsNumbers_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<double>("expected");
        QTest::newRow("blank is 0") << u" \t"_s << 0.0;
        QTest::newRow("white space around") << u" -12.5e1\n"_s << -125.0;
        QTest::newRow("hexadecimal") << u"0xFf"_s << 255.0;
        QTest::newRow("bare fraction") << u".5"_s << 0.5;
        QTest::newRow("mask with bit 31") << u"2147483652"_s << 2147483652.0;
        for (const char *malformed : {"12a", "inf", "nan", "1,5", "0x", "1 2", "--1", "."})
            QTest::newRow(malformed) << QString::fromLatin1(malformed) << qQNaN();
    }
    void readsNumbers()
    {
        QFETCH(QString, text);
        QTEST(StringUtil::toNumber(text), "expected");
    }

    void writesNumbersPlainly()
    {
        QCOMPARE(StringUtil::fromNumber(100), u"100"_s);
        QCOMPARE(StringUtil::fromNumber(2.5), u"2.5"_s);
        QCOMPARE(StringUtil::fromNumber(12345678901), u"12345678901"_s);
    }

    void writesDigitsOfOtherScriptsInLatin()
    {
        QCOMPARE(StringUtil::withLatinDigits(u"١٥٫٥ ۱۵ १५ ১৫ ௧௫ 15,5 m"_s), u"15,5 15 15 15 15 15,5 m"_s);
    }

    void fillsPlaceholders_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("expected");
        QTest::newRow("both") << u"{0} of {1}"_s << u"a{1} of b{0}"_s;
        QTest::newRow("the other way round") << u"{1}: {0}"_s << u"b{0}: a{1}"_s;
        QTest::newRow("only the first") << u"{0}{0}"_s << u"a{1}{0}"_s;
        QTest::newRow("none") << u"text"_s << u"text"_s;
    }
    void fillsPlaceholders()
    {
        QFETCH(QString, text);
        QTEST(StringUtil::fill(text, u"a{1}"_s, u"b{0}"_s), "expected");
    }

    void findsTheIdInAFileName_data()
    {
        QTest::addColumn<QString>("name");
        QTest::addColumn<double>("expected");
        QTest::newRow("picture") << u"4711.jpg"_s << 4711.0;
        QTest::newRow("two dots") << u"12.5.jpg"_s << 12.0;
        QTest::newRow("letters") << u"a12.jpg"_s << qQNaN();
        QTest::newRow("no dot") << u"4711"_s << 0.0;
        QTest::newRow("empty") << u""_s << qQNaN();
    }
    void findsTheIdInAFileName()
    {
        QFETCH(QString, name);
        QTEST(StringUtil::parseIdFromName(name), "expected");
    }

    void padsText()
    {
        QCOMPARE(StringUtil::padString(u"7"_s, u"0"_s, 3), u"007"_s);
        QCOMPARE(StringUtil::padString(u"7"_s, u"0"_s, 3, false), u"700"_s);
        QCOMPARE(StringUtil::padString(u"7"_s, u"ab"_s, 4), u"abab7"_s);
        QCOMPARE(StringUtil::padString(u"1234"_s, u"0"_s, 3), u"1234"_s);
    }

    void capitalizes()
    {
        QCOMPARE(StringUtil::capitalize(u"  safety check"_s), u"Safety check"_s);
        QCOMPARE(StringUtil::capitalize(u"  safety check"_s, true), u"Safety Check"_s);
        QCOMPARE(StringUtil::capitalize(u"über uns"_s, true), u"Über Uns"_s);
        QCOMPARE(StringUtil::capitalize(QString()), QString());
    }

    void codesTheSoundOfWords_data()
    {
        QTest::addColumn<QString>("expected");
        QTest::newRow("Bahnhof") << u"163"_s;
        QTest::newRow("Achse") << u"48"_s;
        QTest::newRow("Chor") << u"47"_s;
        QTest::newRow("Schule") << u"85"_s;
        QTest::newRow("Taxi") << u"248"_s;
        QTest::newRow("Am Ei") << u"69"_s;
        QTest::newRow("See  See") << u"898"_s;
        QTest::newRow("Sassen") << u"886"_s;
        QTest::newRow("Philipp") << u"351"_s;
        QTest::newRow("Straße") << u"8278"_s;
        QTest::newRow("") << u""_s;
    }
    void codesTheSoundOfWords()
    {
        QTEST(StringUtil::getGermanSoundex(QString::fromUtf8(QTest::currentDataTag())), "expected");
    }

    void formatsSizes_data()
    {
        QTest::addColumn<qint64>("bytes");
        QTest::addColumn<QString>("expected");
        QTest::newRow("Byte") << qint64(1023) << u"1023\u00a0Byte"_s;
        QTest::newRow("KB") << qint64(1024) << u"1,0\u00a0KB"_s;
        QTest::newRow("MB") << 3 * StringUtil::MB / 2 << u"1,5\u00a0MB"_s;
        QTest::newRow("beyond 32 bits") << 5 * StringUtil::GB << u"5,0\u00a0GB"_s;
    }
    void formatsSizes()
    {
        QFETCH(qint64, bytes);
        QTEST(StringUtil::formatFileSize(bytes, 1), "expected");
    }

    void formatsProgressInOneUnit()
    {
        QCOMPARE(StringUtil::formatDownloadProgress(512, 2048, 1), u"0,5\u00a0/\u00a02,0\u00a0KB"_s);
        QCOMPARE(StringUtil::formatDownloadProgress(0, 6 * StringUtil::GB, 1),
                 u"0,0\u00a0/\u00a06,0\u00a0GB"_s);
    }

    void formatsDurations_data()
    {
        QTest::addColumn<double>("seconds");
        QTest::addColumn<QString>("expected");
        QTest::newRow("none") << 0.0 << u"00:00"_s;
        QTest::newRow("fraction") << 59.9 << u"00:59"_s;
        QTest::newRow("just below an hour") << 3599.0 << u"59:59"_s;
        QTest::newRow("hours") << 3725.0 << u"01:02:05"_s;
    }
    void formatsDurations()
    {
        QFETCH(double, seconds);
        QTEST(StringUtil::formatDuration(seconds), "expected");
    }

    void leavesOutDecimalsOfWholeValues()
    {
        QCOMPARE(StringUtil::toOptionalFixed(2, 1), u"2"_s);
        QCOMPARE(StringUtil::toOptionalFixed(2.26, 1), u"2,3"_s);
    }

    void writesBytesAsDigits()
    {
        QCOMPARE(StringUtil::fromArray("\x0a\xff"), u"0aff"_s);
        QCOMPARE(StringUtil::fromArray("\x0a\xff", true), u"0a:ff"_s);
    }
};

QTEST_GUILESS_MAIN(TestStringUtil)
#include "tst_StringUtil.moc"
