/*
 * Wraps a month calendar in a popup: the first choice of another date goes to the answer callback
 * and closes the box.
 */
#include "DatePickerBox.h"

#include "GetText.h"
#include "Guide.h"

QString DatePickerBox::title() const
{
    return getText(QStringLiteral("Calendar.Date"));
}

bool DatePickerBox::isFullscreen() const
{
    return Guide::instance().isPhone();
}

void DatePickerBox::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    onClick(part, btnBack, &DatePickerBox::closePopUp);
    if (part == datePickerCalendar) {
        // The date is set before connecting, because setting it emits change. A date moved by the
        // calendar's limits would otherwise count as the student's answer.
        if (selectedDate().isValid())
            datePickerCalendar->setSelectedCalendarDate(selectedDate());
        connect(datePickerCalendar, &MonthCalendar::change, this, &DatePickerBox::onChange);
    }
}

void DatePickerBox::onChange()
{
    const QDateTime date = datePickerCalendar->selectedCalendarDate();
    if (date == selectedDate())
        return;
    // A second tap must not answer again while the box closes.
    if (const auto answer = std::exchange(m_answer, {}))
        answer(date);
    closePopUp();
}

#include "moc_DatePickerBox.cpp"
