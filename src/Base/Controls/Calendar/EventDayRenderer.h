/*
 * Two renderers form a nested list: a day holds a group, and the group's rows are the day's
 * appointments. Neither keeps its item in a field of its own; both unwrap it from the row's data
 * whenever they need it.
 */
#pragma once

#include <QColor>

#include "CalendarDay.h"
#include "DataGroup.h"
#include "ItemRenderer.h"

/// A day of the student's calendar: its appointments below their date.
class EventDayRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit EventDayRenderer(QQuickItem *parent = nullptr);

    // Null if the row has no data or data of another type, so check it before use.
    std::shared_ptr<CalendarDay> calendarDay() const { return data().value<std::shared_ptr<CalendarDay>>(); }

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<DataGroup> eventGroup{this, "eventGroup", SkinPartBase::Required};

private:
    void showEvents();
};

/// An appointment. A tap opens a lesson; exams and holidays only tell of themselves.
class EventEntryRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString from READ from NOTIFY dataChanged)
    Q_PROPERTY(QString to READ to NOTIFY dataChanged)
    Q_PROPERTY(QString status READ status NOTIFY dataChanged)
    Q_PROPERTY(QColor statusColor READ statusColor NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    // Null under the same conditions as a day; the getters below then return empty texts and a
    // transparent colour.
    std::shared_ptr<CalendarEventData> calendarEvent() const
    {
        return data().value<std::shared_ptr<CalendarEventData>>();
    }

    QString from() const;
    QString to() const;
    QString status() const;
    QColor statusColor() const;

protected:
    void onDataChange() override;
    void onMouseClick() override;
    // Joins the start time and the status only; the end time is left out.
    QString accessibleRemark() const override { return from() + u' ' + status(); }
};
