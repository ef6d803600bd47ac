/*
 * Pins down how XML is read, kept and written by the helpers around pugixml. The data-driven tests
 * mostly use the row's name as input, so a row shows the raw text next to the values expected from
 * it. Attributes are read leniently, with a fixed result for absent or malformed text, while whole
 * documents are refused if they are incomplete, too deep or too large. The last tests cover
 * elements that outlive their document and text that must survive being written and parsed again.
 */
#include <QTest>

#include "FSGroupClass.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

class TestXml : public QObject
{
    Q_OBJECT

private slots:
    void readsValues_data()
    {
        QTest::addColumn<QByteArray>("element");
        QTest::addColumn<double>("number");
        QTest::addColumn<int>("integer");
        QTest::addColumn<bool>("flag");

        const auto row = [](const char *value, double number, int integer, bool flag = false) {
            QTest::newRow(value) << "<A v='"_ba + value + "'/>" << number << integer << flag;
        };
        // An absent attribute is not a number, whereas the empty one in the next row counts as 0.
        // As integers both give 0.
        QTest::newRow("absent") << "<A/>"_ba << qQNaN() << 0 << false;
        row("", 0, 0);
        row("malformed", qQNaN(), 0);
        row("12.9", 12.9, 12);
        row(" 0042 ", 42, 42);
        // Integers wrap modulo 2^32 after the text has become a double. The nearest double is a
        // multiple of 2^21, and 906 * 2^21 = 1900019712 is what remains.
        row("12345678901234567890123", 12345678901234567890123.0, 1900019712);
        row("True", qQNaN(), 0, true);
        row("true", qQNaN(), 0, true);
        // Only the spellings True, true and 1 are expected to set a flag; other capitals do not.
        row("TRUE", qQNaN(), 0);
        row("1", 1, 1, true);
        row("-1", -1, -1);
        // 2147483652 is 2^31 + 4, or 0x80000004, which does not fit a signed int but keeps its
        // bits. The next row, -2147483644, is the same pattern written as a negative number, so
        // both spellings give the same mask.
        row("2147483652", 2147483652.0, int(FSGroupClass::ERWEITERUNG | FSGroupClass::B));
        row("-2147483644", -2147483644.0, int(FSGroupClass::ERWEITERUNG | FSGroupClass::B));
    }
    void readsValues()
    {
        QFETCH(QByteArray, element);
        pugi::xml_document document;
        QVERIFY(Xml::parse(document, element));
        QTEST(Xml::number(document.first_child(), "v"), "number");
        QTEST(Xml::integer(document.first_child(), "v"), "integer");
        QTEST(Xml::flag(document.first_child(), "v"), "flag");
    }

    /// Masks wrap, ids and counts never do.
    void readsIdsAndCounts_data()
    {
        QTest::addColumn<qint64>("id");
        QTest::addColumn<int>("count");
        QTest::newRow("7") << qint64(7) << 7;
        QTest::newRow("2147483653") << qint64(2147483653) << 100;
        // This is 2^32 + 5. Wrapping would turn it into a count of 5, but counts are limited to
        // the range 0 to 100 that the test passes in.
        QTest::newRow("4294967301") << qint64(4294967301) << 100;
        QTest::newRow("9007199254740991") << qint64(9007199254740991) << 100;
        // This is 2^53 + 1, which a double cannot hold. An id read by way of a double would come
        // out one off.
        QTest::newRow("9007199254740993") << qint64(9007199254740993) << 100;
        QTest::newRow("9223372036854775807") << std::numeric_limits<qint64>::max() << 100;
        QTest::newRow(" 0x10 ") << qint64(16) << 16;
        // The two readers differ here: as an id the text gives 0, as a count it is a huge number
        // and is cut to 100.
        QTest::newRow("1e300") << qint64(0) << 100;
        QTest::newRow("-5") << qint64(-5) << 0;
        QTest::newRow("many") << qint64(0) << 0;
    }
    void readsIdsAndCounts()
    {
        pugi::xml_document document;
        QVERIFY(Xml::parse(document, "<A v='"_ba + QTest::currentDataTag() + "'/>"));
        QTEST(Xml::count(document.first_child(), "v", 100), "count");
        QTEST(Xml::id(document.first_child(), "v"), "id");
        QTEST(Xml::ids(document.first_child(), "v").first(), "id");
    }

    void tellsAbsentTextsFromEmptyOnes()
    {
        pugi::xml_document document;
        document.load_string("<A empty=''/>");
        QVERIFY(Xml::text(document.first_child(), "absent").isNull());
        QVERIFY(!Xml::text(document.first_child(), "empty").isNull());
    }

