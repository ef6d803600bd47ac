/*
 * Holds the student's topics, theory lessons, practical classes and theory exam date, and keeps
 * the student's edits until they are sent. loadFromXML() rebuilds the lists from an answer and
 * lays the unsent changes over them; keep() stores a new edit and lays it at once. request() does
 * the reverse: it sorts the waiting changes into a theory and a practical part and takes most of
 * the content from the state that lay() has updated. When the school's system supplies the theory
 * lessons, the exam date is read from the management status instead.
 */
#include "LessonStatusContainer.h"

#include "DateUtil.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "INotificationManager.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "ManagementStatusContainer.h"
#include "SchoolXml.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"

#include <algorithm>
#include <limits>
#include <map>

using namespace Qt::StringLiterals;

namespace {

constexpr QLatin1String TopicChange("TopicItem");
constexpr QLatin1String PraxisChange("PracticalLesson");
constexpr QLatin1String ExamChange("TheoryExam");

QString nameOf(const pugi::xml_node &change)
{
    return QString::fromUtf8(change.name());
}

/// A class travels as a whole, and so do the topics with the theory exam.
QString lessonPartOf(const pugi::xml_node &change)
{
    // Two changes for class B both give PracticalLesson.B, while topics and the exam date share
    // Theory.
    return nameOf(change) == PraxisChange ? PraxisChange + u'.' + Xml::text(change, "Class") : u"Theory"_s;
}

// Gives the text that names a change to the student. An empty text stands for a change that the
// student did not make knowingly.
QString describe(const pugi::xml_node &change)
{
    const QString name = nameOf(change);
    if (name == TopicChange)
        return getText(u"TheoryLesson.Title"_s);
    // When the student is asked next is up to the app.
    if (change.attribute("NextNotificationDate"))
        return {};
    // The theory exam and the practical class keep their exam dates under different attribute
    // names.
    const QDateTime exam = Xml::date(change, name == ExamChange ? "Date" : "ExamDate");
    const QString text = name == ExamChange
                             ? getText(u"TheoryLesson.TheoryExamTitle"_s)
                             : getText(exam.isValid() ? u"TheoryLesson.PraxisExamDateAppointment"_s
                                                      : u"TheoryLesson.DrivingLessons"_s);
    const StringTableContainer &texts = SessionData::stringTable();
    return exam.isValid()
               ? text + u": "_s + texts.getShortDateString(exam) + u' ' + texts.getShortTimeString(exam)
               : text;
}

} // namespace

TheoreticalLesson::TheoreticalLesson(const pugi::xml_node &element)
    : m_theoreticalClass(Xml::text(element, "Class")),
      m_content(Xml::text(element, "Content")),
      m_date(Xml::date(element, "Date")),
      m_durationSeconds(Xml::text(element, "DurationSeconds"))
{
}

// Here save does use the waiting changes, unlike a message built from the state alone: they decide
// which topics and classes are sent.
LessonStatusContainer::LessonStatusContainer()
    : m_changes(UnsentChanges::LESSONS,
                {.load = [] { return IRequestManager::instance().loadLessonStatus({.showLoading = false}); },
                 .isLoaded =
                     [](const IRequest &answer) {
                         return SchoolXml::isSuccess(answer.element(Enum::RESPONSETYPE_LessonStatus));
                     },
                 .save = [this](const QList<UnsentChange> &changes) { return request(changes); },
                 .name = describe,
                 .part = lessonPartOf})
{
    // Only noted here; the reminders are checked in loadFromXML(), once the school's dates have
    // been read again.
    connect(&m_changes, &SchoolChanges::refused, this, [this] { m_remindsOfRefused = true; });
}

void LessonStatusContainer::cleanup()
{
    m_changes.reset();
    m_requestSuccess = m_remindsOfRefused = false;
    m_errorMessage = QString();
    m_theoryExamDate = m_lastTallySync = {};
    m_topicClassList.clear();
    m_theoreticalLessonList.clear();
    m_classPraxisInfoList.clear();
}

