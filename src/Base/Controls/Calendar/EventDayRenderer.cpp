/*
 * Shows a day as its date above a group of events, and an event as a title with times, status and
 * colour. The day renderer gives its events to the group as items, and each entry renderer reads
 * its own event from there. Labels are set when the data changes, the other texts are worked out
 * when read, and a click on an entry opens a popup with its event.
 */
#include "EventDayRenderer.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

namespace {

/// Where the appointment is, or else what it is.
QString titleOf(const CalendarEventData &event)
{
    // The order matters: the place is asked for only when the event is neither exam, holiday nor
    // simulator, and a general word stands in for an empty place.
    if (event.isExam())
        return getText(event.isTheoryExam() ? u"Calendar.theoreticalExam"_s : u"Calendar.practicalExam"_s) +
               event.examClass();
    if (event.isHoliday())
        return event.remark();
    if (event.isSimulator())
        return event.instructor();
    const QString place = event.locationtext();
    return place.isEmpty() ? getText(u"Calendar.DrivingLesson"_s) : place;
}

} // namespace

EventDayRenderer::EventDayRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

void EventDayRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == eventGroup)
        showEvents();
}

void EventDayRenderer::onDataChange()
{
    setLabel(calendarDay() ? SessionData::stringTable().getLongDateString(calendarDay()->day()) : QString());
    showEvents();
}

void EventDayRenderer::showEvents()
{
    // The group and the day can arrive in either order. Both partAdded and onDataChange come here,
    // and the later of the two fills the group.
    if (!eventGroup || !calendarDay())
        return;
    eventGroup->setDataProvider(DataGroup::items<CalendarEventData>(calendarDay()->events()));
    // The list around it places the other days by the height that this one has now.
    eventGroup->ensurePolished();
}

void EventEntryRenderer::onDataChange()
{
    const auto event = calendarEvent();
    setLabel(event ? titleOf(*event) : QString());
    setInteractive(event && !event->isExam() && !event->isHoliday());
}

QString EventEntryRenderer::from() const
{
    return calendarEvent() ? SessionData::stringTable().getShortTimeString(calendarEvent()->startTimestamp())
                           : QString();
}

QString EventEntryRenderer::to() const
{
    return calendarEvent() ? SessionData::stringTable().getShortTimeString(calendarEvent()->endTimestamp())
                           : QString();
}

QString EventEntryRenderer::status() const
{
    // An empty status gives an empty text without asking the string table for a label.
    return calendarEvent() && !calendarEvent()->status().isEmpty()
               ? SessionData::stringTable().getCalendarStatusLabel(calendarEvent()->status())
               : QString();
}

QColor EventEntryRenderer::statusColor() const
{
    // The colour is made opaque, as fromRgb ignores any alpha; without an event nothing is to be
    // seen.
    return calendarEvent() ? QColor::fromRgb(calendarEvent()->statusColor()) : QColor(Qt::transparent);
}

void EventEntryRenderer::onMouseClick()
{
    screen().showPopUp(u"RequestInfoBox"_s, {{u"event"_s, QVariant::fromValue(calendarEvent())}});
}

#include "moc_EventDayRenderer.cpp"
