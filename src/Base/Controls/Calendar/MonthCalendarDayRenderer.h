#pragma once

#include <QColor>

#include "ItemRenderer.h"

class MonthCalendarDay;

/// The cell of one day. A tap chooses the day.
class MonthCalendarDayRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QColor fontColor READ fontColor NOTIFY dayChanged)
    Q_PROPERTY(bool isSelectedDay READ isSelectedDay NOTIFY dayChanged)
    Q_PROPERTY(bool isToday READ isToday NOTIFY dayChanged)
    /// Nothing can be chosen on that day with any use.
    Q_PROPERTY(bool isShaded READ isShaded NOTIFY dayChanged)
    Q_PROPERTY(bool hasExam READ hasExam NOTIFY dayChanged)
    /// Of the day's most important appointment; transparent without one.
    Q_PROPERTY(QColor statusColor READ statusColor NOTIFY dayChanged)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    QColor fontColor() const;
    bool isSelectedDay() const;
    bool isToday() const;
    bool isHoliday() const;
    virtual bool isShaded() const;
    /// The student can request a lesson on that day.
    virtual bool offersLesson() const;
    virtual bool hasExam() const;
    virtual QColor statusColor() const;

signals:
    void dayChanged();

protected:
    void onDataChange() override;
    void onMouseClick() override { tellChange(); }
    QString accessibleRemark() const override;

    /// Null while the cell has none.
    const MonthCalendarDay *day() const;
};

/// The same in a calendar that does not end with its month.
class MonthCalendarDayRenderer2 : public MonthCalendarDayRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MonthCalendarDayRenderer::MonthCalendarDayRenderer;
    bool isShaded() const override;
};

/// The cell of a calendar that only chooses a date, past or to come.
class MonthCalendarDayDateRenderer : public MonthCalendarDayRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MonthCalendarDayRenderer::MonthCalendarDayRenderer;
    bool isShaded() const override;
    bool offersLesson() const override { return false; }
    bool hasExam() const override { return false; }
    QColor statusColor() const override { return Qt::transparent; }
};

class MonthCalendarDayDateRenderer2 : public MonthCalendarDayDateRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MonthCalendarDayDateRenderer::MonthCalendarDayDateRenderer;
    bool isShaded() const override { return false; }
};

/// The cell of a calendar that only chooses a date to come.
class MonthCalendarDayTheoryRenderer : public MonthCalendarDayDateRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MonthCalendarDayDateRenderer::MonthCalendarDayDateRenderer;
    bool isShaded() const override;
};

class MonthCalendarDayTheoryRenderer2 : public MonthCalendarDayTheoryRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MonthCalendarDayTheoryRenderer::MonthCalendarDayTheoryRenderer;
    bool isShaded() const override;
};