    void takesOnlyWholeDocuments_data()
    {
        QTest::addColumn<bool>("isWhole");
        QTest::newRow("<A><B/></A>") << true;
        QTest::newRow("<A><B/>") << false;
        QTest::newRow("<html>") << false;
        QTest::newRow("") << false;
        QTest::newRow("text") << false;
    }
    void takesOnlyWholeDocuments()
    {
        pugi::xml_document document;
        const QByteArray bytes = QTest::currentDataTag();
        QTEST(Xml::parse(document, bytes), "isWhole");
        // After a refusal the document must be empty, so that nobody goes on with the part that
        // was read.
        QTEST(!document.first_child().empty(), "isWhole");
        QTEST(bool(Xml::parseShared(bytes)), "isWhole");
    }

    void refusesEndlessNesting()
    {
        const auto nested = [](int levels) {
            return QByteArray("<A>").repeated(levels) + "<B/>" + QByteArray("</A>").repeated(levels);
        };
        pugi::xml_document document;
        // The two nested parts are siblings, so at most 102 elements lie within each other
        // although 201 are named A. Depth counts, not the number of opened elements.
        QVERIFY(Xml::parse(document, "<A>" + nested(100) + nested(100) + "</A>"));
        QVERIFY(!Xml::parse(document, nested(100'000)));
        QVERIFY(!Xml::parseShared(nested(100'000)));
    }

    void refusesWhatWouldFillTheMemory()
    {
        // The text takes about 20 MB, four bytes per element, but a parsed node needs many times
        // that. Both ways of parsing must refuse it.
        const QByteArray answer = "<A>" + QByteArray("<a/>").repeated(5'000'000) + "</A>";
        pugi::xml_document document;
        QVERIFY(!Xml::parse(document, answer));
        QVERIFY(!Xml::parseShared(answer));
    }

    void keepsElementsBeyondTheirDocument()
    {
        // One element comes from a document on the stack, the other from a shared one. Both
        // documents are gone when the block ends, so the kept elements must hold on to their nodes
        // themselves.
        Xml::KeptElement copied, shared;
        {
            pugi::xml_document document;
            Xml::parse(document, "<A><B v='1'/></A>");
            copied = Xml::keep(document.first_child().first_child());
            const auto sharedDocument = Xml::parseShared("<A><B v='2'/></A>");
            shared = Xml::keep(sharedDocument->first_child().first_child());
        }
        QCOMPARE(Xml::toBytes(copied.node), "<B v=\"1\"/>"_ba);
        QCOMPARE(Xml::toBytes(shared.node), "<B v=\"2\"/>"_ba);
    }

    void readsListsOfNumbers()
    {
        pugi::xml_document document;
        document.load_string("<A none='' one='3' more='3;;-4;'/>");
        QVERIFY(Xml::integers(document.first_child(), "absent").isEmpty());
        QVERIFY(Xml::integers(document.first_child(), "none").isEmpty());
        QCOMPARE(Xml::integers(document.first_child(), "one"), QList<int>{3});
        // An empty part counts as 0, also the one after the last semicolon, so positions in the
        // list are preserved. Only a wholly empty attribute gives an empty list.
        QCOMPARE(Xml::integers(document.first_child(), "more"), (QList<int>{3, 0, -4, 0}));
    }

    void skipsTextsBetweenElements()
    {
        pugi::xml_document document;
        QVERIFY(Xml::parse(document, "<A>text<B/><!-- --><C> </C></A>"));
        QStringList names;
        for (const pugi::xml_node &child : Xml::Elements(document.first_child())) {
            names.append(QString::fromUtf8(child.name()));
            // Element C contains just a blank and still counts as having no elements.
            QVERIFY(Xml::Elements(child).isEmpty());
        }
        QCOMPARE(names, (QStringList{u"B"_s, u"C"_s}));
    }

    void writesWhatItCanReadAgain()
    {
        pugi::xml_document document;
        pugi::xml_node element = document.append_child("A");
        // XML cannot represent the characters U+0001 and U+000B, so they are dropped. Line break
        // and tab must survive, although a parser turns them into blanks unless they are escaped,
        // and the literal text &#1; must not come back as a character.
        Xml::setAttribute(element, "v", u"ü <&\"' \u0001\u000bone\n\ttwo &#1;"_s);
        // All 13 digits must be written; an exponent or rounding would change the stamp.
        Xml::setNumber(element, "stamp", 1764200000123.0);
        // Not-a-number writes no attribute at all, so it reads back as absent.
        Xml::setNumber(element, "none", qQNaN());
        const QByteArray bytes = Xml::toBytes(element);
        QVERIFY(Xml::parse(document, bytes));
        QCOMPARE(Xml::text(document.first_child(), "v"), u"ü <&\"' one\n\ttwo &#1;"_s);
        QCOMPARE(Xml::text(document.first_child(), "stamp"), u"1764200000123"_s);
        QVERIFY(Xml::text(document.first_child(), "none").isNull());
    }
};

QTEST_GUILESS_MAIN(TestXml)
#include "tst_Xml.moc"
