#pragma once

#include <QList>
#include <QString>

#include <pugixml.hpp>

#include <memory>

/// Who gives lessons: a person, or a driving simulator.
class Instructor
{
public:
    explicit Instructor(const pugi::xml_node &element);

    QString id() const { return m_id; }
    QString name() const { return m_name; }
    bool isSimulator() const { return m_isSimulator; }
    bool bookable() const { return m_bookable; }

private:
    QString m_id;
    QString m_name;
    bool m_isSimulator;
    bool m_bookable;
};

/// A licence class for which the student trains at the school, and what the training asks for. Trips are
/// those of 45 minutes.
class LicenseClass
{
public:
    explicit LicenseClass(const pugi::xml_node &element);

    QString id() const { return m_id; }
    /// The key of the class, such as "B".
    QString name() const { return m_name; }
    /// Tells the reminders of the classes apart; 0 for a class that is not known.
    int index() const;
    double requiredSimLessons() const { return m_requiredSimLessons; }
    double mandatoryTheoreticalLessons() const { return m_mandatoryTheoreticalLessons; }
    double mandatoryPracticeTrips() const { return m_mandatoryPracticeTrips; }
    double mandatoryRoadTrips() const { return m_mandatoryRoadTrips; }
    double mandatoryAutobahnTrips() const { return m_mandatoryAutobahnTrips; }
    double mandatoryNightTrips() const { return m_mandatoryNightTrips; }
    const QList<std::shared_ptr<Instructor>> &instructorList() const { return m_instructorList; }

private:
    QString m_id;
    QString m_name;
    double m_requiredSimLessons;
    double m_mandatoryTheoreticalLessons;
    double m_mandatoryPracticeTrips;
    double m_mandatoryRoadTrips;
    double m_mandatoryAutobahnTrips;
    double m_mandatoryNightTrips;
    QList<std::shared_ptr<Instructor>> m_instructorList;
};

/// A calendar in which the student may look for lessons: that of one instructor for one class.
class InstructorClass
{
public:
    InstructorClass(std::shared_ptr<LicenseClass> licenseClass, std::shared_ptr<Instructor> instructor);

    QString instructor() const { return m_instructor->name(); }
    QString instructorId() const { return m_instructor->id(); }
    bool isSimulator() const { return m_instructor->isSimulator(); }
    bool bookable() const { return m_instructor->bookable(); }
    QString licenseClass() const { return m_licenseClass->name(); }
    QString licenseClassId() const { return m_licenseClass->id(); }
    double requiredSimLessons() const { return m_licenseClass->requiredSimLessons(); }

private:
    std::shared_ptr<LicenseClass> m_licenseClass;
    std::shared_ptr<Instructor> m_instructor;
};
