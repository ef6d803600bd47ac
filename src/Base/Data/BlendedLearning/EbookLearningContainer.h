#pragma once

#include <QHash>
#include <QList>

#include <pugixml.hpp>

#include "DelayedActionCollector.h"

/// A course on the web: a chapter of the e-book.
struct Course
{
    QString key;
    /// In whichever language.
    bool completed = false;
};

/// The chapters of the e-book in each of its languages, and which of them the student has completed.
class EbookLearningContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Keeps the languages that this edition has e-books in.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const { return !m_courses.isEmpty(); }

    /// In their order, by language key.
    const QHash<QString, QList<Course>> &EbookCourse() const { return m_courses; }

private:
    QHash<QString, QList<Course>> m_courses;
};
