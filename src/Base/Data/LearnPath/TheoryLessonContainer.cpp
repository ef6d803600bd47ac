/*
 * Keeps the lessons a student can pick, one list per language, all hanging under a single root
 * node. A lesson's `selected()` also asks the root, so closing the root deselects them all without
 * losing their own marks. `loadFromXML` takes one language at a time and adds it to those already
 * there, `selectionXML` turns the current choice back into XML, and `cleanup` starts over with a
 * fresh root.
 */
#include "TheoryLessonContainer.h"

#include "DateUtil.h"
#include "GetText.h"
#include "InLanguage.h"
#include "SettingContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

TheoryLessonList::TheoryLessonList() : BaseNodeData({}, 0, nullptr)
{
    setSelected(true);
}

QString TheoryLessonList::text() const
{
    return getText(u"TheoryLesson.OwnSelection"_s);
}

TheoryLesson::TheoryLesson(const pugi::xml_node &element, INodeData *parent)
    : BaseNodeData({}, 1, parent),
      m_id(Xml::number(element, "TheoryLessonId", 0)),
      m_name(Xml::text(element, "Text")),
      m_licenseClass(Xml::text(element, "LicenseClass"))
{
    setSelected(Xml::text(element, "Selected") == "1"_L1);
}

QString TheoryLesson::text() const
{
    const QString key = m_licenseClass.isEmpty() ? u"LearnPath.TopicClassBasic"_s : u"LearnPath.TopicClass"_s;
    return getText(key, m_name, m_licenseClass);
}

TheoryLessonContainer::TheoryLessonContainer(QObject *parent)
    : DelayedActionCollector(parent),
      m_root(std::make_shared<TheoryLessonList>()),
      m_lastSelection(DateUtil::minValue())
{
}

void TheoryLessonContainer::loadFromXML(const pugi::xml_node &element)
{
    // Without a valid date the earlier value stays, so the element of one language does not erase
    // what another brought.
    if (const QDateTime lastSelection = Xml::date(element, "LastSelection"); lastSelection.isValid())
        m_lastSelection = lastSelection;
    Lessons lessons;
    for (const pugi::xml_node child : Xml::Elements(element))
        lessons.append(std::make_shared<TheoryLesson>(child, m_root.get()));
    m_lessons.insert(Xml::text(element, "LanguageKey"), lessons);
    enqueueDelayedChangeEvent();
}

void TheoryLessonContainer::cleanup()
{
    // The lessons hold a raw pointer to the root, so they go before it is replaced.
    m_lessons.clear();
    m_root = std::make_shared<TheoryLessonList>();
    lastSelectionReset();
}

TheoryLessonContainer::Lessons TheoryLessonContainer::lessons() const
{
    const Lessons *lessons = inLanguage(m_lessons, [](const Lessons &list) { return !list.isEmpty(); });
    return lessons ? *lessons : Lessons();
}

bool TheoryLessonContainer::isExpired() const
{
    // With a delay of 2 hours, a choice made at 10:00 expires after 12:00, not at 12:00 itself.
    const auto delay = int(SessionData::settings().generalTheoryLessonSelectionDelayInHours);
    return DateUtil::addHours(m_lastSelection, delay) < DateUtil::now();
}

void TheoryLessonContainer::lastSelectionReset()
{
    m_lastSelection = DateUtil::minValue();
}

pugi::xml_document TheoryLessonContainer::selectionXML() const
{
    pugi::xml_document document;
    pugi::xml_node selection = document.append_child("TheoryLessons");
    for (const auto &lesson : lessons()) {
        // A closed root makes this false for each lesson, which leaves `TheoryLessons` empty.
        if (lesson->selected())
            Xml::setNumber(selection.append_child("TheoryLesson"), "TheoryLessonId", lesson->id());
    }
    return document;
}

#include "moc_TheoryLessonContainer.cpp"
