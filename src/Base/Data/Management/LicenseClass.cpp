#include "LicenseClass.h"

#include "Log4Flex.h"
#include "SchoolXml.h"

#include <QStringList>

using namespace Qt::StringLiterals;

Instructor::Instructor(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")),
      m_name(Xml::text(element, "Name")),
      m_isSimulator(SchoolXml::flag(element, "IsSimulator")),
      m_bookable(SchoolXml::flag(element, "Bookable"))
{
}

LicenseClass::LicenseClass(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")),
      m_name(Xml::text(element, "Name")),
      m_requiredSimLessons(Xml::number(element, "RequiredSimLessons", 0)),
      m_mandatoryTheoreticalLessons(Xml::number(element, "MandatoryTheoreticalLessons", 0)),
      m_mandatoryPracticeTrips(Xml::number(element, "MandatoryPracticeTrips", 0)),
      m_mandatoryRoadTrips(Xml::number(element, "MandatoryRoadTrips", 0)),
      m_mandatoryAutobahnTrips(Xml::number(element, "MandatoryAutobahnTrips", 0)),
      m_mandatoryNightTrips(Xml::number(element, "MandatoryNightTrips", 0))
{
    for (const pugi::xml_node child : Xml::Elements(element.child("Instructors")))
        m_instructorList.append(std::make_shared<Instructor>(child));
}

int LicenseClass::index() const
{
    static const QStringList names{{},     u"A"_s,  u"A1"_s, u"B"_s,  u"C1"_s, u"C"_s,   u"CE"_s,
                                   u"D"_s, u"D1"_s, u"L"_s,  u"AM"_s, u"T"_s,  u"MOFA"_s};
    const qsizetype index = names.indexOf(m_name);
    if (index > 0)
        return int(index);
    Log4Flex::error(u"License class '%1' not implemented!"_s.arg(m_name));
    return 0;
}

InstructorClass::InstructorClass(std::shared_ptr<LicenseClass> licenseClass,
                                 std::shared_ptr<Instructor> instructor)
    : m_licenseClass(std::move(licenseClass)), m_instructor(std::move(instructor))
{
}
