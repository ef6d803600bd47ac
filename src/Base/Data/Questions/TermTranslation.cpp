#include "TermTranslation.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

TermTranslation::TermTranslation(const pugi::xml_node &element)
    : m_id(Xml::id(element, "TermTranslationId")),
      m_german(Xml::text(element, "German")),
      m_english(Xml::text(element, "English")),
      m_russian(Xml::text(element, "Russian")),
      m_turkish(Xml::text(element, "Turkish")),
      m_arabic(Xml::text(element, "Arabic")),
      m_french(Xml::text(element, "French")),
      m_polish(Xml::text(element, "Polish")),
      m_romanian(Xml::text(element, "Romanian")),
      m_alternateGerman(Xml::text(element, "AlternateGerman")),
      m_questionIds(Xml::ids(element, "QuestionIds"))
{
}

QStringList TermTranslation::alternates() const
{
    QStringList alternates;
    const QChar separator = m_alternateGerman.contains(u';') ? u';' : u',';
    for (const QString &part : m_alternateGerman.split(separator)) {
        if (const QString alternate = part.trimmed(); !alternate.isEmpty())
            alternates.append(alternate);
    }
    return alternates;
}

QString TermTranslation::getCurrentTranslation(const QString &languageKey) const
{
    if (languageKey == "EN"_L1)
        return m_english;
    if (languageKey == "TU"_L1)
        return m_turkish;
    if (languageKey == "RU"_L1)
        return m_russian;
    if (languageKey == "AR"_L1)
        return m_arabic;
    if (languageKey == "FR"_L1)
        return m_french;
    if (languageKey == "PL"_L1)
        return m_polish;
    if (languageKey == "RM"_L1)
        return m_romanian;
    return QString();
}
