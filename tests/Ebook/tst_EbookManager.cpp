#include <QSignalSpy>
#include <QTest>

#include "EbookManager.h"
#include "Enum.h"
#include "IEbookPageSearch.h"
#include "IStringTable.h"
#include "Parser.h"
#include "ResponseHandlers.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

namespace {

struct Texts : IStringTable
{
    QString getText(const QString &key) const override { return u'[' + key + u']'; }
    QString activeLanguageKey() const override { return u"DE"_s; }
};

/// Keeps the searches until a test answers them.
struct Search : IEbookPageSearch
{
    void searchEbookPage(double bookId, const QString &term, const QObject *, Answer answer) override
    {
        terms.append(QString::number(bookId) + term);
        answers.append(answer);
    }
    QStringList terms;
    QList<Answer> answers;
};

QByteArray book(const QByteArray &key, int pages, const QByteArray &more = {})
{
    QByteArray text = "<B BookId='7' Key='" + key + "' ShowMenuItem='true'><BookPages>";
    for (int page = 1; page <= pages; ++page)
        text += "<P PageIndex='" + QByteArray::number(page) + "' Page='" + key + " p" +
                QByteArray::number(page) + "'/>";
    return text + "</BookPages>" + more + "</B>";
}

int pageOf(const EbookPagePointer &page)
{
    return page ? page->index : 0;
}

} // namespace

class tst_EbookManager : public QObject
{
    Q_OBJECT

    void load(const QByteArray &books, const QByteArray &language = "DE")
    {
        m_manager.parseData(1, m_texts, m_search, u"http://books/"_s, true,
                            TestXml("<BookList LanguageKey='" + language + "'>" + books + "</BookList>"));
    }

    EbookManager &m_manager = EbookManager::instance();
    TestApplication m_application;
    Texts m_texts;
    Search m_search;

private slots:
    void init()
    {
        m_manager.cleanup();
        m_search = {};
    }

    void keepsTheListOnTheScreen()
    {
        QSignalSpy changes(&m_manager, &EbookManager::bookChanged);
        load(book("A", 4) + book("B", 2));
        QVERIFY(!m_manager.isLoaded());
        QVERIFY(!m_manager.selectEbookList(1, "FR"));
        QVERIFY_THROWS_EXCEPTION(std::logic_error, m_manager.currentList());
        QVERIFY(m_manager.selectEbookList(1, "DE"));
        QVERIFY(m_manager.selectEbookList(1, "DE"));
        QCOMPARE(changes.size(), 1);
        const EbookPagePointer page = m_manager.findEbookPageByKey("B p2", false);
        QCOMPARE(m_manager.getPageUrl(page), u"http://books/DE/B/SWF/2.swf"_s);
        QCOMPARE(m_manager.getPagePreviewUrl(page), u"http://books/DE/B/JPG/thumb/2.jpg"_s);
        QCOMPARE(page->label(), u"p2"_s);

        // A reload waits for the next selection, and pages that are still shown stay.
        load(book("C", 2));
        QCOMPARE(m_manager.currentBook()->key(), u"A"_s);
        QVERIFY(m_manager.selectEbookList(1, "DE"));
        QCOMPARE(m_manager.currentBook()->key(), u"C"_s);
        QCOMPARE(changes.size(), 2);
        QCOMPARE(page->book->key(), u"B"_s);
        load({});
        QVERIFY(m_manager.selectEbookList(1, "DE"));
        QVERIFY(!m_manager.currentBook() && !m_manager.showMainMenuItem());
    }

    void findsSpreads_data()
    {
        QTest::addColumn<int>("page");
        QTest::addColumn<int>("left");
        QTest::newRow("the first page stands alone") << 1 << 0;
        QTest::newRow("left") << 2 << 2;
        QTest::newRow("right") << 3 << 2;
    }
    void findsSpreads()
    {
        QFETCH(int, page);
        QFETCH(int, left);
        load(book("A", 1) + book("B", 6));
        m_manager.selectEbookList(1, "DE");
        const QString key = u"B p%1"_s.arg(page);
        QCOMPARE(pageOf(m_manager.findEbookPageByKey(key, false)), page);
        QCOMPARE(pageOf(m_manager.findEbookPageByKey(key, true)), left);
        QCOMPARE(m_manager.gotoEbookPageByKey(key), left > 0);
        QCOMPARE(pageOf(m_manager.currentPage()), left);
        QCOMPARE(m_manager.currentBook()->key(), left ? u"B"_s : u"A"_s);

        // The first hit of a search opens its spread.
        m_manager.gotoEbookByKey("B");
        m_manager.currentList().searchEbookPage("sign");
        m_search.answers.last()(TestXml("<Book Key='B'><BookPages><P PageIndex='" + QByteArray::number(page) +
                                        "'/></BookPages></Book>"));
        QCOMPARE(pageOf(m_manager.currentPage()), left);
    }

