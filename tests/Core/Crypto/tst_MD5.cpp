/*
 * Pins MD5 digests of short texts and their lower-case hex spelling.
 */
#include <QTest>

#include "MD5.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

class TestMD5 : public QObject
{
    Q_OBJECT

private slots:
    void namesTexts()
    {
        // Stored names are compared with these.
        QCOMPARE(StringUtil::fromArray(MD5::hash(u""_s)), u"d41d8cd98f00b204e9800998ecf8427e"_s);
        QCOMPARE(StringUtil::fromArray(MD5::hash(u"abc"_s)), u"900150983cd24fb0d6963f7d28e17f72"_s);
        QCOMPARE(StringUtil::fromArray(MD5::hash(u"ä"_s)), u"8419b71c87a225a2c70b50486fbee545"_s);
        // In ISO-8859-1 this letter is the single byte E4, so both sides hash the same one byte.
        QCOMPARE(MD5::hashMultiByte(u"ä"_s, "ISO-8859-1"), MD5::hashBinary("\xe4"));
    }
};

QTEST_GUILESS_MAIN(TestMD5)
#include "tst_MD5.moc"
