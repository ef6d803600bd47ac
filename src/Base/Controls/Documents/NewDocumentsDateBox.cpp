#include "NewDocumentsDateBox.h"

#include "SessionData.h"
#include "StringTableContainer.h"

void NewDocumentsDateBox::setTitle(const QString &title)
{
    m_title = title;
    emit titleChanged();
}

QDateTime NewDocumentsDateBox::currentSelectedCalendarDay() const
{
    return dateCalendar ? dateCalendar->selectedCalendarDate() : QDateTime();
}

QString NewDocumentsDateBox::dateText() const
{
    return SessionData::stringTable().getMediumDateString(currentSelectedCalendarDay());
}

QString NewDocumentsDateBox::weekdayText() const
{
    return SessionData::stringTable().getLongWeekdayString(currentSelectedCalendarDay());
}

void NewDocumentsDateBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnClose, [this] { finish({}); });
    onClick(part, btnSent, [this] { finish(currentSelectedCalendarDay()); });
    if (part == dateCalendar) {
        if (previousDate().isValid())
            dateCalendar->setSelectedCalendarDate(previousDate());
        connect(dateCalendar, &MonthCalendar::change, this, &NewDocumentsDateBox::change);
        emit change();
    }
}

void NewDocumentsDateBox::finish(const QDateTime &date)
{
    // A second tap must not answer again while the box closes.
    if (const auto answer = std::exchange(m_answer, {}))
        answer(date);
    closePopUp();
}

#include "moc_NewDocumentsDateBox.cpp"
