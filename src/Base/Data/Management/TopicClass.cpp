/*
 * Keeps attendance per theory topic and sums it up for a licence class. A TopicClass builds its
 * items from XML, and each item passes its changes on to that owner. Attended lessons go through
 * addLessonCount(), which also hands the new total to the lesson status; setLessonCount() alone
 * keeps nothing there.
 */
#include "TopicClass.h"

#include "InLanguage.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "Xml.h"

#include <algorithm>
#include <cmath>

TopicItem::TopicItem(const pugi::xml_node &element, TopicClass *owner)
    : m_licenseClass(owner->licenseClass()),
      m_topicId(Xml::text(element, "TopicId")),
      m_lessonCount(Xml::number(element, "LessonCount", 0)),
      m_upcomingTheoreticalLessons(CalendarEventData::readList(element.child("UpcomingTheoreticalLessons")))
{
    // Lessons that do not take place are dropped once, here, so callers of the list need not check
    // again.
    m_upcomingTheoreticalLessons.removeIf([](const auto &lesson) { return !lesson->takesPlace(); });
    for (const pugi::xml_node name : Xml::Elements(element.child("TopicTexts")))
        m_names.insert(Xml::text(name, "LanguageKey"), Xml::text(name, "Name"));
    connect(this, &TopicItem::change, owner, &TopicClass::enqueueDelayedChangeEvent);
}

QString TopicItem::name() const
{
    const QString name = textInLanguage(m_names);
    return name.isEmpty() ? m_topicId : name;
}

void TopicItem::addLessonCount(double count)
{
    // This must come first: the element below carries the new total, not the increment. With 3
    // lessons and a count of 1 it says 4.
    setLessonCount(m_lessonCount + count);
    pugi::xml_document document;
    pugi::xml_node item = document.append_child("TopicItem");
    Xml::setAttribute(item, "TopicId", m_topicId);
    Xml::setNumber(item, "LessonCount", m_lessonCount);
    SessionData::lessonStatus().keep(item);
}

void TopicItem::setLessonCount(double count)
{
    if (std::exchange(m_lessonCount, count) != count)
        enqueueDelayedChangeEvent();
}

void TopicItem::applySelection(bool apply)
{
    // The mark is cleared even when apply is false, so a second call counts nothing.
    if (std::exchange(m_selected, false) && apply)
        addLessonCount(1);
}

TopicClass::TopicClass(const pugi::xml_node &element) : m_licenseClass(Xml::text(element, "Class"))
{
    // The items read the licence class from this half-built object, so it has to be set before the
    // loop.
    for (const pugi::xml_node child : Xml::Elements(element))
        m_topicItemList.append(std::make_shared<TopicItem>(child, this));
}

double TopicClass::lessonCount() const
{
    double count = 0;
    for (const auto &item : m_topicItemList)
        count += item->lessonCount();
    return count;
}

double TopicClass::mandatoryLessonCount() const
{
    const ManagementStatusContainer &school = SessionData::managementStatus();
    if (m_licenseClass == Basic)
        return school.mandatoryTheoreticalBasicLessons();
    const auto licenseClass = school.getLicenseClass(m_licenseClass);
    return licenseClass ? licenseClass->mandatoryTheoreticalLessons() : 0;
}

int TopicClass::percentage() const
{
    // Rounded down, so that 100 appears only when all is done: 13 of 14 lessons give 92.
    const double percent = std::floor(lessonCount() * 100 / mandatoryLessonCount());
    // With no mandatory lessons, 0 / 0 is NaN and gives 0, while 2 / 0 is infinite and gives 100.
    // Clamping precedes the cast because an infinite value does not fit an int.
    return std::isnan(percent) ? 0 : int(std::clamp(percent, 0.0, 100.0));
}

#include "moc_TopicClass.cpp"
