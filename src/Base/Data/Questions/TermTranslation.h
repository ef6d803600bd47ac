#pragma once

#include <QList>
#include <QString>
#include <QStringList>

#include <pugixml.hpp>

/// A technical term of the professional-driver questions with its translations.
class TermTranslation
{
public:
    explicit TermTranslation(const pugi::xml_node &element);

    qint64 termTranslationId() const { return m_id; }
    QString german() const { return m_german; }
    QString english() const { return m_english; }
    QString russian() const { return m_russian; }
    QString turkish() const { return m_turkish; }
    QString arabic() const { return m_arabic; }
    QString french() const { return m_french; }
    QString polish() const { return m_polish; }
    QString romanian() const { return m_romanian; }
    /// Inflections and synonyms of the German term, separated by ";" or ",".
    QString alternateGerman() const { return m_alternateGerman; }
    QStringList alternates() const;
    const QList<qint64> &questionIds() const { return m_questionIds; }

    /// Null for a language without translations.
    QString getCurrentTranslation(const QString &languageKey) const;

private:
    qint64 m_id;
    QString m_german;
    QString m_english;
    QString m_russian;
    QString m_turkish;
    QString m_arabic;
    QString m_french;
    QString m_polish;
    QString m_romanian;
    QString m_alternateGerman;
    QList<qint64> m_questionIds;
};
