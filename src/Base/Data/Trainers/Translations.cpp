/*
 * Files values by key and language and chooses the language only on lookup; a later value for the
 * same pair replaces the earlier one.
 */
#include "Translations.h"

#include "InLanguage.h"
#include "Xml.h"

void Translations::load(const pugi::xml_node &list, const char *keyAttribute, const char *valueAttribute)
{
    const QString listLanguage = Xml::text(list, "LanguageKey");
    for (const pugi::xml_node &entry : Xml::Elements(list)) {
        const QString language = Xml::text(entry, "LanguageKey");
        add(Xml::text(entry, keyAttribute), language.isNull() ? listLanguage : language,
            Xml::text(entry, valueAttribute));
    }
}

void Translations::add(const QString &key, const QString &languageKey, const QString &value)
{
    m_values[key][languageKey] = value;
}

QString Translations::find(const QString &key) const
{
    // An unknown key gives an empty map here and is not added to the hash.
    return textInLanguage(m_values.value(key));
}
