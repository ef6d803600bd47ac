#pragma once

#include <QColor>

#include <optional>

#include "ItemRenderer.h"

class CalendarEventData;
class MonthCalendarDay;

/// A time of day in the time column.
class WeekCalendarDayTimeRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit WeekCalendarDayTimeRenderer(QQuickItem *parent = nullptr);

protected:
    void onDataChange() override { setLabel(data().toString()); }
};

/// The heading of a day.
class WeekCalendarDayTitleRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool isToday READ isToday NOTIFY dataChanged)
    Q_PROPERTY(bool hasExam READ hasExam NOTIFY dataChanged)
    Q_PROPERTY(QString weekday READ weekday NOTIFY dataChanged)
    Q_PROPERTY(QString numberText READ numberText NOTIFY dataChanged)
    Q_PROPERTY(QString examText READ examText NOTIFY dataChanged)
    Q_PROPERTY(QColor textColor READ textColor NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit WeekCalendarDayTitleRenderer(QQuickItem *parent = nullptr);

    bool isToday() const;
    bool hasExam() const;
    QString weekday() const;
    QString numberText() const;
    QString examText() const;
    QColor textColor() const;

private:
    const MonthCalendarDay *day() const;
};

/// The times of a day at which a lesson can be requested, below the student's appointments. A tap opens the
/// appointment that is there, or requests a lesson at that time.
class WeekCalendarDayRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool isToday READ isToday NOTIFY dayChanged)
    Q_PROPERTY(double totalHeight READ totalHeight CONSTANT)
    /// The lesson times, each with `top` and `height`.
    Q_PROPERTY(QVariantList freeTimes READ freeTimes NOTIFY dayChanged)
    /// Each with its `event`, `top` and `height`, `left` and `width` as shares of the column, `color`,
    /// `fontColor`, its `begin`, its `times` from begin to end, its `status` and whether it `isSimulator`.
    /// Those at the same time stand side by side.
    Q_PROPERTY(QVariantList appointments READ appointments NOTIFY dayChanged)
    QML_ELEMENT

public:
    /// Half hours.
    static constexpr int ELEMENT_COUNT = 48;
    static constexpr int ELEMENT_HEIGHT = 48;
    static constexpr int TOTAL_HEIGHT = ELEMENT_COUNT * ELEMENT_HEIGHT - 1;
    /// Of an appointment, however short it is.
    static constexpr int MINIMUM_HEIGHT = ELEMENT_HEIGHT / 2;

    explicit WeekCalendarDayRenderer(QQuickItem *parent = nullptr);

    bool isToday() const;
    static double totalHeight() { return TOTAL_HEIGHT; }
    const QVariantList &freeTimes() const { return m_freeTimes; }
    const QVariantList &appointments() const { return m_appointments; }

signals:
    void dayChanged();

protected:
    void enterScreen() override;
    void onDataChange() override { showDay(); }
    void onMouseClick() override;
    void mousePressEvent(QMouseEvent *event) override;
    /// The free times, which only the colours tell.
    QString accessibleRemark() const override;

private:
    const MonthCalendarDay *day() const;
    void showDay();
    void placeAppointments();
    /// Null where there is none.
    std::shared_ptr<CalendarEventData> appointmentAt(const QPointF &point) const;

    QVariantList m_freeTimes;
    QVariantList m_appointments;
    /// Where a finger presses the column. The keyboard chooses the whole day.
    std::optional<QPointF> m_pressed;
};
