#pragma once

#include <QList>
#include <QString>

#include <pugixml.hpp>

/// One attempt at an exam of the driving-video trainer.
struct ExamTaken
{
    static ExamTaken fromXml(const pugi::xml_node &element);

    bool passed = false;
    int errors = 0;
    QString timestamp;
    QString platform;
};

/// An exam of the driving-video trainer, with the student's attempts.
struct Exam
{
    static Exam fromXml(const pugi::xml_node &element);

    QString name;
    QList<ExamTaken> examsTaken;

    int taken() const { return int(examsTaken.size()); }
    int passed() const;
    /// One of the STATUS_ values.
    QString status() const;
};

/// How far the student has come in the driving-video trainer.
class ExamCollection
{
public:
    static ExamCollection fromXml(const pugi::xml_node &student);

    const QList<Exam> &dataSource() const { return m_exams; }
    int count() const { return int(m_exams.size()); }
    int takenCount() const;

    // Exams with at least one attempt.
    int neverPassed() const;
    int passedOnce() const;
    int passedTwice() const;

    // Together with the exams never taken they make 100.
    int neverPassedPercentage() const;
    int passedOncePercentage() const;
    int passedTwicePercentage() const;

    /// An exam passed once is half done.
    int progressPercentage() const;
    QString progressPercentageText() const;

private:
    int withStatus(const QString &status) const;
    int percentage(int exams) const;
    int remainingPercentage() const;

    QList<Exam> m_exams;
};
