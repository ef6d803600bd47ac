#include "ManagementStatusContainer.h"

#include "DateUtil.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "IRequestManager.h"
#include "SchoolXml.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "StudentScheduleContainer.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

template <typename List, typename Condition>
typename List::value_type find(const List &list, Condition condition)
{
    const auto found = std::ranges::find_if(list, condition);
    return found == list.end() ? nullptr : *found;
}

IRequest *sendPossession(const QList<UnsentChange> &changes)
{
    pugi::xml_document document;
    pugi::xml_node status = document.append_child("LessonStatus");
    for (const UnsentChange &change : changes)
        status.append_copy(change.document().document_element());
    return IRequestManager::instance().saveLessonStatus(status, true);
}

} // namespace

ManagementStatusContainer::ManagementStatusContainer()
    : m_possession(UnsentChanges::POSSESSION,
                   {.load = {},
                    .save = &sendPossession,
                    .name = [](const auto &) { return getText(u"TheoryLesson.PriorPossessionTitle"_s); },
                    .part = [](const auto &) { return u"PriorPossessionStatus"_s; }})
{
}

void ManagementStatusContainer::cleanup()
{
    m_possession.reset();
    clear();
}

void ManagementStatusContainer::clear()
{
    m_requestSuccess = m_calendarAvailable = m_supportedClassesAvailable = false;
    m_studentStatusResult.reset();
    m_errorMessage = QString();
    m_nextLesson = QString();
    m_activeCalendar.reset();
    m_licenseClassList.clear();
    m_calendarList.clear();
    m_exams.clear();
    m_theoreticalLessonsFromTally = m_practicalLessonsFromTally = m_documentsFromTally = false;
    m_hideExamTaskExpiry = false;
    m_needsPriorPossession = true;
    m_balanceVisualization = Enum::BALANCING_None;
    m_mandatoryTheoreticalBasicLessons = m_balance = m_payed = m_total = Unset;
}

void ManagementStatusContainer::loadFromXML(const pugi::xml_node &element)
{
    const QString result = Xml::text(element, "Result");
    if (m_requestSuccess && result == "Failed"_L1)
        return;
    clear();
    m_requestSuccess = SchoolXml::isSuccess(element);
    m_studentStatusResult = Enumerable<GetStudentStatusResult>::retrieveValueFromString(result);
    enqueueDelayedChangeEvent();
    if (!m_requestSuccess) {
        if (m_studentStatusResult != GetStudentStatusResult::NoStudentContainerFound)
            m_errorMessage = QString::fromUtf8(element.attribute("ErrorMessage").value());
        return;
    }
    const auto flag = [&](const char *name) { return SchoolXml::flag(element, name); };
    const pugi::xml_node classes = element.child("Classes");
    m_mandatoryTheoreticalBasicLessons = Xml::number(classes, "MandatoryTheoreticalBasicLessons", 0);
    for (const pugi::xml_node child : Xml::Elements(classes))
        m_licenseClassList.append(std::make_shared<LicenseClass>(child));
    m_calendarAvailable = flag("CalendarAvailable");
    m_nextLesson = QString::fromUtf8(element.attribute("NextLesson").value());
    if (m_calendarAvailable)
        readCalendars();
    m_theoreticalLessonsFromTally = flag("TheoreticalLessonsFromTally");
    m_practicalLessonsFromTally = flag("PracticalLessonsFromTally");
    readExams(element.child("ExamDates"));
    m_needsPriorPossession = flag("NeedsPriorPossession");
    m_supportedClassesAvailable = flag("SupportedClassesAvailable");
    m_documentsFromTally = flag("DocumentsFromTally");
    m_hideExamTaskExpiry = flag("HideExamTaskExpiry");
    m_balanceVisualization = QString::fromUtf8(element.attribute("BalanceVisualization").value());
    m_balance = Xml::number(element, "Balance", 0);
    m_payed = Xml::number(element, "Payed", 0);
    m_total = Xml::number(element, "Total", 0);

    // The hint on keeping them oneself is due again once the student has to.
    SettingContainer &settings = SessionData::settings();
    if (m_theoreticalLessonsFromTally && m_practicalLessonsFromTally)
        settings.setTheoryLessonSelfInfoPointed(false);
    if (m_documentsFromTally)
        settings.setDocumentsSelfInfoPointed(false);
    SessionData::documentStatus().setFromManagementStatus(Xml::date(element, "ExamTaskExpiry"),
                                                          flag("AllDocumentsPresent"));
}

void ManagementStatusContainer::readCalendars()
{
    for (const auto &licenseClass : m_licenseClassList) {
        for (const auto &instructor : licenseClass->instructorList())
            m_calendarList.append(std::make_shared<InstructorClass>(licenseClass, instructor));
    }
    if (m_calendarList.isEmpty())
        return;
    const QString last = SessionData::settings().lastUserSelectedCalendar;
    m_activeCalendar = find(filteredCalendarList(), [&](const Calendar &calendar) {
        return calendar->instructor() + u';' + calendar->licenseClass() == last;
    });
    if (!m_activeCalendar && m_calendarList.size() == 1)
        m_activeCalendar = m_calendarList.first();
    enqueueDelayedEvent("activeCalendarChange");
}

