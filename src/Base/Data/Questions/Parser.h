#pragma once

#include <QStringList>

#include <functional>

/// Reads references to pages of the e-books, as questions and practical packages carry them.
class Parser
{
public:
    /// True when the student has the book, for the current product.
    using HasBook = std::function<bool(const QString &languageKey, const QString &bookKey)>;

    /// Installs the e-book model's answer. Before that, no book is there.
    static void setLibrary(HasBook hasBook);

    /// The pages that the student can open, each as the book's key, a blank and the page. "A/B-12,13/45"
    /// names two pages of book A and one of book B.
    static QStringList parseBookPages(const QString &languageKey, const QString &reference);
};
