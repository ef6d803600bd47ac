#pragma once

#include "SessionData.h"
#include "StringTableContainer.h"

#include <QMap>

#include <algorithm>

/// What the service has sent in several languages, by their keys: the entry that the student reads best. It
/// is the chosen language's, else that of another language of the account, English or the edition's own, else
/// any: a foreign text can at least be looked up. Null where no entry fits.
template <typename Text, typename Fits>
const Text *inLanguage(const QMap<QString, Text> &texts, Fits fits,
                       const QString &chosen = SessionData::stringTable().activeLanguageKey())
{
    const auto find = [&](const QString &languageKey) -> const Text * {
        const auto text = texts.constFind(languageKey);
        return text != texts.cend() && fits(*text) ? &*text : nullptr;
    };
    if (const Text *text = find(chosen))
        return text;
    for (const QString &languageKey : SessionData::stringTable().furtherLanguageKeys()) {
        if (const Text *text = find(languageKey))
            return text;
    }
    const auto any = std::find_if(texts.cbegin(), texts.cend(), fits);
    return any == texts.cend() ? nullptr : &*any;
}

/// The same of plain texts, without those that are empty.
inline QString textInLanguage(const QMap<QString, QString> &texts,
                              const QString &chosen = SessionData::stringTable().activeLanguageKey())
{
    const QString *text = inLanguage(
        texts, [](const QString &entry) { return !entry.isEmpty(); }, chosen);
    return text ? *text : QString();
}
