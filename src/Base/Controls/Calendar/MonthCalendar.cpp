/*
 * Lays a month out as a grid of days and keeps two dates: the selected one, and the visible one
 * whose month is shown. The arrows and the year popup move only the visible date, whereas a choice
 * moves both, and each move is held within the start and end dates. All of them end in
 * updateCalendar, which writes the labels and rebuilds the cells. It does nothing until the
 * component is complete and has its day group.
 */
#include "MonthCalendar.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ItemRenderer.h"
#include "MonthCalendarDay.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StudentScheduleContainer.h"
#include "Texts.h"
#include "TimeTableContainer.h"
#include "WriteLabel.h"

#include <functional>

using namespace Qt::StringLiterals;

namespace {

// Six weeks hold any month: at most 6 days before the first plus 31 make 37, and there are 42
// cells.
constexpr int Weeks = 6;
constexpr int DaysPerWeek = StringTableContainer::DaysPerWeek;

// The date of the top left cell, which often lies in the month before. If weeks begin on Monday
// and the month on a Thursday, it is three days before the first.
QDate firstDay(QDate month)
{
    const QDate first(month.year(), month.month(), 1);
    return DateUtil::getFirstDateOfWeek(first.startOfDay(), SessionData::stringTable().firstWeekday()).date();
}

} // namespace

MonthCalendar::MonthCalendar(QQuickItem *parent)
    : SkinnedComponent(parent), m_selectedCalendarDate(DateUtil::now()), m_visibleDate(m_selectedCalendarDate)
{
}

void MonthCalendar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnPreviousMonth, [this] { setVisibleDate(m_visibleDate.addMonths(-1)); });
    onClick(part, btnNextMonth, [this] { setVisibleDate(m_visibleDate.addMonths(1)); });
    onClick(part, yearSelectDropdownBtn, &MonthCalendar::chooseYear);
    if (part == dayGroup)
        connect(dayGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
            if (event->type != "change"_L1)
                return;
            event->consumed = true;
            onDayChosen(event->data.value<IndexChange>().newIndex);
        });
    // Runs after each part, so labels and cells are filled whatever order the skin adds them in.
    updateCalendar();
}

void MonthCalendar::componentComplete()
{
    SkinnedComponent::componentComplete();
    updateCalendar();
}

void MonthCalendar::enterScreen()
{
    SkinnedComponent::enterScreen();
    // The captions and month names depend on the texts, the cells on the timetable and the
    // schedule, so a change of any of them redraws the month.
    subscribe(&Texts::instance(), &Texts::changed, this, &MonthCalendar::updateCalendar);
    subscribe(&SessionData::timeTableData(), &TimeTableContainer::change, this,
              &MonthCalendar::updateCalendar);
    subscribe(&SessionData::studentScheduleData(), &StudentScheduleContainer::change, this,
              &MonthCalendar::updateCalendar);
}

// Moves a date outside the limits onto the nearer limit; an invalid limit does not count. With a
// start on 10 May, going back from 20 May gives 10 May instead of 20 April, so the calendar stays
// in May.
QDateTime MonthCalendar::limited(const QDateTime &date) const
{
    if (startDate().isValid() && date < startDate())
        return startDate();
    return endDate().isValid() && date > endDate() ? endDate() : date;
}

void MonthCalendar::setSelectedCalendarDate(const QDateTime &date)
{
    if (!date.isValid())
        return;
    // The signal comes last, so that listeners find both dates and the cells up to date. An
    // invalid date changes nothing and emits nothing.
    m_selectedCalendarDate = limited(date);
    setVisibleDate(m_selectedCalendarDate);
    emit change();
}

void MonthCalendar::setVisibleDate(const QDateTime &date)
{
    m_visibleDate = limited(date);
    updateCalendar();
}

void MonthCalendar::onDayChosen(int index)
{
    // An index outside the list, such as -1 for no row, yields an empty variant and so a null day.
    const auto day = dayGroup->dataProvider().value(index).value<std::shared_ptr<MonthCalendarDay>>();
    if (!day)
        return;
    // The focus is looked up before the selection, which replaces the cells' data and may turn the
    // month.
    const SkinnedComponent *focused = keyboardFocus(window());
    const bool isByKeyboard = focused && dayGroup->isAncestorOf(focused);
    setSelectedCalendarDate(day->timestamp());
    // The calendar may have turned to another month, where the day has another row.
    if (isByKeyboard) {
        // The group has to lay out its new rows before one is asked for. The row's index is the
        // distance in days from the first cell: with 28 April at the top left, 3 May is row 5.
        dayGroup->ensurePolished();
        const int place = int(firstDay(m_visibleDate.date()).daysTo(m_selectedCalendarDate.date()));
        if (ItemRenderer *row = dayGroup->rowAt(place))
            row->forceActiveFocus(Qt::TabFocusReason);
    }
    bubble(u"selected"_s, day->dayKey());
}