void LessonStatusContainer::loadFromXML(const pugi::xml_node &element)
{
    // Remembered for the comparison at the end, since reading overwrites the field.
    const QDateTime lastExamDate = m_theoryExamDate;
    // The student may be ticking topics just now.
    QStringList ticked;
    // The ticks live in the TopicItem objects, which are about to be replaced, so they are carried
    // over by topic id.
    forEachTopic([&ticked](const TopicItem &item) {
        if (item.selected())
            ticked.append(item.topicId());
    });
    m_requestSuccess = SchoolXml::isSuccess(element);
    m_errorMessage = m_requestSuccess ? QString() : Xml::text(element, "ErrorMessage");
    // An empty node after a failed answer leaves the lists below empty and the school's values
    // out.
    const pugi::xml_node data = m_requestSuccess ? element : pugi::xml_node();
    m_theoryExamDate = Xml::date(data, "TheoryExamDate");
    m_lastTallySync = Xml::date(data, "LastTallySync");
    // Fills a list with one Record for each child of the named element; the record type follows
    // from the list that is passed.
    const auto read = [&data]<typename Record>(const char *name, QList<std::shared_ptr<Record>> &list) {
        list.clear();
        for (const pugi::xml_node child : Xml::Elements(data.child(name)))
            list.append(std::make_shared<Record>(child));
    };
    read("Topics", m_topicClassList);
    // Must come after the topics have been read, because it marks the new objects.
    forEachTopic([&ticked](TopicItem &item) { item.setSelected(ticked.contains(item.topicId())); });
    read("TheoreticalLessons", m_theoreticalLessonList);
    read("PraxisClasses", m_classPraxisInfoList);
    // Unsent edits win over the school's values, which may be older than they are. After a failed
    // answer there is nothing to lay them over.
    if (m_requestSuccess)
        m_changes.forEach([this](const pugi::xml_node &change, qint64) { lay(change); });
    // The flag is cleared only by a successful answer, as it is tested second.
    if (m_requestSuccess && std::exchange(m_remindsOfRefused, false)) {
        checkReminders();
        for (const auto &praxisClass : m_classPraxisInfoList)
            praxisClass->checkReminders(praxisClass->examDate());
    }
    // Compared after the changes have been laid: if the student's unsent date is shown before and
    // after the answer, nobody is told of a change, whatever date the school sent.
    if (m_theoryExamDate != lastExamDate)
        enqueueDelayedEvent("theoryExamDateChange");
    enqueueDelayedChangeEvent();
}

// Although const, it hands out items that can be changed: the lists hold shared pointers, and
// their constness does not reach the items.
void LessonStatusContainer::forEachTopic(const std::function<void(TopicItem &item)> &callback) const
{
    for (const auto &topicClass : m_topicClassList) {
        for (const auto &item : topicClass->topicItemList())
            callback(*item);
    }
}

void LessonStatusContainer::lay(const pugi::xml_node &change)
{
    const QString name = nameOf(change);
    if (name == ExamChange) {
        m_theoryExamDate = Xml::date(change, "Date");
    } else if (name == PraxisChange) {
        // The school may not list the class. Then the change has nothing to act on here and only
        // waits to be sent.
        if (const auto praxisClass = classPraxisInfo(Xml::text(change, "Class")))
            praxisClass->lay(change);
    } else if (name == TopicChange) {
        // Goes through all classes without stopping at the first match, so a topic id that occurs
        // in several gets the count in each.
        forEachTopic([&change](TopicItem &item) {
            if (item.topicId() == Xml::text(change, "TopicId"))
                item.setLessonCount(Xml::number(change, "LessonCount", 0));
        });
    }
}

