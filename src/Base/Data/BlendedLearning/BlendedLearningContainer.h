#pragma once

#include "Course.h"
#include "DelayedActionCollector.h"

#include <QHash>
#include <QSet>

#include <pugixml.hpp>

#include <optional>

/// The courses on the web and their films. Which of the courses are the student's, the account's features
/// tell.
class BlendedLearningContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    virtual void loadFromXml(const pugi::xml_node &element);
    virtual void cleanup();
    virtual bool isLoaded() const { return !m_courses.isEmpty(); }

    /// The student's, in their order.
    QList<Course> licensedCourses() const;
    /// Also one within another course.
    std::optional<Course> getCourse(const QString &key, bool licensedOnly) const;
    std::optional<Video> getVideo(const QString &key) const;

protected:
    static QSet<QString> readCompleted(const pugi::xml_node &element);
    /// Courses are of the kind of those around them unless they say otherwise.
    static QList<Course> readCourses(const pugi::xml_node &list, const QSet<QString> &completed,
                                     const QString &type = {});

    QList<Course> m_courses;

private:
    QHash<QString, Video> m_videos;
};
