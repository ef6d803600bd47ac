#include "NewTheoryDateBox.h"

#include "DateUtil.h"
#include "Enum.h"
#include "LessonBoxes.h"
#include "SessionData.h"
#include "StringTableContainer.h"

void NewTheoryDateBox::setTitle(const QString &title)
{
    m_title = title;
    emit change();
}

void NewTheoryDateBox::setDate(const QDateTime &date)
{
    m_date = date;
    emit change();
}

QString NewTheoryDateBox::day() const
{
    return SessionData::stringTable().getShortDateString(m_date);
}

QString NewTheoryDateBox::weekday() const
{
    return SessionData::stringTable().getLongWeekdayString(m_date);
}

QString NewTheoryDateBox::times() const
{
    return SessionData::stringTable().getTimeRangeString(
        m_date, DateUtil::addMinutes(m_date, Enum::PRAXIS_TRIP_OfficialDuration));
}

void NewTheoryDateBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnClose, [this] { finish({}); });
    onClick(part, btnSent, [this] { confirmDate(m_date, this, [this] { finish(m_date); }); });
    if (part == dateCalendar) {
        dateCalendar->setSelectedCalendarDate(m_date);
        connect(dateCalendar, &MonthCalendar::change, this, &NewTheoryDateBox::onChange);
    } else if (part == timeSelector) {
        connect(timeSelector, &TimeSelector::change, this, &NewTheoryDateBox::onChange);
    }
}

void NewTheoryDateBox::enterScreen()
{
    ScaledSkinnablePopUpElement::enterScreen();
    m_isPreset = false;
    timeSelector->update(m_date.time().hour(), m_date.time().minute());
    m_isPreset = true;
}

void NewTheoryDateBox::onChange()
{
    const QDate day = dateCalendar->selectedCalendarDate().date();
    // The drum has steps of five minutes. A time between them stays until the student chooses another.
    const bool isSameTime = timeSelector->hours() == m_date.time().hour() &&
                            timeSelector->minutes() == m_date.time().minute() / 5 * 5;
    if (!m_isPreset || (day == m_date.date() && isSameTime))
        return;
    setDate(DateUtil::localTime(day, QTime(timeSelector->hours(), timeSelector->minutes())));
}

void NewTheoryDateBox::finish(const QDateTime &date)
{
    // A second tap must not answer again while the box closes.
    if (const auto answer = std::exchange(m_answer, {}))
        answer(date);
    closePopUp();
}

#include "moc_NewTheoryDateBox.cpp"
