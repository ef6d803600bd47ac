#pragma once

#include "DelayedActionCollector.h"
#include "PraxisClass.h"
#include "SchoolChanges.h"
#include "TopicClass.h"

/// A theory lesson that the school is going to give.
class TheoreticalLesson
{
public:
    explicit TheoreticalLesson(const pugi::xml_node &element);

    QString theoreticalClass() const { return m_theoreticalClass; }
    QString content() const { return m_content; }
    QDateTime date() const { return m_date; }
    QString durationSeconds() const { return m_durationSeconds; }

private:
    QString m_theoreticalClass;
    QString m_content;
    QDateTime m_date;
    QString m_durationSeconds;
};

/// How far the student's training at the school is: theory lessons, trips and exam dates. The student records
/// what the school does not; that stays on the device until the service has it, and lies over what arrives.
class LessonStatusContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    LessonStatusContainer();

    /// Reads "LessonStatus".
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();

    bool requestSuccess() const { return m_requestSuccess; }
    QString errorMessage() const { return m_errorMessage; }
    /// No date while the school's system has never been asked.
    QDateTime lastTallySync() const { return m_lastTallySync; }

    const QList<std::shared_ptr<TopicClass>> &topicClassList() const { return m_topicClassList; }
    const QList<std::shared_ptr<TheoreticalLesson>> &theoreticalLessonList() const
    {
        return m_theoreticalLessonList;
    }
    const QList<std::shared_ptr<PraxisClass>> &classPraxisInfoList() const { return m_classPraxisInfoList; }
    bool hasPraxisClasses() const { return !m_classPraxisInfoList.isEmpty(); }
    /// Null when there is none.
    std::shared_ptr<PraxisClass> classPraxisInfo(const QString &classKey) const;
    void forEachTopic(const std::function<void(TopicItem &item)> &callback) const;

    // The theory exam: the school's date, or else the student's own
    QDateTime theoryExamDate() const;
    void setTheoryExamDate(const QDateTime &date);
    QDateTime theoryExamDateEnd() const;
    /// Some take two.
    QDateTime secondTheoryExamDate() const;
    /// Of those that the school knows, counted from 0; null when there are not so many.
    std::shared_ptr<CalendarEventData> getTheoryExam(int index) const;
    void showChangeExamDate();

    /// Keeps a "TopicItem" or a "PracticalLesson" that the student has changed. Its record may be an earlier
    /// one.
    void keep(const pugi::xml_node &change);
    /// The service has all that the student recorded.
    bool isSubmitted() const { return m_changes.isEmpty(); }
    /// Sends what the student recorded. Nobody has to wait for it.
    void save() { m_changes.send(); }

    /// The app reminds of exams whose dates the student keeps.
    bool selfCaptureTheoryLessonActive() const;

signals:
    void theoryExamDateChange();

private:
    IRequest *request(const QList<UnsentChange> &changes) const;
    void addPraxisClass(pugi::xml_node status, const pugi::xml_node &change) const;
    /// Where the change stands in a request: the theory exam, the topics as they are listed, the practice.
    int placeOf(const pugi::xml_node &change) const;
    void lay(const pugi::xml_node &change);
    /// Of the theory exam.
    void checkReminders() const;

    SchoolChanges m_changes;
    bool m_requestSuccess = false;
    /// The device still reminds of a date that the school has refused.
    bool m_remindsOfRefused = false;
    QString m_errorMessage;
    QDateTime m_theoryExamDate;
    QDateTime m_lastTallySync;
    QList<std::shared_ptr<TopicClass>> m_topicClassList;
    QList<std::shared_ptr<TheoreticalLesson>> m_theoreticalLessonList;
    QList<std::shared_ptr<PraxisClass>> m_classPraxisInfoList;
};
