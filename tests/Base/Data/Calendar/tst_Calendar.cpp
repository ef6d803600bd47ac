#include <QTest>

#include "ConfigContainer.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "ManagementStatusContainer.h"
#include "SchoolSession.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "StudentScheduleContainer.h"
#include "TimeTableContainer.h"

using namespace Qt::StringLiterals;

namespace {

const QByteArray Management =
    "<ManagementStatus Result='Success' CalendarAvailable='True'><Classes><C Id='7' Name='B'><Instructors>"
    "<I Id='1' Name='Clara' Bookable='True'/></Instructors></C></Classes></ManagementStatus>";
const QByteArray Terms =
    "Result='Success' NewLessonsAllowed='True' MaxDaysAfterwards='14' MaxDaysUpfront='28' "
    "MinHoursUpfront='24' MaxLessons='3' FreeCancellationHours='24'";

StudentScheduleContainer &schedule()
{
    return SessionData::studentScheduleData();
}

TimeTableContainer &timeTable()
{
    return SessionData::timeTableData();
}

QDateTime at(const QString &text)
{
    return DateUtil::parseDate_DD_MM_YYYY_HH_MM(text);
}

QByteArray lesson(const char *date, const char *minutes, const char *status = "Confirmed",
                  const char *type = "ST")
{
    return QByteArray("<A Id='x' Date='") + date + "' DurationMinutes='" + minutes + "' Status='" + status +
           "' Type='" + type + "'/>";
}

void loadSchedule(const QByteArray &appointments, const QByteArray &terms = Terms)
{
    schedule().loadFromXML(TestXml("<StudentSchedule " + terms + "><Appointments>" + appointments +
                                   "</Appointments></StudentSchedule>"));
}

} // namespace

