/*
 * Measures how long the calendar takes to open and to move by a week, each set against 0.016
 * seconds. A Planner starts a tablet program, logs in and fills the schedule and timetable in
 * SessionData with made-up entries, all before a clock runs. open() brings up the calendar, and
 * turn() presses the week buttons in it, so open() has to come first.
 */
#include "Benchmark.h"

#include "CalendarView.h"
#include "DateUtil.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "ManagementStatusContainer.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StudentScheduleContainer.h"
#include "TapTime.h"
#include "TimeTableContainer.h"
#include "Xml.h"

#include <algorithm>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

// Timetable and schedule both reach 20 * 7 = 140 days ahead. turn() goes eight weeks forward, and
// with fewer weeks than that it would show some without slots.
constexpr int Weeks = 20;
constexpr int Appointments = 60;

/// A student with many lessons at the calendar of an instructor with much time.
class Planner
{
public:
    Planner()
    {
        m_program.start(MobileApplication::Form::Tablet);
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        m_program.logIn(u"planner"_s, u"planner"_s);
        waitFor([] { return RunningProgram::state() == Enum::STATE_CalendarStartScreen; });
        QTest::qWait(1500); // until the start screen has said what it has to say
        loadSchedule();
        loadTimetable();
        // Nothing is left to ask the service for.
        ManagementStatusContainer &school = SessionData::managementStatus();
        school.setActiveCalendar(school.filteredCalendarList().value(0));
        SessionData::settings().setCalendarAlreadyVisited(true);
        QTest::qWait(100);
    }

    /// The time up to the first picture of the calendar.
    double open()
    {
        // A picture counts only if it is drawn after the lists have filled: the frame callback
        // sets isFilled, and the next afterRendering passes it on to isShown.
        bool isFilled = false;
        bool isShown = false;
        // Context for the connection, which writes to locals of this call and so must end with it.
        const QObject frame;
        QObject::connect(&m_program.window(), &QQuickWindow::afterRendering, &frame,
                         [&] { isShown = isFilled; });
        QElapsedTimer timer;
        timer.start();
        IScreenServices::instance().showPopUp(u"CalendarView"_s);
        // The lists fill at the next frames.
        FrameClock::instance().callInFrames(2, &frame, [&] { isFilled = true; });
        // update() asks for another frame each time, since a window in which nothing changes would
        // not draw again. The wait ends after five seconds at the latest.
        while (!isShown && timer.elapsed() < 5000) {
            m_program.window().update();
            QCoreApplication::processEvents();
        }
        if (!isShown)
            qFatal("The calendar does not open");
        // Read before the waits below, so that the fade does not count.
        const double seconds = double(timer.nsecsElapsed()) / 1e9;
        QTest::qWait(500); // until it has faded in
        waitFor([] { return FrameClock::instance().isIdle(); });
        return seconds;
    }

    /// The most work up to the picture of another week, in the best round there and back.
    double turn()
    {
        const int turns = 8;
        // Each round yields its slowest turn, and the least of these is the result: 20, 17, 25 and
        // 18 ms give 17. A hitch in one round drops out, while a week that is slow every time
        // stays in.
        double best = std::numeric_limits<double>::max();
        for (int round = 0; round < 4; ++round) {
            double slowest = 0;
            for (int i = 0; i < turns; ++i)
                slowest = std::max(slowest, turn(u"Next week"_s));
            best = std::min(best, slowest);
            // Not timed, but needed to get back to the first week, so that every round turns
            // through the same eight.
            for (int i = 0; i < turns; ++i)
                turn(u"Previous week"_s);
        }
        return best;
    }

private:
    double turn(const QString &button)
    {
        const auto *week = findItem<WeekCalendar>(m_program.window().contentItem());
        // Kept from before the press: the turn counts as done once the calendar's start date
        // differs from it.
        const QDateTime start = week->currentWeekCalendarStartDate();
        return workUntilFirstPicture(m_program.window(), ComponentTest::find(m_program.window(), button),
                                     *week, [&] { return week->currentWeekCalendarStartDate() != start; });
    }

    static void loadSchedule()
    {
        pugi::xml_document document;
        pugi::xml_node schedule = document.append_child("StudentSchedule");
        const std::pair<const char *, QString> terms[] = {{"Result", u"Success"_s},
                                                          {"NewLessonsAllowed", u"True"_s},
                                                          {"MaxDaysUpfront", QString::number(Weeks * 7)},
                                                          {"MaxLessons", u"100"_s}};
        for (const auto &[name, value] : terms)
            Xml::setAttribute(schedule, name, value);
        pugi::xml_node list = schedule.append_child("Appointments");
        for (int i = 0; i < Appointments; ++i) {
            pugi::xml_node lesson = list.append_child("Appointment");
            // Multiplying before dividing spreads the 60 lessons over the 140 days: 0, 2, 4, 7 and
            // so on up to 137. The hours run from 8 to 15 and start again.
            Xml::setDate(lesson, "Date",
                         DateUtil::localTime(DateUtil::now().date().addDays(i * Weeks * 7 / Appointments),
                                             QTime(8 + i % 8, 0)));
            Xml::setAttribute(lesson, "DurationMinutes", u"90"_s);
            // All four pairs of type and status occur: lesson 0 is SIM and Requested, 1 ST and
            // Confirmed, 2 ST and Requested, 3 SIM and Confirmed.
            Xml::setAttribute(lesson, "Type", i % 3 ? u"ST"_s : u"SIM"_s);
            Xml::setAttribute(lesson, "Status", i % 2 ? u"Confirmed"_s : u"Requested"_s);
        }
        SessionData::studentScheduleData().loadFromXML(schedule);
    }

    static void loadTimetable()
    {
        pugi::xml_document document;
        pugi::xml_node table = document.append_child("TimeTable");
        Xml::setAttribute(table, "Result", u"Success"_s);
        pugi::xml_node days = table.append_child("TimeTableDays");
        for (int i = 0; i < Weeks * 7; ++i) {
            const QDate date = DateUtil::now().date().addDays(i);
            pugi::xml_node day = days.append_child("TimeTableDay");
            Xml::setDate(day, "Date", date.startOfDay());
            pugi::xml_node list = day.append_child("TimeTableSlots");
            // Forty quarters from 8:00, the last at 17:45, make 140 * 40 = 5600 slots in all.
            for (int quarter = 0; quarter < 40; ++quarter) {
                pugi::xml_node slot = list.append_child("TimeTableSlot");
                Xml::setDate(slot, "Date", DateUtil::localTime(date, QTime(8, 0).addSecs(quarter * 15 * 60)));
                Xml::setAttribute(slot, "Durations", u"45;90"_s);
            }
        }
        SessionData::timeTableData().loadFromXML(table);
    }

    RunningProgram m_program;
};

const Benchmark opening("calendar.open", 10, [] { return Figure{Planner().open(), 0.016}; });

const Benchmark turning("calendar.turn a week (slowest)", 1, [] {
    Planner planner;
    planner.open();
    return Figure{planner.turn(), 0.016};
});

} // namespace
