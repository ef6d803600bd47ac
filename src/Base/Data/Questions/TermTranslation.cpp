#include "TermTranslation.h"

#include "InLanguage.h"
#include "SettingContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

struct Language
{
    QLatin1String key;
    const char *attribute;
};

constexpr Language languages[]{{"EN"_L1, "English"}, {"RU"_L1, "Russian"}, {"TU"_L1, "Turkish"},
                               {"AR"_L1, "Arabic"},  {"FR"_L1, "French"},  {"PL"_L1, "Polish"},
                               {"RM"_L1, "Romanian"}};

} // namespace

TermTranslation::TermTranslation(const pugi::xml_node &element)
    : m_id(Xml::id(element, "TermTranslationId")),
      m_german(Xml::text(element, "German")),
      m_alternateGerman(Xml::text(element, "AlternateGerman")),
      m_questionIds(Xml::ids(element, "QuestionIds"))
{
    for (const Language &language : languages)
        m_translations.insert(language.key, Xml::text(element, language.attribute));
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

QString TermTranslation::languageKey()
{
    const QString chosen = SessionData::settings().termTranslationLanguage();
    if (!chosen.isEmpty())
        return chosen;
    const QString own = SessionData::stringTable().chosenLanguageKey();
    return std::ranges::find(languages, own, &Language::key) == std::end(languages) ? u"EN"_s : own;
}

QString TermTranslation::getCurrentTranslation(const QString &languageKey) const
{
    return m_translations.contains(languageKey) ? textInLanguage(m_translations, languageKey) : QString();
}
