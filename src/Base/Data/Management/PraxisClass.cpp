#include "PraxisClass.h"

#include "DateUtil.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "INotificationManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "LessonStatusContainer.h"
#include "LicenseClass.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Xml.h"

#include <cmath>
#include <functional>

using namespace Qt::StringLiterals;

namespace {

constexpr double TripMinutes = Enum::PRAXIS_TRIP_OfficialDuration;

INotificationManager &reminders()
{
    return IStatusManager::instance().notification();
}

/// New data may have replaced the record while the student was asked.
template <typename Call>
void callCurrent(const QString &classKey, Call call)
{
    if (const auto current = SessionData::lessonStatus().classPraxisInfo(classKey))
        std::invoke(call, *current);
}

} // namespace

PraxisClass::Minutes PraxisClass::readMinutes(const pugi::xml_node &element, const Minutes &otherwise)
{
    return {.practice = Xml::number(element, "PracticeTripMinutes", otherwise.practice),
            .road = Xml::number(element, "RoadTripMinutes", otherwise.road),
            .autobahn = Xml::number(element, "AutobahnTripMinutes", otherwise.autobahn),
            .night = Xml::number(element, "NightTripMinutes", otherwise.night)};
}

PraxisClass::PraxisClass(const pugi::xml_node &element)
    : m_class(Xml::text(element, "Class")),
      m_minutes(readMinutes(element, {})),
      m_practiceTripDuration(Xml::number(element, "PracticeTripDuration")),
      m_examDate(Xml::date(element, "ExamDate")),
      m_nextNotificationDate(Xml::date(element, "NextNotificationDate"))
{
}

void PraxisClass::lay(const pugi::xml_node &change)
{
    m_minutes = readMinutes(change, m_minutes);
    // A date that comes from the school is in the change, too.
    if (const QDateTime date = Xml::date(change, "ExamDate");
        change.attribute("ExamDate") && date != examDate())
        m_examDate = date;
    if (change.attribute("NextNotificationDate"))
        m_nextNotificationDate = Xml::date(change, "NextNotificationDate");
    enqueueDelayedChangeEvent();
}

pugi::xml_document PraxisClass::toXML() const
{
    pugi::xml_document document;
    pugi::xml_node lesson = document.append_child("PracticalLesson");
    Xml::setAttribute(lesson, "Class", m_class);
    Xml::setNumber(lesson, "PracticeTripMinutes", m_minutes.practice);
    Xml::setNumber(lesson, "RoadTripMinutes", m_minutes.road);
    Xml::setNumber(lesson, "AutobahnTripMinutes", m_minutes.autobahn);
    Xml::setNumber(lesson, "NightTripMinutes", m_minutes.night);
    Xml::setDate(lesson, "ExamDate", examDate());
    Xml::setDate(lesson, "NextNotificationDate", m_nextNotificationDate);
    return document;
}

void PraxisClass::keep(const char *field)
{
    enqueueDelayedChangeEvent();
    const pugi::xml_document all = toXML();
    pugi::xml_document document;
    pugi::xml_node change = document.append_child("PracticalLesson");
    Xml::setAttribute(change, "Class", m_class);
    // A date that is gone is empty.
    change.append_attribute(field) = all.document_element().attribute(field).value();
    SessionData::lessonStatus().keep(change);
}

std::shared_ptr<LicenseClass> PraxisClass::licenseClass() const
{
    return SessionData::managementStatus().getLicenseClass(m_class);
}

int PraxisClass::theoryLessonClassIndex() const
{
    const auto known = licenseClass();
    return known ? known->index() : 0;
}

double PraxisClass::mandatoryPracticeTrips() const
{
    const auto known = licenseClass();
    return known ? known->mandatoryPracticeTrips() : 0;
}

double PraxisClass::mandatoryRoadTrips() const
{
    const auto known = licenseClass();
    return known ? known->mandatoryRoadTrips() : 0;
}

double PraxisClass::mandatoryAutobahnTrips() const
{
    const auto known = licenseClass();
    return known ? known->mandatoryAutobahnTrips() : 0;
}

double PraxisClass::mandatoryNightTrips() const
{
    const auto known = licenseClass();
    return known ? known->mandatoryNightTrips() : 0;
}

double PraxisClass::practiceTripDuration() const
{
    return m_practiceTripDuration > 0 ? m_practiceTripDuration : TripMinutes;
}

void PraxisClass::setMinutes(const char *field, double &minutes, double value)
{
    // A part of a trip has no end as a decimal number.
    const double whole = std::round(value);
    if (std::exchange(minutes, whole) != whole)
        keep(field);
}

void PraxisClass::setPracticeTripMinutes(double minutes)
{
    setMinutes("PracticeTripMinutes", m_minutes.practice, minutes);
}

double PraxisClass::roadTripCount() const
{
    return m_minutes.road / TripMinutes;
}

void PraxisClass::setRoadTripCount(double count)
{
    setMinutes("RoadTripMinutes", m_minutes.road, count * TripMinutes);
}

double PraxisClass::autobahnTripCount() const
{
    return m_minutes.autobahn / TripMinutes;
}

void PraxisClass::setAutobahnTripCount(double count)
{
    setMinutes("AutobahnTripMinutes", m_minutes.autobahn, count * TripMinutes);
}

double PraxisClass::nightTripCount() const
{
    return m_minutes.night / TripMinutes;
}

void PraxisClass::setNightTripCount(double count)
{
    setMinutes("NightTripMinutes", m_minutes.night, count * TripMinutes);
}

