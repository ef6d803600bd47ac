/*
 * Checks date parsing, calendar arithmetic, week limits and a clock that corrects the device by
 * times a service has confirmed. Expected values are local times that at() reads from ISO text, so
 * they depend on the time zone in force. Clocks and time zone belong to the whole process, and
 * cleanup() resets them after each test.
 */
#include <QTest>

#include <cmath>
#include <ctime>

#include "DateUtil.h"
#include "ElapsedClock.h"
#include "TimeSpan.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class TestDateUtil : public QObject
{
    Q_OBJECT

private:
    // The texts carry no offset and are read as local time, so a change of time zone has to come
    // before this call.
    static QDateTime at(const char *text)
    {
        return QDateTime::fromString(QString::fromLatin1(text), Qt::ISODate);
    }

    // tzset() makes the C library read TZ again; setting the variable is not enough by itself.
    static void setTimeZone(const char *name)
    {
        qputenv("TZ", name);
        tzset();
    }

private slots:
    void cleanup()
    {
        DateUtil::setClock({});
        ElapsedClock::setClock({});
        setTimeZone("Europe/Berlin");
    }

    void readsDates()
    {
        QCOMPARE(DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"on 04.05.2026 07:08"_s), at("2026-05-04T07:08:00"));
        QCOMPARE(DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"04/05-2026 07:08"_s), at("2026-05-04T07:08:00"));
        // A day that does not exist is refused and not carried over into March.
        QVERIFY(!DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"31.02.2026 07:08"_s).isValid());
        QVERIFY(!DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"04.05.2026 24:08"_s).isValid());
        QVERIFY(!DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"04.05.2026"_s).isValid());
        QCOMPARE(DateUtil::parseDate_YYYYMMDD(u"x20260504"_s), at("2026-05-04T00:00:00"));
        QVERIFY(!DateUtil::parseDate_YYYYMMDD(u"2026-05-04"_s).isValid());
    }

    void keepsDatesThatTheClocksSkip()
    {
        // Clocks in Berlin jump from 2 to 3 on this day, so 02:30 is moved on by the missing hour.
        QCOMPARE(DateUtil::parseDate_DD_MM_YYYY_HH_MM(u"29.03.2026 02:30"_s), at("2026-03-29T03:30:00"));
        setTimeZone("Africa/Cairo"); // summer time begins at midnight there
        QCOMPARE(DateUtil::parseDate_YYYYMMDD(u"20240426"_s), at("2024-04-26T01:00:00"));
        QCOMPARE(DateUtil::getDate(at("2024-04-26T12:00:00")), at("2024-04-26T01:00:00"));
    }

    void addsHoursOnTheLocalCalendar_data()
    {
        QTest::addColumn<QDateTime>("from");
        QTest::addColumn<int>("hours");
        QTest::addColumn<QDateTime>("expected");
        QTest::newRow("over the day") << at("2026-05-04T20:15:30") << 5 << at("2026-05-05T01:15:30");
        // 24 hours back is 3 May 00:15, and one more gives 2 May 23:15.
        QTest::newRow("back") << at("2026-05-04T00:15:00") << -25 << at("2026-05-02T23:15:00");
        // Noon stays noon although 23 hours really pass. In the autumn row it is 25.
        QTest::newRow("summer time") << at("2026-03-28T12:00:00") << 24 << at("2026-03-29T12:00:00");
        QTest::newRow("winter time") << at("2026-10-24T12:00:00") << 24 << at("2026-10-25T12:00:00");
    }
    void addsHoursOnTheLocalCalendar()
    {
        QFETCH(QDateTime, from);
        QFETCH(int, hours);
        QTEST(DateUtil::addHours(from, hours), "expected");
    }

    void findsTheWeek_data()
    {
        QTest::addColumn<int>("firstWeekday");
        QTest::addColumn<QDateTime>("first");
        QTest::addColumn<QDateTime>("last");
        // Weekdays count from Sunday as 0. The tested day is a Sunday: the last day of a week from
        // Monday, the first of one from Sunday and the second of one from Saturday.
        QTest::newRow("from Monday") << 1 << at("2026-05-04T09:00:00") << at("2026-05-10T09:00:00");
        QTest::newRow("from Sunday") << 0 << at("2026-05-10T09:00:00") << at("2026-05-16T09:00:00");
        QTest::newRow("from Saturday") << 6 << at("2026-05-09T09:00:00") << at("2026-05-15T09:00:00");
    }
    void findsTheWeek()
    {
        QFETCH(int, firstWeekday);
        const QDateTime sunday = at("2026-05-10T09:00:00");
        QTEST(DateUtil::getFirstDateOfWeek(sunday, firstWeekday), "first");
        QTEST(DateUtil::getLastDateOfWeek(sunday, firstWeekday), "last");
    }

    void namesDays()
    {
        DateUtil::setClock([] { return at("2026-01-31T23:59:00"); });
        QVERIFY(DateUtil::isToday(at("2026-01-31T00:00:00")));
        QVERIFY(!DateUtil::isToday(at("2026-02-01T00:00:00")));
        // The month counts from 0 in the key, so 31 January gives 00 and 31.
        QCOMPARE(DateUtil::getKey(at("2026-01-31T00:00:00")), u"20260031"_s);
    }

    /// Exams are dated for good: neither the device nor a network in between may move them.
    void trustsTheServiceMoreThanTheDevice()
    {
        const QDateTime real = at("2026-05-04T10:00:00");
        QDateTime device = real.addDays(-400);
        auto elapsed = 0ms;
        DateUtil::setClock([&] { return device; });
        ElapsedClock::setClock([&] { return elapsed; });
        // Real time moves both clocks. Changing device alone stands for somebody setting the
        // clock.
        const auto pass = [&](std::chrono::seconds time) {
            device = device.addDuration(time);
            elapsed += time;
        };
        QCOMPARE(DateUtil::now(), device);
        DateUtil::confirm(QDateTime());
        // Neither an invalid time nor one from 1970 counts as a confirmation.
        DateUtil::confirm(at("1970-01-01T01:00:00"));
        QVERIFY(!DateUtil::isConfirmed());
        DateUtil::confirm(real);
        QCOMPARE(DateUtil::now(), real);
        pass(48h);
        QCOMPARE(DateUtil::now(), real.addDays(2));
        // A useless answer must not displace the good confirmation either.
        DateUtil::confirm(at("1970-01-01T01:00:00"));
        QCOMPARE(DateUtil::now(), real.addDays(2));

        // The device gets its time from the network, some seconds off. Then somebody sets it back.
        device = real.addDays(2).addSecs(7);
        // The device is 7 seconds from the calculated time, which is near enough for it to be
        // believed.
        QCOMPARE(DateUtil::now(), device);
        device = device.addDays(-30);
        pass(1min);
        // Now the device is 30 days off, so the time is the confirmed one plus what has elapsed,
        // 48 hours and 1 minute. The 7 seconds are gone.
        QCOMPARE(DateUtil::now(), real.addDays(2).addSecs(60));
    }

    void measuresTime()
    {
        // Half an hour back is -0.5 hours, which is rounded down to -1 and not towards 0.
        QCOMPARE(DateUtil::timeDifference(at("2026-05-04T10:00:00"), at("2026-05-04T09:30:00"),
                                          DateUtil::TIME_TYPE_Hours),
                 -1.0);
        QCOMPARE(DateUtil::timeDifference(at("2026-05-04T10:00:00"), at("2026-05-06T09:59:59"),
                                          DateUtil::TIME_TYPE_Days),
                 1.0);

        // The 1.9 days are cut to 1, so the total is 86400000 + 3600000 + 60000 + 1000 + 1 =
        // 90061001 milliseconds, or about 1.042 days.
        const TimeSpan span(1.9, 1, 1, 1, 1);
        QCOMPARE(span.hours(), 1);
        QCOMPARE(span.minutes(), 1);
        QCOMPARE(span.seconds(), 1);
        QCOMPARE(span.milliseconds(), 1);
        QCOMPARE(span.totalMilliseconds(), 90061001.0);
        QCOMPARE(std::floor(span.totalDays() * 100), 104.0);
    }
};

QTEST_GUILESS_MAIN(TestDateUtil)
#include "tst_DateUtil.moc"