// The subject says what the change is about: a practical one gives, for example,
// PracticalLesson.B.ExamDate, a topic TopicItem followed by its id. The field that has changed
// must therefore be the last attribute of a practical change; addPraxisClass() relies on this too.
void LessonStatusContainer::keep(const pugi::xml_node &change)
{
    const QString name = nameOf(change);
    m_changes.add(change, name == PraxisChange ? name + u'.' + Xml::text(change, "Class") + u'.' +
                                                     QString::fromUtf8(change.last_attribute().name())
                                               : name + u'.' + Xml::text(change, "TopicId"));
    lay(change);
}

// Ranks a change for sending: the theory exam is 0, topics follow in the order of the school's
// list, and practical classes come last. With topics A, B and C, B gets 1 + 1 = 2; a topic that is
// not listed gets 1 - 1 = 0.
int LessonStatusContainer::placeOf(const pugi::xml_node &change) const
{
    const QString name = nameOf(change);
    if (name != TopicChange)
        return name == ExamChange ? 0 : std::numeric_limits<int>::max();
    QStringList topics;
    forEachTopic([&topics](const TopicItem &item) { topics.append(item.topicId()); });
    return 1 + int(topics.indexOf(Xml::text(change, "TopicId")));
}

IRequest *LessonStatusContainer::request(const QList<UnsentChange> &changes) const
{
    // The changes wait in the order in which they were made; the service has one of its own.
    std::multimap<int, pugi::xml_document> ordered;
    for (const UnsentChange &unsent : changes) {
        // A stored change that yields no element is skipped.
        if (pugi::xml_document change = unsent.document(); change.document_element()) {
            // The place has to be found before the move, which takes the content out of the
            // document.
            const int place = placeOf(change.document_element());
            // A multimap keeps entries of equal rank in the order of insertion, so practical
            // changes stay in the order in which they were made.
            ordered.emplace(place, std::move(change));
        }
    }
    pugi::xml_document document;
    pugi::xml_node status = document.append_child("LessonStatus");
    pugi::xml_node theory;
    pugi::xml_node praxis;
    for (const auto &[place, change] : ordered) {
        const QString name = nameOf(change.document_element());
        pugi::xml_node &parent = name == PraxisChange ? praxis : theory;
        // Each part is created with its first change, so a message about classes alone has no
        // TheoryStatus.
        if (!parent)
            parent = status.append_child(name == PraxisChange ? "PraxisStatus" : "TheoryStatus");
        // A change of the exam date is not copied. It only brings the theory part into being, and
        // the date itself is written below.
        if (name == TopicChange)
            parent.append_copy(change.document_element());
        else if (name == PraxisChange)
            addPraxisClass(parent, change.document_element());
    }
    // Comes from the field, so the current date also goes along when only topics have changed.
    Xml::setDate(theory, "TheoryExamDate", m_theoryExamDate);
    return IRequestManager::instance().saveLessonStatus(status, true);
}

/// The service takes a class as a whole, with what other devices have changed. Of one that the school does
/// not list there are only the changes.
void LessonStatusContainer::addPraxisClass(pugi::xml_node status, const pugi::xml_node &change) const
{
    const auto praxisClass = classPraxisInfo(Xml::text(change, "Class"));
    // Several changes may concern one class. For a listed class the first one adds its whole
    // current state, in which the others are already laid, so they add nothing more.
    pugi::xml_node added = status.find_child_by_attribute("Class", change.attribute("Class").value());
    // For an unlisted class the first change is copied as it is, and each later one adds just its
    // last attribute, the field it is about.
    if (!added)
        status.append_copy(praxisClass ? praxisClass->toXML().document_element() : change);
    else if (!praxisClass)
        added.append_copy(change.last_attribute());
}

// Gives null for a class that the school does not list; callers have to test for it.
std::shared_ptr<PraxisClass> LessonStatusContainer::classPraxisInfo(const QString &classKey) const
{
    const auto found = std::ranges::find_if(m_classPraxisInfoList, [&](const auto &praxisClass) {
        return praxisClass->theoryLessonClass() == classKey;
    });
    return found == m_classPraxisInfoList.end() ? nullptr : *found;
}

