/*
 * Measures the lookup of texts in the shared string table container: keys that it has, altered
 * keys, and the first text after a fresh start. A Texts object puts its own two caches into the
 * container for as long as it lives and takes them out again at the end. The lookups are set
 * beside a plain QHash filled from the same table, the start beside bare parsing.
 */
#include "Benchmark.h"

#include "ConfigContainer.h"
#include "SessionData.h"
#include "StringTableCache.h"
#include "StringTableContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

/// The edition with the most tables at the start, in a language other than the fallback.
struct Texts
{
    Texts()
    {
        SessionData::config().set(u"applicationKey"_s, u"ZUKT"_s);
        // The container is given pointers to members of this object, which are already built when
        // the constructor body runs.
        container.setStringTableCache(&main);
        container.setStringTableOverrideCache(&edition);
        container.cleanup();
        container.setActiveLanguageKey(u"EN"_s);
        pugi::xml_document document;
        Xml::parse(document, StringTableSymbols().getStringTable(u"EN"_s));
        for (const pugi::xml_node &text : document.document_element().children()) {
            const QString key = Xml::text(text, "Key");
            keys.append(key);
            bare.insert(key, Xml::content(text));
            // Differs from the real key by one character, so that both lists are equally long and
            // their keys cost about the same to hash.
            missing.append(key + u'?');
        }
    }
    ~Texts()
    {
        // The container belongs to SessionData and outlives this object, so it must not keep
        // pointers to the caches that are about to go.
        container.setStringTableCache(nullptr);
        container.setStringTableOverrideCache(nullptr);
        container.cleanup();
    }

    Figure lookUp(const QStringList &wanted) const
    {
        // Collects the sizes from both sides, so that every text found is really used.
        qsizetype length = 0;
        return measure(
            [&] {
                for (const QString &key : wanted)
                    length += container.getText(key).size();
            },
            [&] {
                for (const QString &key : wanted)
                    length += bare.value(key).size();
            });
    }

    StringTableCache main{StringTableSymbols(), false};
    StringTableCache edition{MeridanSymbols(), true};
    // A reference to the shared container, not one of its own: two Texts alive at once would
    // replace each other's caches.
    StringTableContainer &container = SessionData::stringTable();
    QStringList keys;
    QStringList missing;
    QHash<QString, QString> bare;
};

const Benchmark hit("texts.hit (all keys)", 3, [] {
    const Texts texts;
    return texts.lookUp(texts.keys);
});

const Benchmark miss("texts.miss (all keys)", 6, [] {
    const Texts texts;
    return texts.lookUp(texts.missing);
});

/// Up to the first text on the screen, against parsing the same tables and doing nothing with them.
const Benchmark start("texts.start", 1.5, [] {
    Texts texts;
    // Gathered before the measurement, so that the floor does not pay for fetching the tables. A
    // language without a table in one of the two sets adds nothing for it.
    QList<QByteArray> documents;
    for (const QString &language : texts.container.allLanguageKeys())
        for (const StringTableSymbols &symbols : {StringTableSymbols(), StringTableSymbols(MeridanSymbols())})
            if (const QByteArray table = symbols.getStringTable(language); !table.isNull())
                documents.append(table);
    return measure(
        [&] {
            // Part of the measured work, since the first text has to be looked up in an emptied
            // container.
            texts.container.cleanup();
            texts.container.getText(u"State.Login"_s);
        },
        [&] {
            for (const QByteArray &table : documents) {
                pugi::xml_document document;
                Xml::parse(document, table);
            }
        });
});

} // namespace
