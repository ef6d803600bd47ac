#pragma once

#include <QDateTime>
#include <QString>

#include <functional>

class QObject;

/// The student's business with the driving school: what is known of documents, lessons and exams, and the
/// screens where the student goes on with them. By itself it knows no school.
class IDrivingSchool
{
public:
    virtual ~IDrivingSchool() = default;

    // Documents
    /// The student keeps documents in the app, or sees those of the school.
    virtual bool hasDocuments() const { return false; }
    virtual bool documentsFromTally() const { return false; }
    virtual bool allDocumentsPresent() const { return false; }
    virtual bool selfCaptureDocumentsActive() const { return false; }
    /// No date while it is not known.
    virtual QDateTime examTaskRequestDate() const { return {}; }
    virtual QDateTime examTaskExpiry() const { return {}; }
    /// Stores that the exam task was requested, on a day that the student may not know.
    virtual void saveExamTaskRequest(const QDateTime &date) { Q_UNUSED(date) }
    /// Stores the exam task, for which all documents must have been there.
    virtual void saveExamTask(const QDateTime &expiry) { Q_UNUSED(expiry) }

    // Lessons and exams
    virtual bool isManagementStatusLoaded() const { return false; }
    virtual bool practicalLessonsFromTally() const { return false; }
    virtual bool theoreticalLessonsFromTally() const { return false; }
    virtual bool selfCaptureTheoryLessonActive() const { return false; }
    virtual bool isLessonStatusLoaded() const { return false; }
    /// Why the lesson status could not be loaded; empty otherwise.
    virtual QString lessonStatusError() const { return {}; }
    virtual void loadLessonStatus(const QObject *context, std::function<void()> done)
    {
        Q_UNUSED(context)
        Q_UNUSED(done)
    }

    // Screens
    virtual bool hasTheoryLesson() const { return false; }
    virtual bool hasCalendar() const { return false; }
    virtual void showDocumentView() {}
    virtual void showTheoryLessonView() {}
    virtual void showCalendarViewOrChangeExamDate() {}
    /// Asks for the date of a class's practical exam, unless there is one.
    virtual void showExamDateSelection(const QString &classKey) { Q_UNUSED(classKey) }
    /// Null stands for the theory exam.
    virtual void showChangeExamDate(const QString &classKey) { Q_UNUSED(classKey) }
    /// Lets the student rate a part of the training, one of the EVAL_POINT_ values.
    virtual void startQuestionnaire(const QString &point) { Q_UNUSED(point) }

    /// The installed one; one without a school while there is none.
    static IDrivingSchool &instance();
    static void install(IDrivingSchool *school);
};