class tst_Calendar : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        m_session = std::make_unique<SchoolSession>();
        m_session->now = at(u"10.07.2024 10:00"_s);
        SessionData::managementStatus().loadFromXML(TestXml(Management));
    }
    void cleanup() { m_session.reset(); }

    void coversWholeMonthsAndWeeks_data()
    {
        QTest::addColumn<QString>("now");
        QTest::addColumn<QString>("language");
        QTest::addColumn<QDate>("week");
        QTest::addColumn<QDate>("month");
        QTest::addColumn<QDate>("monthEnd");
        QTest::addColumn<QDate>("weekEnd");
        const auto row = [](const char *name, const QString &now, const QString &language, QDate week,
                            QDate month, QDate monthEnd, QDate weekEnd) {
            QTest::addRow("%s", name) << now << language << week << month << monthEnd << weekEnd;
        };
        // In German, weeks begin on Monday, in Portuguese on Sunday.
        row("summer", u"10.07.2024 10:00"_s, u"DE"_s, {2024, 5, 27}, {2024, 6, 1}, {2024, 8, 31},
            {2024, 9, 1});
        row("summer, Sunday", u"10.07.2024 10:00"_s, u"PO"_s, {2024, 5, 26}, {2024, 6, 1}, {2024, 8, 31},
            {2024, 8, 31});
        row("change of clocks", u"20.03.2024 10:00"_s, u"DE"_s, {2024, 2, 26}, {2024, 3, 1}, {2024, 4, 30},
            {2024, 5, 5});
        row("change of clocks, Sunday", u"20.10.2024 10:00"_s, u"PO"_s, {2024, 9, 29}, {2024, 10, 1},
            {2024, 11, 30}, {2024, 11, 30});
        row("leap day", u"01.02.2024 10:00"_s, u"DE"_s, {2024, 1, 1}, {2024, 1, 1}, {2024, 2, 29},
            {2024, 3, 3});
        row("turn of the year, Sunday", u"20.12.2024 10:00"_s, u"PO"_s, {2024, 12, 1}, {2024, 12, 1},
            {2025, 1, 31}, {2025, 2, 1});
    }
    void coversWholeMonthsAndWeeks()
    {
        QFETCH(QString, now);
        QFETCH(QString, language);
        QFETCH(QDate, week);
        QFETCH(QDate, month);
        QFETCH(QDate, monthEnd);
        QFETCH(QDate, weekEnd);
        SessionData::stringTable().setActiveLanguageKey(language);
        m_session->now = at(now);
        loadSchedule({});
        QCOMPARE(schedule().weekCalendarStart(), week.startOfDay());
        QCOMPARE(schedule().monthCalendarStart(), month.startOfDay());
        QCOMPARE(schedule().monthCalendarEnd(), DateUtil::localTime(monthEnd, QTime(23, 59, 59)));
        QCOMPARE(schedule().weekCalendarEnd(), DateUtil::localTime(weekEnd, QTime(23, 59, 59)));
        QCOMPARE(schedule().weekCalendarDayCount(), int(week.daysTo(weekEnd)) + 1);
    }

    void tellsWhyNoLessonCanBegin_data()
    {
        QTest::addColumn<QByteArray>("appointments");
        QTest::addColumn<QString>("start");
        QTest::addColumn<int>("minutes");
        QTest::addColumn<QString>("reason");

        const QByteArray own =
            lesson("15.07.2024 10:00", "45") + lesson("15.07.2024 14:00", "45", "Cancelled");
        const QString conflict = u".StudentAppointmentConflict"_s;
        QTest::newRow("free") << own << u"15.07.2024 08:00"_s << 120 << QString();
        QTest::newRow("touches its start") << own << u"15.07.2024 09:00"_s << 60 << QString();
        QTest::newRow("touches its end") << own << u"15.07.2024 10:45"_s << 45 << QString();
        QTest::newRow("overlaps its start") << own << u"15.07.2024 09:30"_s << 45 << conflict;
        QTest::newRow("encloses it") << own << u"15.07.2024 09:00"_s << 180 << conflict;
        QTest::newRow("instant at its end") << own << u"15.07.2024 10:45"_s << 0 << conflict;
        QTest::newRow("cancelled") << own << u"15.07.2024 14:15"_s << 45 << QString();
        const QByteArray night = lesson("15.07.2024 20:00", "600");
        QTest::newRow("goes on after midnight") << night << u"16.07.2024 05:15"_s << 60 << conflict;
        QTest::newRow("over by then") << night << u"16.07.2024 06:00"_s << 60 << QString();
        QTest::newRow("begins in the night before")
            << lesson("16.07.2024 00:30", "45") << u"15.07.2024 23:00"_s << 120 << conflict;
        QTest::newRow("too soon") << own << u"11.07.2024 09:00"_s << 45 << u".MinHoursUpfront"_s;
        QTest::newRow("soon enough") << own << u"11.07.2024 10:00"_s << 45 << QString();
        QTest::newRow("last day") << own << u"07.08.2024 23:00"_s << 45 << QString();
        QTest::newRow("too late") << own << u"08.08.2024 00:00"_s << 45 << u".DaysUpfront"_s;
        const QByteArray many = lesson("20.07.2024 10:00", "45", "Denied") +
                                lesson("21.07.2024 10:00", "45", "Requested", "SIM") + own;
        QTest::newRow("limit reached") << many << u"15.07.2024 08:00"_s << 45 << u"info.newRequest"_s;
        QTest::newRow("others do not count")
            << own + lesson("20.07.2024 10:00", "45", "Confirmed", "TH") + lesson("01.07.2024 10:00", "45")
            << u"15.07.2024 08:00"_s << 45 << QString();
    }
    void tellsWhyNoLessonCanBegin()
    {
        QFETCH(QByteArray, appointments);
        QFETCH(QString, start);
        QFETCH(int, minutes);
        QFETCH(QString, reason);
        loadSchedule(appointments);
        const QString text = schedule().checkTimeSlot(at(start), minutes);
        // Without string tables a text is its key.
        QVERIFY2(reason.isNull() ? text.isNull() : text.chopped(1).endsWith(reason), qPrintable(text));
    }

    void saysWhatTheSchoolAllows_data()
    {
        QTest::addColumn<QByteArray>("more");
        QTest::addColumn<QByteArray>("instructor");
        QTest::addColumn<QString>("start");
        QTest::addColumn<QString>("text");

        const QByteArray clara = "1";
        QTest::newRow("limit reached")
            << lesson("17.07.2024 10:00", "45") + lesson("18.07.2024 10:00", "45") << clara
            << u"15.07.2024 08:00"_s
            << u"You cannot request another lesson yet. Lessons you have planned: 4. "
               "Most lessons at a time: 3."_s;
        QTest::newRow("too late")
            << QByteArray() << clara << u"08.08.2024 00:00"_s
            << u"This date is too far ahead. Days you can plan ahead: 28. Please choose an earlier date."_s;
        QTest::newRow("too soon")
            << QByteArray() << clara << u"11.07.2024 09:00"_s
            << u"This time is too soon. Hours needed before a lesson: 24. Please choose a later time."_s;
        QTest::newRow("own appointment")
            << QByteArray() << clara << u"15.07.2024 09:30"_s
            << u"You already have an appointment from 09:00 to 09:45. Please choose another time."_s;
        QTest::newRow("instructor's appointment")
            << QByteArray() << clara << u"15.07.2024 17:00"_s
            << u"Your instructor is not free from 16:45 to 18:00. Please choose another time."_s;
        QTest::newRow("instructor away")
            << QByteArray() << clara << u"17.07.2024 10:00"_s
            << u"Your instructor has no free time on 17/07/2024. Please choose another day."_s;
        QTest::newRow("simulator taken")
            << QByteArray() << QByteArray("2") << u"17.07.2024 10:00"_s
            << u"The simulator has no free time on 17/07/2024. Please choose another day."_s;
    }
    /// As the student reads it.
    void saysWhatTheSchoolAllows()
    {
        QFETCH(QByteArray, more);
        QFETCH(QByteArray, instructor);
        QFETCH(QString, start);
        QFETCH(QString, text);
        SessionData::stringTable().loadFromXML(u"EN"_s, StringTableSymbols().getStringTable(u"EN"_s));
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        SessionData::managementStatus().loadFromXML(
            TestXml(QByteArray(Management)
                        .replace("</Instructors>",
                                 "<I Id='2' Name='Sim' IsSimulator='True' Bookable='True'/></Instructors>")));
        loadSchedule(lesson("15.07.2024 09:00", "45") + lesson("16.07.2024 10:00", "45") + more,
                     Terms + " NewSimLessonsAllowed='True'");
        timeTable().loadFromXML(TestXml(
            "<T Result='Success' InstructorId='" + instructor +
            "' MinBreakDurationBetweenLessons='15'><TimeTableDays><D Date='15.07.2024 00:00'><Appointments>"
            "<A Date='15.07.2024 17:00' DurationMinutes='45' Type='ST'/></Appointments><TimeTableSlots>"
            "<S Date='15.07.2024 10:00' Durations='45'/></TimeTableSlots></D><D Date='17.07.2024 00:00'/>"
            "</TimeTableDays></T>"));
        const QString own = schedule().checkTimeSlot(at(start), 45);
        QCOMPARE(own.isNull() ? timeTable().checkTimeSlot(at(start)) : own, text);
    }

    void offersWhatTheStudentCanTake()
    {
        loadSchedule(lesson("15.07.2024 12:15", "45"));
        timeTable().loadFromXML(TestXml(
            "<TimeTable Result='Success' InstructorId='1' MinBreakDurationBetweenLessons='15'><TimeTableDays>"
            "<D Date='broken'/>"
            "<D Date='15.07.2024 00:00'><Appointments><A Date='15.07.2024 17:00' DurationMinutes='45' "
            "Type='ST'/>"
            "</Appointments><TimeTableSlots><S Date='15.07.2024 10:00' Durations='45;90;135;180'/>"
            "<S Date='15.07.2024 12:30' Durations='45'/></TimeTableSlots></D>"
            "<D Date='11.07.2024 00:00'><TimeTableSlots><S Date='11.07.2024 10:00' "
            "Durations='45'/></TimeTableSlots>"
            "</D><D Date='16.07.2024 00:00'><Appointments><A Date='16.07.2024 00:00' "
            "Type='FT'/></Appointments></D>"
            "</TimeTableDays></TimeTable>"));
        timeTable().loadFromXML(TestXml("<TimeTable Result='Failed' ErrorMessage='Closed'/>"));
        QCOMPARE(timeTable().errorMessage(), u"Closed"_s);
        QCOMPARE(timeTable().timeTableDays().size(), 3);
        const auto day = timeTable().getDay(u"20240615"_s);
        QCOMPARE(day->timeTableSlotList().size(), 1);
        QCOMPARE(day->timeTableSlotList().first()->durations(), (QStringList{"45", "90", "135"}));
        QCOMPARE(day->timeTableSlotList().first()->selectorText(), u"10        00"_s);
        QVERIFY(!timeTable().checkDate(at(u"11.07.2024 10:00"_s)));
        QVERIFY(timeTable().isHoliday(u"20240616"_s));
        QVERIFY(timeTable().checkTimeSlot(at(u"15.07.2024 16:44"_s)).isNull());
        QVERIFY(
            timeTable().checkTimeSlot(at(u"15.07.2024 16:45"_s)).contains("InstructorAppointmentConflict"));
        QVERIFY(timeTable().checkTimeSlot(at(u"16.07.2024 10:00"_s)).contains("WorkingHours"));

        schedule().showNewAppointment(at(u"15.07.2024 10:00"_s));
        QCOMPARE(m_session->screen.popUps.value(0).first, u"NewRequestBox"_s);
        // The instructor's calendar says nothing of that day.
        schedule().showNewAppointment(at(u"20.07.2024 10:00"_s));
        QVERIFY(m_session->screen.messages.value(0).message.contains("WorkingHours"));
    }

    /// One malformed entry is no reason to miss the others.
    void offersNoTimesOfAnotherDay()
    {
        loadSchedule({});
        timeTable().loadSlotsFromXML(
            TestXml("<T Result='Success'><S Date='15.07.2024 10:00' Durations='45'/></T>"));
        QCOMPARE(timeTable().timeTableSlotList().size(), 1);
        DrivingSchool::loadFreeTimes(at(u"16.07.2024 00:00"_s));
        m_session->answer({});
        QVERIFY(timeTable().timeTableSlotList().isEmpty());
        QVERIFY(!timeTable().requestSuccess());
    }

    void leavesOutOnlyWhatCannotBeRead()
    {
        loadSchedule("<A Id='broken'/>" + lesson("15.07.2024 10:00", "45", "Requested") +
                     lesson("15.07.2024 08:00", "45", "Denied") +
                     lesson("14.07.2024 08:00", "45", "Cancelled"));
        QCOMPARE(schedule().daylist().size(), 2);
        QCOMPARE(schedule().nextLesson()->startTimestamp(), at(u"15.07.2024 10:00"_s));
        QVERIFY(!schedule().nextConfirmedLesson());
        const auto day = schedule().getDay(u"20240615"_s);
        QCOMPARE(day->priorityEvent()->status(), Enum::CALENDAR_EVENT_STATUS_Denied);
        QCOMPARE(day->events().first()->eventKey(), u"202406158_0"_s);
        QVERIFY(!schedule().daylist().first()->priorityEvent());
    }

private:
    std::unique_ptr<SchoolSession> m_session;
};

QTEST_GUILESS_MAIN(tst_Calendar)
#include "tst_Calendar.moc"
