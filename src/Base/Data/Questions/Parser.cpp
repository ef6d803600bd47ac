#include "Parser.h"

#include "Edition.h"
#include "SessionData.h"
#include "Student.h"

#include <utility>

using namespace Qt::StringLiterals;

namespace {

Parser::HasBook &library()
{
    static Parser::HasBook hasBook;
    return hasBook;
}

bool isAvailable(const QString &languageKey, const QString &bookKey)
{
    // The client's own textbook for trucks is no e-book of the service.
    if (bookKey == "C"_L1 && SessionData::edition().clientBrand && SessionData::student().hasHaldenBook())
        return true;
    return library() && library()(languageKey, bookKey);
}

} // namespace

void Parser::setLibrary(HasBook hasBook)
{
    library() = std::move(hasBook);
}

QStringList Parser::parseBookPages(const QString &languageKey, const QString &reference)
{
    const QStringList parts = QString(reference).remove(u' ').split(u'-');
    const QStringList books = parts.first().split(u'/');
    const QStringList pageGroups = parts.value(1).split(u'/');
    QStringList entries;
    for (qsizetype i = 0; i < books.size(); ++i) {
        if (!isAvailable(languageKey, books.at(i)))
            continue;
        for (const QString &page : pageGroups.value(i).split(u',', Qt::SkipEmptyParts))
            entries += books.at(i) + u' ' + page;
    }
    return entries;
}
