#pragma once

#include <QDate>
#include <QList>
#include <QString>

/// A course on the web, or a chapter of the e-book.
struct Course
{
    QString key;
    QString title;
    /// Where it starts, below the address of the courses.
    QString rootDocument;
    /// A COURSETYPE_ value of Enum; null for a course of no kind.
    QString type;
    /// The student may start it.
    bool enabled = true;
    /// When a locked one opens; no date where nobody knows.
    QDate opensOn;
    /// In whichever language.
    bool completed = false;
    /// What it consists of.
    QList<Course> courses;
};

/// A film that belongs to the courses.
struct Video
{
    QString key;
    QString title;
    /// In the quality for this device; null when there is none.
    QString url;
};