QString MonthCalendar::monthItemRenderer() const
{
    // Fading past dates wins over choosing a date if both are set. The suffix is added to any of
    // the three: choosing a date without the month limitation gives
    // "MonthCalendarDayDateRenderer2".
    return (fadePastDatesAndHideAppointment() ? u"MonthCalendarDayTheoryRenderer"_s
            : choosesDate()                   ? u"MonthCalendarDayDateRenderer"_s
                                              : u"MonthCalendarDayRenderer"_s) +
           (ignoreMonthLimitation() ? u"2"_s : QString());
}

QVariantList MonthCalendar::captionList() const
{
    const QLocale &locale = SessionData::stringTable().locale();
    const QLocale names = SessionData::stringTable().weekdayLocale();
    QVariantList captions;
    for (int i = 0; i < DaysPerWeek; ++i) {
        // Weekdays count from 0 for Sunday here, but QLocale wants 7 for it. With 1 as the first
        // weekday, the loop goes through 1 to 6 and then 0.
        const int weekday = (SessionData::stringTable().firstWeekday() + i) % DaysPerWeek;
        const QString name =
            names.standaloneDayName(weekday == 0 ? int(Qt::Sunday) : weekday, QLocale::ShortFormat);
        captions.append(QVariantMap{{u"text"_s, locale.toUpper(name)}, {u"isSunday"_s, weekday == 0}});
    }
    return captions;
}

void MonthCalendar::updateCalendar()
{
    if (!isComponentComplete() || !dayGroup)
        return;
    const QDate month = m_visibleDate.date();
    const QString name = SessionData::stringTable().getMonthString(m_visibleDate);
    const QString year = QString::number(month.year());
    writeLabel(lblMonth, showYearSelection() ? name : name + u' ' + year);
    if (yearSelectDropdownBtn) {
        yearSelectDropdownBtn->setLabel(year);
        yearSelectDropdownBtn->setShown(showYearSelection());
    }
    QList<MonthCalendarDay> days;
    const QDate first = firstDay(month);
    for (int i = 0; i < Weeks * DaysPerWeek; ++i) {
        const QDate day = first.addDays(i);
        days.append({day, day.month() == month.month(), day == m_selectedCalendarDate.date()});
    }
    dayGroup->setItemRenderer(monthItemRenderer());
    dayGroup->setDataProvider(MonthCalendarDay::items(days, dayGroup->dataProvider()));
    emit calendarUpdated();
}

void MonthCalendar::chooseYear()
{
    QVariantList years;
    // Lists the latest year first. The check for a start year above 0 keeps the list empty when
    // none is set, where the loop would otherwise run down to year 0.
    for (int year = endYear(); startYear() > 0 && year >= startYear(); --year)
        years.append(QString::number(year));
    // The popup may call back after the calendar is gone, so the callback holds a guarded pointer
    // and then does nothing.
    const std::function<void(const QVariant &)> select = [calendar = QPointer(this)](const QVariant &year) {
        if (!calendar)
            return;
        // Whole years in months keep the month in view: from 2024 to 2022 it is -24. A day that
        // the target lacks is shortened by addMonths, as from 29 February to the 28th.
        const int months = (year.toInt() - calendar->m_visibleDate.date().year()) * 12;
        calendar->setVisibleDate(calendar->m_visibleDate.addMonths(months));
    };
    screen().showPopUp(u"DropdownBox"_s, {{u"title"_s, getText(u"Calendar.Year"_s)},
                                          {u"items"_s, years},
                                          {u"selectedItem"_s, QString::number(m_visibleDate.date().year())},
                                          {u"itemRenderer"_s, u"DropdownStringRenderer"_s},
                                          {u"select"_s, QVariant::fromValue(select)}});
}

#include "moc_MonthCalendar.cpp"
