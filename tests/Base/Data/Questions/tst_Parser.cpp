/*
 * Checks how Parser::parseBookPages turns a reference such as "A/B-12,13/45" into entries of book
 * and page for one language. A small library set before the first test decides which books exist,
 * while the student and the configuration in SessionData decide about one more. Both are global
 * state, so they are put back after the last test.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "Parser.h"
#include "SessionData.h"
#include "Student.h"

using namespace Qt::StringLiterals;

class TestParser : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        // Just A and B exist, and just in DE, so X counts as missing and the same references under
        // FR give an empty list.
        Parser::setLibrary([](const QString &languageKey, const QString &bookKey) {
            return languageKey == "DE"_L1 && (bookKey == "A"_L1 || bookKey == "B"_L1);
        });
    }
    void cleanupTestCase()
    {
        Parser::setLibrary({});
        SessionData::reset(true);
    }

    void listsPagesOfTheStudentsBooks_data()
    {
        QTest::addColumn<QString>("reference");
        QTest::addColumn<QStringList>("expected");
        QTest::newRow("all books") << u"A/B-12,13/45"_s << QStringList{u"A 12"_s, u"A 13"_s, u"B 45"_s};
        QTest::newRow("blanks") << u" A / B - 12, 13 / 45 "_s << QStringList{u"A 12"_s, u"A 13"_s, u"B 45"_s};
        // Books and page groups pair up by position: 12 and 13 belong to X and vanish with it,
        // while B keeps 45.
        QTest::newRow("a book that is missing") << u"X/B-12,13/45"_s << QStringList{u"B 45"_s};
        QTest::newRow("only such") << u"X-1"_s << QStringList();
        QTest::newRow("more after a second dash") << u"A-1-2"_s << QStringList{u"A 1"_s};
        QTest::newRow("too few pages") << u"A/B-12"_s << QStringList{u"A 12"_s};
        QTest::newRow("no pages") << u"A"_s << QStringList();
        QTest::newRow("empty") << u""_s << QStringList();
        QTest::newRow("none") << QString() << QStringList();
    }
    void listsPagesOfTheStudentsBooks()
    {
        QFETCH(QString, reference);
        QTEST(Parser::parseBookPages(u"DE"_s, reference), "expected");
        QCOMPARE(Parser::parseBookPages(u"FR"_s, reference), QStringList());
    }

    void knowsTheClientsTextbook()
    {
        pugi::xml_document data;
        data.load_string("<StudentData AccountId='7' LicenseClassesKeys='B;CE'/>");
        SessionData::student().loadFromXML(data.document_element());
        // C is not in the library. It is listed once the application key is set and the licence
        // keys contain CE; either condition alone leaves the list empty.
        QCOMPARE(Parser::parseBookPages(u"DE"_s, u"C-7"_s), QStringList());
        SessionData::config().set(u"applicationKey"_s, u"GPYK"_s);
        QCOMPARE(Parser::parseBookPages(u"DE"_s, u"C-7"_s), QStringList{u"C 7"_s});
        data.document_element().attribute("LicenseClassesKeys") = "B";
        SessionData::student().loadFromXML(data.document_element());
        QCOMPARE(Parser::parseBookPages(u"DE"_s, u"C-7"_s), QStringList());
    }
};

QTEST_GUILESS_MAIN(TestParser)
#include "tst_Parser.moc"