void ManagementStatusContainer::readExams(const pugi::xml_node &element)
{
    m_exams = CalendarEventData::readList(element);
    m_exams.removeIf([](const auto &exam) { return !exam->takesPlace(); });
    for (const auto &exam : m_exams) {
        // The school tells the day only: the exam is ahead until it is over.
        if ((exam->isTheoryExam() && m_theoreticalLessonsFromTally) ||
            (exam->isPraxisExam() && m_practicalLessonsFromTally))
            exam->setStartTimestamp(DateUtil::localTime(exam->startTimestamp().date(), QTime(23, 59, 59)));
    }
}

bool ManagementStatusContainer::needsPriorPossession() const
{
    return m_needsPriorPossession && !m_practicalLessonsFromTally && m_possession.isEmpty();
}

void ManagementStatusContainer::savePriorPossession(const QStringList &classes, const QDateTime &date)
{
    pugi::xml_document document;
    pugi::xml_node possession = document.append_child("PriorPossessionStatus");
    Xml::setAttribute(possession, "Classes", classes.join(u','));
    Xml::setAttribute(possession, "Date", {});
    Xml::setDate(possession, "Date", date);
    Xml::setAttribute(possession, "NeedetPriorPossession", u"false"_s);
    m_possession.add(possession, u"PriorPossession"_s);
    save();
}

QString ManagementStatusContainer::licenseClassStringList() const
{
    QStringList names;
    for (const auto &licenseClass : m_licenseClassList)
        names.append(licenseClass->name());
    return names.join(u'|');
}

std::shared_ptr<LicenseClass> ManagementStatusContainer::getLicenseClassById(const QString &id) const
{
    return find(m_licenseClassList, [&](const auto &licenseClass) { return licenseClass->id() == id; });
}

std::shared_ptr<LicenseClass> ManagementStatusContainer::getLicenseClass(const QString &name) const
{
    return find(m_licenseClassList, [&](const auto &licenseClass) { return licenseClass->name() == name; });
}

std::shared_ptr<Instructor> ManagementStatusContainer::getInstructor(const QString &id) const
{
    for (const auto &licenseClass : m_licenseClassList) {
        if (const auto instructor =
                find(licenseClass->instructorList(), [&](const auto &other) { return other->id() == id; }))
            return instructor;
    }
    return nullptr;
}

QList<ManagementStatusContainer::Calendar> ManagementStatusContainer::filteredCalendarList() const
{
    const StudentScheduleContainer &schedule = SessionData::studentScheduleData();
    QList<Calendar> result = m_calendarList;
    result.removeIf([&](const Calendar &calendar) {
        const bool isAllowed =
            calendar->isSimulator() ? schedule.newSimLessonsAllowed() : schedule.newLessonsAllowed();
        return !calendar->bookable() || (schedule.requestSuccess() && !isAllowed);
    });
    return result;
}

void ManagementStatusContainer::setActiveCalendar(const Calendar &calendar)
{
    if (std::exchange(m_activeCalendar, calendar) != calendar)
        enqueueDelayedEvent("activeCalendarChange");
}

bool ManagementStatusContainer::calendarActive() const
{
    return SessionData::settings().calendarAlreadyVisited || !nextLesson().isEmpty() ||
           !filteredCalendarList().isEmpty();
}

QString ManagementStatusContainer::lessonText(const std::shared_ptr<CalendarEventData> &lesson) const
{
    return lesson ? SessionData::stringTable().getMediumDateTimeString(lesson->startTimestamp())
                  : m_nextLesson;
}

QString ManagementStatusContainer::nextLesson() const
{
    return lessonText(SessionData::studentScheduleData().nextLesson());
}

QString ManagementStatusContainer::nextConfirmedLesson() const
{
    return lessonText(SessionData::studentScheduleData().nextConfirmedLesson());
}

std::shared_ptr<CalendarEventData> ManagementStatusContainer::nextExam() const
{
    const QDateTime now = DateUtil::now();
    std::shared_ptr<CalendarEventData> next;
    for (const auto &exam : m_exams) {
        if (exam->startTimestamp() > now && (!next || exam->startTimestamp() < next->startTimestamp()))
            next = exam;
    }
    return next;
}

CalendarEvents ManagementStatusContainer::theoryExam() const
{
    CalendarEvents exams = m_exams;
    exams.removeIf([](const auto &exam) { return !exam->isTheoryExam(); });
    return exams;
}

CalendarEvents ManagementStatusContainer::practicalExam() const
{
    CalendarEvents exams = m_exams;
    exams.removeIf([](const auto &exam) { return !exam->isPraxisExam(); });
    return exams;
}

#include "moc_ManagementStatusContainer.cpp"