    void readsTheTableOfContents()
    {
        load(book("A", 3,
                  "<BookIndexEntries><E Text='1' Page='p3' Color='#00FF00'><E Text='1.1' Page='p2'/></E>"
                  "<E Text='2' Page='gone'><E Text='2.1' Page='p2'/></E></BookIndexEntries>"));
        m_manager.selectEbookList(1, "DE");
        const auto &index = m_manager.currentBook()->index();
        QCOMPARE(index.size(), 2u);
        QCOMPARE(index[0]->color, 65280.);
        QCOMPARE(index[0]->page->index, 2);
        QCOMPARE(index[1]->text, u"1.1"_s);
        QCOMPARE(index[1]->level, 1);
    }

    void searches()
    {
        load(book("A", 6) + book("B", 6));
        m_manager.selectEbookList(1, "DE");
        EbookList &list = m_manager.currentList();
        QSignalSpy results(&m_manager, &EbookManager::searchResultReceived);
        list.searchEbookPage("sign");
        list.searchEbookPage("sign");
        QCOMPARE(m_search.terms, {u"7sign"_s});
        m_search.answers[0](TestXml("<Book><BookPages/></Book>"));
        QCOMPARE(m_manager.searchTitle(), u"[Ebook.NoResult]"_s);
        QCOMPARE(results.size(), 1);

        // A failed search can be repeated.
        list.searchEbookPage("lane");
        m_search.answers[1]({});
        list.searchEbookPage("lane");
        QCOMPARE(m_search.terms.size(), 3);

        // An answer for the last book is none for this one.
        list.gotoEbookByKey("B");
        m_search.answers[2](TestXml("<Book><BookPages><P PageIndex='4'/></BookPages></Book>"));
        QVERIFY(!list.searchResult() && !list.currentPage());
    }

    void theServicesListsReachTheirProduct()
    {
        const auto receive = [](const QString &name, const QByteArray &key,
                                const QByteArray &language = "DE") {
            ResponseHandlers::parseEntry(
                name, TestXml("<L LanguageKey='" + language + "'>" + book(key, 2) + "</L>"));
        };
        SessionData::registerEventListener();
        SessionData::settings().set("URL.Ebook", u"http://main/"_s);
        setEdition(Enum::ApplicationKey_ZUKT);
        SessionData::stringTable().loadFromXML("DE", "<T/>");
        SessionData::stringTable().checkActiveLanguage();
        receive(Enum::RESPONSETYPE_BookList, "A");
        receive(Enum::RESPONSETYPE_bGQ_BookList, "N");
        QCOMPARE(m_manager.currentBook()->key(), u"A"_s);
        QCOMPARE(m_manager.getPageUrl(m_manager.findEbookPageByKey("A p1", false)),
                 u"http://main/DE/A/SWF/1.swf"_s);
        QCOMPARE(Parser::parseBookPages("DE", "A-1"), {u"A 1"_s});
        QVERIFY(Parser::parseBookPages("DE", "N-1").isEmpty());

        // The books follow the student's language.
        SessionData::stringTable().loadFromXML("EN", "<T/>");
        receive(Enum::RESPONSETYPE_BookList, "E", "EN");
        QCOMPARE(m_manager.currentBook()->key(), u"A"_s);
        SessionData::stringTable().setActiveLanguageKey("EN");
        QCOMPARE(m_manager.currentBook()->key(), u"E"_s);
        ResponseHandlers::cleanup(Enum::RESPONSETYPE_BookList);
        QVERIFY(!m_manager.isLoaded());
        QVERIFY(m_manager.hasBook(Enum::PRODUCT_BGQ, "DE", "N"));
        setEdition({});
    }
};

QTEST_GUILESS_MAIN(tst_EbookManager)
#include "tst_EbookManager.moc"
