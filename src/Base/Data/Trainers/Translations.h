#pragma once

#include <QHash>
#include <QMap>
#include <QString>

#include <pugixml.hpp>

/// Texts or media of a trainer by their keys, each in the languages that the service sent.
class Translations
{
public:
    /// Adds the elements of a list. Their language stands with them or with the list.
    void load(const pugi::xml_node &list, const char *keyAttribute, const char *valueAttribute);
    void add(const QString &key, const QString &languageKey, const QString &value);

    /// In the language that the student reads best; null without any.
    QString find(const QString &key) const;

private:
    QHash<QString, QMap<QString, QString>> m_values;
};