std::shared_ptr<CalendarEventData> LessonStatusContainer::getTheoryExam(int index) const
{
    // value() gives a null pointer for an index outside the list, so a missing appointment needs
    // no check of its own here.
    return SessionData::managementStatus().theoryExam().value(index);
}

// With lessons from the school's system the first exam appointment counts, and the student's own
// date is ignored.
QDateTime LessonStatusContainer::theoryExamDate() const
{
    if (!SessionData::managementStatus().theoreticalLessonsFromTally())
        return m_theoryExamDate;
    const auto exam = getTheoryExam(0);
    return exam ? exam->startTimestamp() : QDateTime();
}

// Only the school's appointments know a second exam; a date that the student records stands for a
// single one.
QDateTime LessonStatusContainer::secondTheoryExamDate() const
{
    const auto exam =
        SessionData::managementStatus().theoreticalLessonsFromTally() ? getTheoryExam(1) : nullptr;
    return exam ? exam->startTimestamp() : QDateTime();
}

QDateTime LessonStatusContainer::theoryExamDateEnd() const
{
    return DateUtil::addMinutes(theoryExamDate(), Enum::PRAXIS_TRIP_OfficialDuration);
}

// Records the date and announces it, but does not send it: that takes save().
void LessonStatusContainer::setTheoryExamDate(const QDateTime &date)
{
    // The field is set before the comparison, so no call of lay() is needed afterwards. The same
    // date again ends here without a new change.
    if (std::exchange(m_theoryExamDate, date) == date)
        return;
    pugi::xml_document document;
    pugi::xml_node change = document.append_child(ExamChange.data());
    Xml::setDate(change, "Date", date);
    m_changes.add(change, ExamChange);
    enqueueDelayedEvent("theoryExamDateChange");
}

// Returns at once; the rest happens when a date has been chosen. The callback uses this container,
// which must still exist then.
void LessonStatusContainer::showChangeExamDate()
{
    const QDateTime preset = theoryExamDate();
    IScreenServices::instance().askForExamDate(
        getText(u"TheoryLesson.ExamDateAppointment"_s), preset.isValid() ? preset : DateUtil::now(), {},
        [this](const QDateTime &date) {
            // Without a valid date everything stays as it was.
            if (!date.isValid())
                return;
            setTheoryExamDate(date);
            save();
            // Needs the new date in m_theoryExamDate, so it follows the setter.
            checkReminders();
            if (SessionData::managementStatus().documentsFromTally())
                return;
            // Who has an exam date has had the licence request granted. It lasts a year: from 29 February
            // until the first day of March.
            const QDate day = date.date();
            // Counting on from the first of the month avoids a date that does not exist: 29
            // February 2024 gives 1 February 2025 plus 28 days, 1 March 2025. An ordinary day is
            // kept: 15 May gives 1 May plus 14 days.
            const QDate expiry = QDate(day.year() + 1, day.month(), 1).addDays(day.day() - 1);
            DocumentStatusContainer &documents = SessionData::documentStatus();
            // The three setters only record, and the one save() after them sends the result
            // together.
            documents.setExamTaskExpiry(expiry.startOfDay());
            documents.setExamTaskRequested(true);
            documents.setAllDocumentsPresent();
            documents.save();
        });
}

void LessonStatusContainer::checkReminders() const
{
    IStatusManager::instance().notification().checkLessonExamReminder(
        Enum::NOTIFICATION_FirstLessonExamReminder, Enum::NOTIFICATION_SecondLessonExamReminder,
        m_theoryExamDate);
}

// The student's own records give way as soon as the school's system supplies either kind of
// lesson.
bool LessonStatusContainer::selfCaptureTheoryLessonActive() const
{
    const ManagementStatusContainer &school = SessionData::managementStatus();
    return SessionData::settings().selfCaptureTheoryLessonActive && !school.theoreticalLessonsFromTally() &&
           !school.practicalLessonsFromTally();
}

#include "moc_LessonStatusContainer.cpp"
