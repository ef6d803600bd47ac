#pragma once

#include <QDateTime>
#include <QVariantList>

#include "DataGroup.h"
#include "ExtendedIconButton.h"

/// A month by days, of which one is chosen. It shows where lessons can be requested, or chooses a date.
///
/// A tap on a day bubbles "selected" with the day's key.
class MonthCalendar : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(
        QDateTime selectedCalendarDate READ selectedCalendarDate WRITE setSelectedCalendarDate NOTIFY change)
    // Nothing before or after them can be chosen; no date for no limit
    OBSERVABLE(QDateTime, startDate, StartDate, {})
    OBSERVABLE(QDateTime, endDate, EndDate, {})
    /// The year stands on a button of its own, which opens the choice of another.
    OBSERVABLE(bool, showYearSelection, ShowYearSelection, false, updateCalendar())
    // The years to choose from; 0 for none
    OBSERVABLE(int, startYear, StartYear, 0)
    OBSERVABLE(int, endYear, EndYear, 0)
    /// Chooses any date: neither lessons nor appointments matter.
    OBSERVABLE(bool, choosesDate, ChoosesDate, false, updateCalendar())
    /// Chooses a date to come: past days are faded, appointments hidden.
    OBSERVABLE(bool, fadePastDatesAndHideAppointment, FadePastDatesAndHideAppointment, false,
               updateCalendar())
    /// The days of the months before and after look like those of the month.
    OBSERVABLE(bool, ignoreMonthLimitation, IgnoreMonthLimitation, false, updateCalendar())
    /// Each with its `text` and whether it `isSunday`.
    Q_PROPERTY(QVariantList captionList READ captionList NOTIFY calendarUpdated)
    QML_ELEMENT

public:
    explicit MonthCalendar(QQuickItem *parent = nullptr);

    QDateTime selectedCalendarDate() const { return m_selectedCalendarDate; }
    void setSelectedCalendarDate(const QDateTime &date);

    QVariantList captionList() const;
    /// The class of the cells.
    QString monthItemRenderer() const;

    /// Shows the calendars' latest data.
    void updateCalendar();

signals:
    /// After each choice, also of the same day.
    void change();
    void calendarUpdated();

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;

    SkinPart<PushButton> btnPreviousMonth{this, "btnPreviousMonth", SkinPartBase::Required};
    SkinPart<PushButton> btnNextMonth{this, "btnNextMonth", SkinPartBase::Required};
    SkinPart<QQuickItem> lblMonth{this, "lblMonth", SkinPartBase::Required};
    SkinPart<ExtendedIconButton> yearSelectDropdownBtn{this, "yearSelectDropdownBtn", SkinPartBase::Required};
    SkinPart<DataGroup> dayGroup{this, "dayGroup", SkinPartBase::Required};

private:
    QDateTime limited(const QDateTime &date) const;
    void setVisibleDate(const QDateTime &date);
    void chooseYear();
    void onDayChosen(int index);

    QDateTime m_selectedCalendarDate;
    QDateTime m_visibleDate;
};
