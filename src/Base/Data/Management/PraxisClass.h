#pragma once

#include "DelayedActionCollector.h"

#include <QDateTime>

#include <pugixml.hpp>

#include <memory>

class LicenseClass;

/// The practical training of one licence class: the trips so far, and the exam.
class PraxisClass : public DelayedActionCollector
{
    Q_OBJECT

public:
    /// More minutes of practice trips nobody records.
    static constexpr double MaximumMinutes = 5994;

    explicit PraxisClass(const pugi::xml_node &element);

    /// The key of the class.
    QString theoryLessonClass() const { return m_class; }
    int theoryLessonClassIndex() const;

    // Trips of 45 minutes; 0 while the school does not tell
    double mandatoryPracticeTrips() const;
    double mandatoryRoadTrips() const;
    double mandatoryAutobahnTrips() const;
    double mandatoryNightTrips() const;

    /// Minutes of one practice trip at this school.
    double practiceTripDuration() const;
    double practiceTrips() const { return practiceTripMinutes() / practiceTripDuration(); }
    double practiceTripMinutes() const { return m_minutes.practice; }
    void setPracticeTripMinutes(double minutes);
    // With the fraction of a trip that has begun
    double roadTripCount() const;
    void setRoadTripCount(double count);
    double autobahnTripCount() const;
    void setAutobahnTripCount(double count);
    double nightTripCount() const;
    void setNightTripCount(double count);

    /// Of whoever keeps it, else of the other: the school or the student. No date without either.
    QDateTime examDate() const;
    void setExamDate(const QDateTime &date);
    bool isExamDateSelectionAllowed() const;
    /// The student was asked for the date and has put it off.
    bool showRefusedHeaderInfo() const;

    /// Asks for the exam date soon when it is due, of one class at a time.
    void checkPraxisExamInfo();
    void showExamDateQuestion();
    void showExamDateSelection();
    void showChangeExamDate();
    /// Plans those of an exam at that time.
    void checkReminders(const QDateTime &date) const;

    /// Shows what the service does not know yet: a "PracticalLesson" with what has changed.
    void lay(const pugi::xml_node &change);
    /// The trips and dates as a "PracticalLesson".
    pugi::xml_document toXML() const;

private:
    struct Minutes
    {
        double practice = 0;
        double road = 0;
        double autobahn = 0;
        double night = 0;
        bool operator==(const Minutes &) const = default;
    };

    static Minutes readMinutes(const pugi::xml_node &element, const Minutes &otherwise);
    std::shared_ptr<LicenseClass> licenseClass() const;
    bool isWithoutSpecialTrips() const;
    bool hasMandatoryPracticeTrips() const;
    void setMinutes(const char *field, double &minutes, double value);
    /// Keeps this attribute alone: another device may have changed the others.
    void keep(const char *field);
    void askForExamDate();
    void planNotification();

    QString m_class;
    Minutes m_minutes;
    double m_practiceTripDuration;
    QDateTime m_examDate;
    QDateTime m_nextNotificationDate;
    /// Only the first question that is put off is followed by a reminder.
    bool m_schedulesReminder = false;
    /// Lives as long as the question.
    static inline std::weak_ptr<void> s_question;
};
