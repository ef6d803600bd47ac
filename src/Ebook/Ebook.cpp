#include "Ebook.h"

#include "Log4Flex.h"
#include "StringUtil.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

void collect(const std::vector<EbookIndexEntry> &entries, std::vector<const EbookIndexEntry *> &result)
{
    for (const EbookIndexEntry &entry : entries) {
        if (!entry.page)
            continue;
        result.push_back(&entry);
        collect(entry.indexEntries, result);
    }
}

} // namespace

QString EbookPage::label() const
{
    return key.contains(book->key()) ? key.mid(book->key().size() + 1) : key;
}

Ebook::Ebook(const pugi::xml_node &book)
    : m_bookId(Xml::number(book, "BookId", 0)), m_name(Xml::text(book, "Name")),
      m_key(Xml::text(book, "Key")), m_showMenuItem(Xml::text(book, "ShowMenuItem") == "true"_L1),
      m_width(Xml::number(book, "Width", 0)), m_height(Xml::number(book, "Height", 0))
{
    for (const pugi::xml_node &page : Xml::Elements(book.child("BookPages")))
        m_bookPages.push_back({this, Xml::integer(page, "PageIndex"), Xml::text(page, "Page")});
    m_indexEntries = readEntries(book.child("BookIndexEntries"), 0);
}

std::vector<EbookIndexEntry> Ebook::readEntries(const pugi::xml_node &parent, int level) const
{
    std::vector<EbookIndexEntry> entries;
    for (const pugi::xml_node &node : Xml::Elements(parent)) {
        EbookIndexEntry entry{.level = level, .text = Xml::text(node, "Text")};
        if (QString color = Xml::text(node, "Color"); !color.isEmpty())
            entry.color = StringUtil::toNumber(color.replace(u'#', u"0x"_s));
        const QString key = m_key + u' ' + Xml::text(node, "Page");
        if (const auto position = positionOf(key)) {
            entry.page = leftPage(*position);
            entry.firstPage = m_bookPages[*position].index;
        } else {
            Log4Flex::warn(u"The book has no page '%1'!"_s.arg(key));
        }
        entry.indexEntries = readEntries(node, level + 1);
        entries.push_back(std::move(entry));
    }
    return entries;
}

const std::vector<const EbookIndexEntry *> &Ebook::index() const
{
    if (!m_index)
        collect(m_indexEntries, m_index.emplace());
    return *m_index;
}

EbookPagePointer Ebook::pageAt(qsizetype position) const
{
    if (position < 0 || position >= std::ssize(m_bookPages))
        return nullptr;
    return share(&m_bookPages[position]);
}

std::optional<EbookPagePointer> Ebook::findPage(const QString &key, bool spread) const
{
    const auto position = positionOf(key);
    if (!position)
        return std::nullopt;
    return share(spread ? leftPage(*position) : &m_bookPages[*position]);
}

std::optional<size_t> Ebook::positionOf(const QString &key) const
{
    const auto page = std::ranges::find(m_bookPages, key, &EbookPage::key);
    if (page == m_bookPages.end())
        return std::nullopt;
    return page - m_bookPages.begin();
}

const EbookPage *Ebook::leftPage(size_t position) const
{
    if (position == 0)
        return nullptr;
    return &m_bookPages[position % 2 ? position : position - 1];
}

EbookPagePointer Ebook::share(const EbookPage *page) const
{
    return page ? EbookPagePointer(shared_from_this(), page) : nullptr;
}
