/*
 * Supplies the app's current time and does arithmetic, parsing and comparison on local dates. The
 * clock rests on two static values: a replaceable source and the last time confirmed by a service,
 * which ElapsedClock carries forward. Results built from a day and a time of day go through
 * localTime, which deals with hours that the clock change skips.
 */
#include "DateUtil.h"

#include "ElapsedClock.h"

#include <QRegularExpression>

#include <cmath>
#include <optional>
#include <utility>

using namespace Qt::StringLiterals;

namespace {

std::function<QDateTime()> s_clock;

/// What a service has told, and when.
struct Confirmation
{
    QDateTime time;
    std::chrono::milliseconds at;
};
std::optional<Confirmation> s_confirmation;

/// A server that has lost its own clock begins again many years ago.
constexpr int FirstYear = 2020;

} // namespace

QDateTime DateUtil::now()
{
    const QDateTime device = s_clock ? s_clock() : QDateTime::currentDateTime();
    if (!s_confirmation)
        return device;
    const QDateTime real = s_confirmation->time.addMSecs((ElapsedClock::now() - s_confirmation->at).count());
    // A device clock three days ahead is overruled; one that is two hours off is kept.
    return std::abs(device.msecsTo(real)) > TIME_TYPE_Days ? real : device;
}

void DateUtil::confirm(const QDateTime &serviceTime)
{
    if (serviceTime.isValid() && serviceTime.date().year() >= FirstYear)
        s_confirmation = Confirmation{serviceTime, ElapsedClock::now()};
}

bool DateUtil::isConfirmed()
{
    return s_confirmation.has_value();
}

void DateUtil::setClock(std::function<QDateTime()> clock)
{
    s_clock = std::move(clock);
    // A confirmation made under the former clock would otherwise overrule the new one.
    s_confirmation.reset();
}

QDateTime DateUtil::minValue()
{
    return QDateTime::fromMSecsSinceEpoch(0);
}

QDateTime DateUtil::localTime(QDate date, QTime time)
{
    if (!date.isValid() || !time.isValid())
        return {};
    const QDateTime result(date, time);
    // Where 02:30 is skipped, the day before at 02:30 plus one day lands behind the gap.
    return result.isValid() ? result : QDateTime(date.addDays(-1), time).addDays(1);
}

QDateTime DateUtil::getDate(const QDateTime &date)
{
    return date.date().startOfDay();
}

QDateTime DateUtil::addHours(const QDateTime &date, int hours)
{
    const int total = date.time().hour() + hours;
    // Rounding down makes negative totals work: 01:00 less 3 hours gives -2, so one day back and
    // hour 22. Integer division would give day 0.
    const int days = int(std::floor(total / 24.0));
    const QTime time = date.time();
    return localTime(date.date().addDays(days),
                     QTime(total - days * 24, time.minute(), time.second(), time.msec()));
}

QDateTime DateUtil::addMinutes(const QDateTime &date, double minutes)
{
    if (!date.isValid() || std::isnan(minutes))
        return {};
    // UTC has no clock changes, so the hands move evenly. Fractions of a second in the added span
    // are cut off.
    const QDateTime hands = QDateTime(date.date(), date.time(), Qt::UTC).addSecs(qint64(minutes * 60));
    return localTime(hands.date(), hands.time());
}

QDateTime DateUtil::parseDate_DD_MM_YYYY_HH_MM(const QString &text)
{
    static const QRegularExpression pattern(u"(\\d\\d).(\\d\\d).(\\d{4}) (\\d\\d):(\\d\\d)"_s);
    const auto match = pattern.match(text);
    if (!match.hasMatch())
        return {};
    const auto part = [&match](int index) { return match.captured(index).toInt(); };
    return localTime(QDate(part(3), part(2), part(1)), QTime(part(4), part(5)));
}

QDateTime DateUtil::parseDate_YYYYMMDD(const QString &text)
{
    static const QRegularExpression pattern(u"\\d{8}"_s);
    // Without a match the captured text is empty, which gives an invalid day and so no date.
    return QDate::fromString(pattern.match(text).captured(), u"yyyyMMdd"_s).startOfDay();
}

QDateTime DateUtil::getFirstDateOfWeek(const QDateTime &date, int firstWeekday)
{
    // Qt counts Monday as 1 and Sunday as 7; the remainder makes 7 and 0 the same day. For a
    // Wednesday in a week from Monday, (3 - 1 + 7) % 7 goes back 2 days.
    return date.addDays(-((date.date().dayOfWeek() - firstWeekday + 7) % 7));
}

QDateTime DateUtil::getLastDateOfWeek(const QDateTime &date, int firstWeekday)
{
    return getFirstDateOfWeek(date, firstWeekday).addDays(6);
}

bool DateUtil::isEqual(const QDateTime &first, const QDateTime &second)
{
    return first.isValid() == second.isValid() && (!first.isValid() || first == second);
}

bool DateUtil::isToday(const QDateTime &date)
{
    return date.date() == now().date();
}

QString DateUtil::getKey(const QDateTime &date)
{
    const QDate day = date.date();
    // 5 March 2024 becomes 20240205.
    return QString::number(day.year() * 10000 + (day.month() - 1) * 100 + day.day());
}

QDate DateUtil::dateOfKey(const QString &key)
{
    // Text that is no number gives 0, and day 0 makes the date invalid.
    const int number = key.toInt();
    return QDate(number / 10000, number / 100 % 100 + 1, number % 100);
}

double DateUtil::timeDifference(const QDateTime &from, const QDateTime &to, TimeType unit)
{
    // Half an hour backwards is -1 hours. A day is always 24 hours here, so two midnights around a
    // 23-hour day are 0 days apart.
    return std::floor(double(from.msecsTo(to)) / double(unit));
}
