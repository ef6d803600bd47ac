#include "EbookList.h"

#include "IEbookPageSearch.h"
#include "IStringTable.h"
#include "Log4Flex.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

EbookList::EbookList(const IStringTable &stringTable, IEbookPageSearch &pageSearch, const QString &baseUrl,
                     bool showCloseButton, const pugi::xml_node &bookList)
    : m_stringTable(stringTable), m_pageSearch(pageSearch), m_baseUrl(baseUrl),
      m_showCloseButton(showCloseButton), m_languageKey(Xml::text(bookList, "LanguageKey"))
{
    for (const pugi::xml_node &book : Xml::Elements(bookList))
        m_books.append(std::make_shared<Ebook>(book));
    m_currentBook = m_books.value(0);
}

void EbookList::setCurrentBook(const Book &book)
{
    if (book == m_currentBook)
        return;
    m_currentBook = book;
    setCurrentPage(nullptr);
    emit bookChanged();
    resetSearchResult();
}

void EbookList::setCurrentPage(const EbookPagePointer &page)
{
    if (page == m_currentPage)
        return;
    m_currentPage = page;
    emit pageChanged();
}

void EbookList::reset()
{
    resetSearchResult();
    m_currentBook = m_books.value(0);
    m_currentPage = nullptr;
    emit bookChanged();
    emit pageChanged();
}

QString EbookList::getText(const QString &key) const
{
    return m_stringTable.getText(key);
}

void EbookList::searchEbookPage(const QString &term)
{
    if (term.isEmpty())
        return resetSearchResult();
    if (term == m_lastSearchTerm || !m_currentBook)
        return;
    m_lastSearchTerm = term;
    m_pageSearch.searchEbookPage(m_currentBook->bookId(), term, this,
                                 [this, search = ++m_searchCount](const pugi::xml_node &book) {
                                     // The student may have gone on to another term or book.
                                     if (search == m_searchCount)
                                         onSearchAnswer(book);
                                 });
}

void EbookList::resetSearchResult()
{
    ++m_searchCount;
    m_lastSearchTerm = QString();
    m_searchResult = nullptr;
    emit searchResultReceived();
}

void EbookList::onSearchAnswer(const pugi::xml_node &book)
{
    // After a failure the same term can be searched again.
    if (!book)
        return resetSearchResult();
    m_searchResult = std::make_shared<Ebook>(book);
    if (!m_searchResult->bookPages().empty()) {
        const int hit = m_searchResult->bookPages().front().index;
        // Pages with even numbers lie on the left.
        const EbookPagePointer page = m_currentBook->pageAt((hit % 2 ? hit - 1 : hit) - 1);
        if (page || hit == 1)
            setCurrentPage(page);
    }
    emit searchResultReceived();
}

QString EbookList::searchTitle() const
{
    if (!m_searchResult)
        return u""_s;
    if (m_searchResult->bookPages().empty())
        return getText(u"Ebook.NoResult"_s);
    return getText(u"Ebook.SearchResult"_s) + u' ' + m_lastSearchTerm;
}

QString EbookList::addressOf(const EbookPage &page, QLatin1String folder, QLatin1String ending) const
{
    return m_baseUrl + m_languageKey + u'/' + page.book->key() + folder + QString::number(page.index) +
           ending;
}

QString EbookList::getPagePreviewUrl(const EbookPage &page) const
{
    return addressOf(page, "/JPG/thumb/"_L1, ".jpg"_L1);
}

QString EbookList::getPageUrl(const EbookPage &page) const
{
    return addressOf(page, "/SWF/"_L1, ".swf"_L1);
}

EbookList::Book EbookList::findBook(const QString &key) const
{
    const auto book = std::ranges::find(m_books, key, &Ebook::key);
    return book == m_books.end() ? nullptr : *book;
}

qsizetype EbookList::menuBookCount() const
{
    return std::ranges::count_if(m_books, &Ebook::showMenuItem);
}

bool EbookList::gotoEbookByKey(const QString &key)
{
    const Book book = findBook(key);
    if (book)
        setCurrentBook(book);
    return book != nullptr;
}

EbookPagePointer EbookList::findEbookPageByKey(const QString &key, bool spread) const
{
    for (const Book &book : m_books) {
        if (const auto page = book->findPage(key, spread))
            return *page;
    }
    return nullptr;
}

bool EbookList::gotoEbookPageByKey(const QString &key)
{
    for (const Book &book : m_books) {
        if (!book->showMenuItem())
            continue;
        const auto page = book->findPage(key, true);
        if (!page)
            Log4Flex::warn(u"The book '%1' has no page '%2'!"_s.arg(book->key(), key));
        if (!page || !*page)
            continue;
        m_currentBook = book;
        m_currentPage = *page;
        emit bookChanged();
        emit pageChanged();
        return true;
    }
    return false;
}

#include "moc_EbookList.cpp"
