#include "Interactive360Video.h"

#include "Interactive360VideosContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// The entry of the student's language, else that of the fallback language; null without one.
template <typename Text>
const Text *inLanguage(const QHash<QString, Text> &texts)
{
    for (const QString &language :
         {SessionData::stringTable().activeLanguageKey(), StringTableContainer::FALLBACK_LANGUAGE_KEY()}) {
        if (const auto found = texts.constFind(language); found != texts.constEnd())
            return &*found;
    }
    return nullptr;
}

QString textOf(const pugi::xml_node &element, const char *attribute)
{
    const QString text = Xml::text(element, attribute);
    return text.isNull() ? u""_s : text;
}

} // namespace

Interactive360VideoEvent::Interactive360VideoEvent(const pugi::xml_node &element)
    : timeFrom(Xml::number(element, "timeFrom", 0)),
      timeTo(Xml::number(element, "timeTo", 0)),
      xFrom(Xml::number(element, "xFrom", 0)),
      xTo(Xml::number(element, "xTo", 0)),
      yFrom(Xml::number(element, "yFrom", 0)),
      yTo(Xml::number(element, "yTo", 0))
{
}

void Interactive360VideoEvent::setPassed(bool passed)
{
    if (std::exchange(m_passed, passed) != passed)
        SessionData::interactive360Videos().notifyChange();
}

Interactive360Video::Interactive360Video(const pugi::xml_node &element)
    : source(textOf(element, "src")),
      image(textOf(element, "image")),
      title(textOf(element, "title")),
      type(Xml::number(element, "type", 0)),
      hash(textOf(element, "hash")),
      size(Xml::number(element, "size", 0))
{
    for (const pugi::xml_node child : element.children("Event"))
        eventList.emplaceBack(child);
    for (const pugi::xml_node child : element.children("ResultMessage"))
        m_results.insert(textOf(child, "langKey"), {textOf(child, "passed"), textOf(child, "failed")});
    for (const pugi::xml_node child : element.children("InstructionMessage"))
        m_instructions.insert(textOf(child, "langKey"), textOf(child, "text"));
}

QString Interactive360Video::extension() const
{
    return source.mid(std::max(source.lastIndexOf(u'.'), qsizetype(0)));
}

void Interactive360Video::setStarted(bool started)
{
    if (std::exchange(m_started, started) != started)
        SessionData::interactive360Videos().notifyChange();
}

bool Interactive360Video::correct() const
{
    return std::ranges::all_of(eventList, &Interactive360VideoEvent::passed);
}

QString Interactive360Video::resultMessage() const
{
    const auto *result = eventList.isEmpty() ? nullptr : inLanguage(m_results);
    return !result ? QString() : correct() ? result->passed : result->failed;
}

QString Interactive360Video::instructionMessage() const
{
    const QString *text = inLanguage(m_instructions);
    return text ? *text : QString();
}
