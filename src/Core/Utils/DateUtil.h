#pragma once

#include <QDateTime>

#include <functional>

/// The app's one clock, and helpers for local dates. An invalid QDateTime means "no date".
class DateUtil
{
public:
    /// The current local time. Nothing else in the app asks the system's clock.
    static QDateTime now();

    /// Replaces the clock, for tests; an empty function brings the system's back.
    static void setClock(std::function<QDateTime()> clock);

    /// Finds "DD.MM.YYYY HH:MM" in the text, with any separators in the date; no date where there is none.
    static QDateTime parseDate_DD_MM_YYYY_HH_MM(const QString &text);
};