QDateTime PraxisClass::examDate() const
{
    // The school may still list what the student has changed since, or an exam that did not go well.
    if (m_examDate.isValid() && !SessionData::managementStatus().practicalLessonsFromTally())
        return m_examDate;
    if (const auto known = licenseClass()) {
        for (const auto &exam : SessionData::managementStatus().practicalExam()) {
            if (!known->id().isEmpty() && exam->classId() == known->id())
                return exam->startTimestamp();
        }
    }
    return m_examDate;
}

void PraxisClass::setExamDate(const QDateTime &date)
{
    if (std::exchange(m_examDate, date) != date)
        keep("ExamDate");
}

/// Nothing but practice trips is asked for.
bool PraxisClass::isWithoutSpecialTrips() const
{
    return m_class == "AM"_L1 || m_class == "T"_L1;
}

bool PraxisClass::hasMandatoryPracticeTrips() const
{
    return m_minutes.practice / TripMinutes >= mandatoryPracticeTrips();
}

bool PraxisClass::isExamDateSelectionAllowed() const
{
    return !SessionData::managementStatus().practicalLessonsFromTally() && m_class != "MOFA"_L1 &&
           (isWithoutSpecialTrips() || hasMandatoryPracticeTrips()) &&
           roadTripCount() >= mandatoryRoadTrips() && autobahnTripCount() >= mandatoryAutobahnTrips() &&
           nightTripCount() >= mandatoryNightTrips();
}

bool PraxisClass::showRefusedHeaderInfo() const
{
    if (SessionData::managementStatus().practicalLessonsFromTally() || examDate().isValid() ||
        m_class == "MOFA"_L1)
        return false;
    return isWithoutSpecialTrips() || m_nextNotificationDate.isValid();
}

void PraxisClass::checkPraxisExamInfo()
{
    // A row asks while it is shown, and several rows may ask at once.
    FrameClock::instance().callLater(this, [this] { askForExamDate(); });
}

void PraxisClass::askForExamDate()
{
    const QDateTime now = DateUtil::now();
    if (!s_question.expired() || m_examDate.isValid() || !isExamDateSelectionAllowed() ||
        !hasMandatoryPracticeTrips() || (m_nextNotificationDate.isValid() && now < m_nextNotificationDate))
        return;
    m_schedulesReminder = !m_nextNotificationDate.isValid();
    const QTime time(now.time().hour(), now.time().minute());
    m_nextNotificationDate =
        DateUtil::addMinutes(DateUtil::localTime(now.date(), time),
                             SessionData::settings().generalPraxisExamNotificationDelayInMinutes);
    keep("NextNotificationDate");
    showExamDateQuestion();
}

void PraxisClass::showExamDateQuestion()
{
    // It ends with the message, however that is closed.
    const auto question = std::make_shared<int>();
    s_question = question;
    IScreenServices::instance().showMessage(
        {.message = getText("TheoryLesson.PraxisDateBox", m_class),
         .icon = MessageRequest::Icon::Question,
         .yesLabel = getText("TheoryLesson.PraxisDateBoxYes"),
         .noLabel = getText("TheoryLesson.PraxisDateBoxLater"),
         .yes = [key = m_class, question] { callCurrent(key, &PraxisClass::showExamDateSelection); },
         .no = [key = m_class, question] { callCurrent(key, &PraxisClass::planNotification); }});
}

void PraxisClass::showExamDateSelection()
{
    const QDateTime preset = DateUtil::localTime(DateUtil::now().date(), QTime(14, 0));
    IScreenServices::instance().askForExamDate(getText("TheoryLesson.PraxisExamDateAppointment"), preset,
                                               m_class, [key = m_class](const QDateTime &date) {
                                                   if (!date.isValid())
                                                       return callCurrent(key,
                                                                          &PraxisClass::planNotification);
                                                   callCurrent(key, [&](PraxisClass &current) {
                                                       current.setExamDate(date);
                                                       current.checkReminders(date);
                                                       SessionData::lessonStatus().save();
                                                   });
                                               });
}

void PraxisClass::showChangeExamDate()
{
    IScreenServices::instance().askForTripTime(
        getText("TheoryLesson.ChangeLesson"), practiceTripMinutes(), examDate(), isExamDateSelectionAllowed(),
        [key = m_class](double minutes, const QDateTime &date) {
            callCurrent(key, [&](PraxisClass &current) {
                current.setPracticeTripMinutes(std::min(MaximumMinutes, minutes));
                // The school's date comes back as it was.
                if (date != current.examDate())
                    current.setExamDate(date);
                current.checkPraxisExamInfo();
                current.checkReminders(date);
                SessionData::lessonStatus().save();
            });
        });
}

void PraxisClass::checkReminders(const QDateTime &date) const
{
    reminders().checkLessonExamReminder(
        Enum::NOTIFICATION_FirstLessonExamReminder + theoryLessonClassIndex(),
        Enum::NOTIFICATION_SecondLessonExamReminder + theoryLessonClassIndex(), date, m_class);
}

/// Reminds the student of the exam date that is still missing.
void PraxisClass::planNotification()
{
    const bool isWanted = m_schedulesReminder && SessionData::lessonStatus().selfCaptureTheoryLessonActive();
    reminders().checkPraxisExamReminder(Enum::NOTIFICATION_PraxisExam + theoryLessonClassIndex(),
                                        isWanted ? m_nextNotificationDate : QDateTime(), m_class);
}

#include "moc_PraxisClass.cpp"
