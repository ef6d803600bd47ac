#pragma once

#include <QString>

#include <limits>
#include <memory>
#include <optional>
#include <vector>

#include <pugixml.hpp>

class Ebook;

/// A page of a book. Whoever holds one keeps its book.
struct EbookPage
{
    const Ebook *book;
    /// Counts from 1.
    int index;
    /// The book's key, a blank and the page's label.
    QString key;

    QString label() const;
};
using EbookPagePointer = std::shared_ptr<const EbookPage>;

/// An entry of a book's table of contents.
struct EbookIndexEntry
{
    /// 0 for the top level.
    int level;
    QString text;
    /// Red, green and blue as one number; NaN without a colour.
    double color = std::numeric_limits<double>::quiet_NaN();
    /// The left page of the spread that it leads to; null for the first page and where the book has no such
    /// page.
    const EbookPage *page = nullptr;
    /// The number of the page on which it begins itself.
    int firstPage = 0;
    std::vector<EbookIndexEntry> indexEntries;
};

/// One textbook with its pages and its table of contents. Create it with std::make_shared.
class Ebook : public std::enable_shared_from_this<Ebook>
{
public:
    explicit Ebook(const pugi::xml_node &book);
    Ebook(const Ebook &) = delete;
    Ebook &operator=(const Ebook &) = delete;

    double bookId() const { return m_bookId; }
    QString name() const { return m_name; }
    QString key() const { return m_key; }
    bool showMenuItem() const { return m_showMenuItem; }
    double width() const { return m_width; }
    double height() const { return m_height; }

    const std::vector<EbookPage> &bookPages() const { return m_bookPages; }
    const std::vector<EbookIndexEntry> &indexEntries() const { return m_indexEntries; }
    /// The entries of all levels in their order, without those that lead nowhere and what is below them.
    const std::vector<const EbookIndexEntry *> &index() const;

    /// The page at that position, counted from 0; null beyond the ends.
    EbookPagePointer pageAt(qsizetype position) const;

    /// Nothing when the book has no such page. With the flag, the left page of the spread that holds it, which
    /// is null for the first page: it stands alone.
    std::optional<EbookPagePointer> findPage(const QString &key, bool spread) const;

private:
    std::vector<EbookIndexEntry> readEntries(const pugi::xml_node &parent, int level) const;
    std::optional<size_t> positionOf(const QString &key) const;
    /// Null for the first page.
    const EbookPage *leftPage(size_t position) const;
    EbookPagePointer share(const EbookPage *page) const;

    double m_bookId;
    QString m_name;
    QString m_key;
    bool m_showMenuItem;
    double m_width;
    double m_height;
    std::vector<EbookPage> m_bookPages;
    std::vector<EbookIndexEntry> m_indexEntries;
    mutable std::optional<std::vector<const EbookIndexEntry *>> m_index;
};
