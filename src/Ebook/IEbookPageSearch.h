#pragma once

#include <QString>

#include <functional>

#include <pugixml.hpp>

class QObject;

/// Searches the text of a book for the e-book model, which knows no service.
class IEbookPageSearch
{
public:
    /// Gets a "Book" element whose pages are the hits; an empty node when the search has failed.
    using Answer = std::function<void(const pugi::xml_node &book)>;

    virtual ~IEbookPageSearch() = default;

    /// The answer comes once, later, unless the context is gone by then.
    virtual void searchEbookPage(double bookId, const QString &term, const QObject *context,
                                 Answer answer) = 0;
};
