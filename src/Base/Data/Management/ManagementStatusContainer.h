#pragma once

#include "CalendarEventData.h"
#include "DelayedActionCollector.h"
#include "Enumerable.h"
#include "LicenseClass.h"
#include "SchoolChanges.h"

#include <limits>
#include <optional>

/// What the school's management system reports about the student: classes, instructors, exams, the balance,
/// and what of all that it keeps itself instead of leaving it to the student.
class ManagementStatusContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Calendar = std::shared_ptr<InstructorClass>;

    ManagementStatusContainer();

    /// Reads "ManagementStatus". A failure of the moment leaves what is there.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();

    bool requestSuccess() const { return m_requestSuccess; }
    /// Nothing before the first answer, and for a result that nobody knows.
    std::optional<GetStudentStatusResult> studentStatusResult() const { return m_studentStatusResult; }
    /// For the student, unless it begins with "[".
    QString errorMessage() const { return m_errorMessage; }

    // What comes from the school, and not from the student
    bool theoreticalLessonsFromTally() const { return m_theoreticalLessonsFromTally; }
    bool practicalLessonsFromTally() const { return m_practicalLessonsFromTally; }
    bool documentsFromTally() const { return m_documentsFromTally; }

    /// The school keeps lessons of the student's classes.
    bool supportedClassesAvailable() const { return m_supportedClassesAvailable; }
    bool hideExamTaskExpiry() const { return m_hideExamTaskExpiry; }
    double mandatoryTheoreticalBasicLessons() const { return m_mandatoryTheoreticalBasicLessons; }
    /// The school still has to learn which licences the student has.
    bool needsPriorPossession() const;
    void setNeedsPriorPossession(bool needs) { m_needsPriorPossession = needs; }
    /// Those of before, and since when. They stay on the device until the service has them.
    void savePriorPossession(const QStringList &classes, const QDateTime &date);
    /// Sends them once more.
    void save() { m_possession.send(); }

    // In euros; NaN while they are not known. Above 0 the student owes the balance
    /// One of the BALANCING_ values, or any other text.
    QString balanceVisualization() const { return m_balanceVisualization; }
    double balance() const { return m_balance; }
    double payed() const { return m_payed; }
    double total() const { return m_total; }

    const QList<std::shared_ptr<LicenseClass>> &licenseClassList() const { return m_licenseClassList; }
    /// The names with "|" between them.
    QString licenseClassStringList() const;
    // Null when there is none
    std::shared_ptr<LicenseClass> getLicenseClassById(const QString &id) const;
    std::shared_ptr<LicenseClass> getLicenseClass(const QString &name) const;
    std::shared_ptr<Instructor> getInstructor(const QString &id) const;
    bool checkIfMofa() const { return bool(getLicenseClass(QStringLiteral("MOFA"))); }

    // Calendars
    bool calendarAvailable() const { return m_calendarAvailable; }
    /// There is something to see in the calendar, or the student was there.
    bool calendarActive() const;
    /// Those in which the student may request lessons.
    QList<Calendar> filteredCalendarList() const;
    /// The one that the calendar shows; null while none is chosen.
    Calendar activeCalendar() const { return m_activeCalendar; }
    void setActiveCalendar(const Calendar &calendar);
    bool isSimulatorActive() const { return m_activeCalendar && m_activeCalendar->isSimulator(); }
    /// As a text; empty without one.
    QString nextLesson() const;
    QString nextConfirmedLesson() const;

    // Exams
    /// Null without one ahead.
    std::shared_ptr<CalendarEventData> nextExam() const;
    CalendarEvents theoryExam() const;
    CalendarEvents practicalExam() const;

signals:
    void activeCalendarChange();

private:
    static constexpr double Unset = std::numeric_limits<double>::quiet_NaN();

    void clear();
    void readCalendars();
    void readExams(const pugi::xml_node &element);
    QString lessonText(const std::shared_ptr<CalendarEventData> &lesson) const;

    SchoolChanges m_possession;
    bool m_requestSuccess = false;
    std::optional<GetStudentStatusResult> m_studentStatusResult;
    QString m_errorMessage;
    double m_mandatoryTheoreticalBasicLessons = Unset;
    bool m_calendarAvailable = false;
    QString m_nextLesson;
    Calendar m_activeCalendar;
    bool m_theoreticalLessonsFromTally = false;
    bool m_practicalLessonsFromTally = false;
    bool m_documentsFromTally = false;
    bool m_needsPriorPossession = true;
    bool m_supportedClassesAvailable = false;
    bool m_hideExamTaskExpiry = false;
    QString m_balanceVisualization{QStringLiteral("None")};
    double m_balance = Unset;
    double m_payed = Unset;
    double m_total = Unset;
    QList<std::shared_ptr<LicenseClass>> m_licenseClassList;
    QList<Calendar> m_calendarList;
    CalendarEvents m_exams;
};
