#pragma once

#include <QDate>
#include <QMap>

#include <pugixml.hpp>

#include "DelayedActionCollector.h"

class PracticeData;

/// How long the student has practised on each day.
class PracticeTimeSummary : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    /// Adds the time of a run to its day.
    void applyPracticeData(const PracticeData &run);

    // Seconds. The week begins on Monday.
    double today() const;
    double week() const;
    double total() const;
    /// No date before the first practice.
    QDate lastDay() const { return m_days.isEmpty() ? QDate() : m_days.lastKey(); }
    /// Days since the first day of practice, with their fraction.
    double practiceDays() const;

private:
    double timeSince(const QDate &day) const;

    /// Seconds by day.
    QMap<QDate, double> m_days;
};
