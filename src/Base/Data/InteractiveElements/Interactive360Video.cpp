#include "Interactive360Video.h"

#include "InLanguage.h"
#include "Interactive360VideosContainer.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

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
    if (eventList.isEmpty())
        return {};
    const auto text =
        correct() ? &Interactive360VideoEventResult::passed : &Interactive360VideoEventResult::failed;
    const auto *result =
        inLanguage(m_results, [text](const auto &texts) { return !(texts.*text).isEmpty(); });
    return result ? result->*text : QString();
}

QString Interactive360Video::instructionMessage() const
{
    return textInLanguage(m_instructions);
}
