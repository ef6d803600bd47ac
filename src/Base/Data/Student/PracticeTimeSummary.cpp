#include "PracticeTimeSummary.h"

#include "DateUtil.h"
#include "PracticeData.h"
#include "Xml.h"

#include <numeric>

using namespace Qt::StringLiterals;

void PracticeTimeSummary::loadFromXML(const pugi::xml_node &element)
{
    m_days.clear();
    for (const pugi::xml_node child : Xml::Elements(element)) {
        const QDate day = QDate::fromString(Xml::text(child, "Date"), u"dd.MM.yyyy"_s);
        if (day.isValid())
            m_days[day] += Xml::number(child, "Time", 0);
    }
    enqueueDelayedChangeEvent();
}

void PracticeTimeSummary::cleanup()
{
    m_days.clear();
    enqueueDelayedChangeEvent();
}

void PracticeTimeSummary::applyPracticeData(const PracticeData &run)
{
    m_days[QDateTime::fromMSecsSinceEpoch(run.timestamp()).date()] += double(run.totalTimeUsed());
    enqueueDelayedChangeEvent();
}

double PracticeTimeSummary::timeSince(const QDate &day) const
{
    return std::accumulate(m_days.lowerBound(day), m_days.end(), 0.0);
}

double PracticeTimeSummary::today() const
{
    return timeSince(DateUtil::now().date());
}

double PracticeTimeSummary::week() const
{
    const QDate today = DateUtil::now().date();
    return timeSince(today.addDays(1 - today.dayOfWeek()));
}

double PracticeTimeSummary::total() const
{
    return std::accumulate(m_days.begin(), m_days.end(), 0.0);
}

double PracticeTimeSummary::practiceDays() const
{
    constexpr double DayMilliseconds = 24 * 60 * 60 * 1000;
    return m_days.isEmpty()
               ? 0
               : double(m_days.firstKey().startOfDay().msecsTo(DateUtil::now())) / DayMilliseconds;
}

#include "moc_PracticeTimeSummary.cpp"
