#pragma once

#include "Ebook.h"

#include <QList>
#include <QObject>

class IEbookPageSearch;
class IStringTable;

/// The books of one product in one language, and where the student is in them.
class EbookList : public QObject
{
    Q_OBJECT

public:
    using Book = std::shared_ptr<const Ebook>;

    /// The string table and the search outlive the list. The language key is appended to the address.
    EbookList(const IStringTable &stringTable, IEbookPageSearch &pageSearch, const QString &baseUrl,
              bool showCloseButton, const pugi::xml_node &bookList);

    QString languageKey() const { return m_languageKey; }
    bool showCloseButton() const { return m_showCloseButton; }
    const QList<Book> &books() const { return m_books; }
    /// Null only when there is no book.
    Book currentBook() const { return m_currentBook; }
    void setCurrentBook(const Book &book);
    /// The left page of the spread on the screen; null for the first page.
    EbookPagePointer currentPage() const { return m_currentPage; }
    void setCurrentPage(const EbookPagePointer &page);
    /// Back to the first page of the first book.
    void reset();

    QString getText(const QString &key) const;

    /// Searches the current book; an empty term ends the search.
    void searchEbookPage(const QString &term);
    void resetSearchResult();
    /// Null without a search.
    QString lastSearchTerm() const { return m_lastSearchTerm; }
    /// A book whose pages are the hits; null without a result.
    Book searchResult() const { return m_searchResult; }
    QString searchTitle() const;

    QString getPagePreviewUrl(const EbookPage &page) const;
    QString getPageUrl(const EbookPage &page) const;

    bool hasBook(const QString &key) const { return findBook(key) != nullptr; }
    bool gotoEbookByKey(const QString &key);
    /// Null when no book has the page, and for the first page when spreads are asked for.
    EbookPagePointer findEbookPageByKey(const QString &key, bool spread) const;
    /// Goes to the spread with that page of a book that the menus offer.
    bool gotoEbookPageByKey(const QString &key);

    bool showMainMenuItem() const { return menuBookCount() > 0; }
    bool showEbookSelectionMenu() const { return menuBookCount() > 1; }

signals:
    void bookChanged();
    void pageChanged();
    void searchResultReceived();

private:
    Book findBook(const QString &key) const;
    qsizetype menuBookCount() const;
    void onSearchAnswer(const pugi::xml_node &book);
    QString addressOf(const EbookPage &page, QLatin1String folder, QLatin1String ending) const;

    const IStringTable &m_stringTable;
    IEbookPageSearch &m_pageSearch;
    QString m_baseUrl;
    bool m_showCloseButton;
    QString m_languageKey;
    QList<Book> m_books;
    Book m_currentBook;
    EbookPagePointer m_currentPage;
    QString m_lastSearchTerm;
    Book m_searchResult;
    /// Tells the last search from those whose answers come too late.
    int m_searchCount = 0;
};
