#pragma once

#include <QHash>
#include <QString>

#include <pugixml.hpp>

/// Texts or media of a trainer by their keys, each in the languages that the service sent.
class Translations
{
public:
    /// Adds the elements of a list. Their language stands with them or with the list.
    void load(const pugi::xml_node &list, const char *keyAttribute, const char *valueAttribute);
    void add(const QString &key, const QString &languageKey, const QString &value);

    /// In the active language, else in the fallback language; null without either.
    QString find(const QString &key) const;

private:
    QHash<QString, QHash<QString, QString>> m_values;
};
