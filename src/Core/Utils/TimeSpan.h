#pragma once

#include <cmath>

/// A span of time in milliseconds, with its parts and totals. A negative span has negative parts.
class TimeSpan
{
public:
    explicit TimeSpan(double milliseconds, double seconds = 0, double minutes = 0, double hours = 0,
                      double days = 0)
        : m_total(std::floor(milliseconds) + seconds * Second + minutes * Minute + hours * Hour + days * Day)
    {
    }

    int hours() const { return part(Hour, 24); }
    int minutes() const { return part(Minute, 60); }
    int seconds() const { return part(Second, 60); }
    int milliseconds() const { return part(1, 1000); }

    double totalDays() const { return m_total / Day; }
    double totalHours() const { return m_total / Hour; }
    double totalMinutes() const { return m_total / Minute; }
    double totalSeconds() const { return m_total / Second; }
    double totalMilliseconds() const { return m_total; }

private:
    static constexpr double Second = 1000;
    static constexpr double Minute = 60 * Second;
    static constexpr double Hour = 60 * Minute;
    static constexpr double Day = 24 * Hour;

    int part(double unit, int next) const { return int(std::fmod(std::floor(m_total / unit), next)); }

    double m_total;
};
