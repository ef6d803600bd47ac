#include "Symbol.h"

#include <QFile>
#include <QHash>
#include <QQmlFile>
#include <QUrl>

using namespace Qt::StringLiterals;

namespace {

struct Entry
{
    QString file;
    /// Its picture is loaded at the first use.
    Symbol symbol;
};

QHash<QString, Entry> &symbolTable()
{
    static QHash<QString, Entry> table = [] {
        QHash<QString, Entry> entries;
        QFile file(u":/symbols/symbols.tsv"_s);
        file.open(QIODevice::ReadOnly);
        const auto lines = QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts).mid(1);
        for (const QString &line : lines) {
            const auto cells = line.split(u'\t');
            entries[cells[0]] = {u":/symbols/"_s + cells[1],
                                 {{}, cells[2] == "mono"_L1, cells[3] == "mirror"_L1}};
        }
        return entries;
    }();
    return table;
}

} // namespace

Symbol Symbol::find(const QString &source)
{
    if (source.isEmpty())
        return {};
    const auto entry = symbolTable().find(source);
    if (entry == symbolTable().end()) {
        const QString file = source.contains(u':') ? QQmlFile::urlToLocalFileOrQrc(source) : source;
        return {Picture::fromFile(file)};
    }
    if (entry->symbol.picture.isNull())
        entry->symbol.picture = Picture::fromFile(entry->file);
    return entry->symbol;
}

QStringList Symbol::names()
{
    return symbolTable().keys();
}
