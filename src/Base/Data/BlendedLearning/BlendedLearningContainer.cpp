/*
 * Reads the course tree and the videos from XML and answers lookups on them. Completion comes from
 * a separate status list, which is read first so that each course can be marked while the tree is
 * built recursively. Licensed courses are not stored: they are picked from the tree on each
 * request by the keys in the account's features. Loading and clearing both end by queueing a
 * change event.
 */
#include "BlendedLearningContainer.h"

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "SessionData.h"
#include "VarnApplication.h"
#include "Xml.h"

namespace {

// Searches depth first, a course before its inner ones. The pointer leads into the given list and
// holds only as long as that list is neither changed nor destroyed.
const Course *find(const QList<Course> &courses, const QString &key)
{
    for (const Course &course : courses) {
        if (course.key == key)
            return &course;
        if (const Course *inner = find(course.courses, key))
            return inner;
    }
    return nullptr;
}

// Appends the matches in tree order. It does not descend below a match, as the copy already brings
// its inner courses along: with B inside A and keys for both, only A is appended.
void collect(const QList<Course> &courses, const QStringList &keys, QList<Course> &found)
{
    for (const Course &course : courses) {
        if (keys.contains(course.key))
            found.append(course);
        else
            collect(course.courses, keys, found);
    }
}

/// The service tells the kind by its name, in an attribute of whichever name.
QString readType(const pugi::xml_node &course, const QString &typeAround)
{
    for (const pugi::xml_attribute &attribute : course.attributes()) {
        for (const QString type :
             {Enum::COURSETYPE_AdditionalQualification, Enum::COURSETYPE_FurtherTraining}) {
            if (type == QLatin1String(attribute.value()))
                return type;
        }
    }
    return typeAround;
}

Video readVideo(const pugi::xml_node &element)
{
    const char *quality = VarnApplication::isIOS() ? "HLS" : "720p";
    return {Xml::text(element, "Key"), Xml::text(element, "Title"),
            Xml::text(element.find_child_by_attribute("Quality", quality), "Url")};
}

} // namespace

QSet<QString> BlendedLearningContainer::readCompleted(const pugi::xml_node &element)
{
    QSet<QString> completed;
    for (const pugi::xml_node &status : Xml::Elements(element.child("CourseStatusList"))) {
        if (Xml::flag(status, "Completed"))
            completed.insert(Xml::text(status, "Key"));
    }
    return completed;
}

QList<Course> BlendedLearningContainer::readCourses(const pugi::xml_node &list,
                                                    const QSet<QString> &completed, const QString &type)
{
    QList<Course> courses;
    for (const pugi::xml_node &element : Xml::Elements(list)) {
        Course course;
        course.key = Xml::text(element, "Key");
        course.title = Xml::text(element, "Name");
        course.rootDocument = Xml::text(element, "RootDocument");
        course.completed = completed.contains(course.key);
        course.type = readType(element, type);
        // The inner courses inherit the type just resolved, not the one passed in, so a kind named
        // halfway down the tree holds for everything below it until another is named.
        course.courses = readCourses(element, completed, course.type);
        courses.append(course);
    }
    return courses;
}

void BlendedLearningContainer::loadFromXml(const pugi::xml_node &element)
{
    const QSet<QString> completed = readCompleted(element);
    // Lists in a language hold the chapters of the e-book, unless there is no other.
    const pugi::xml_node list = element.find_child([](const pugi::xml_node &child) {
        // A pugixml attribute converts to false when it is absent, so this takes the first list
        // without a language.
        return qstrcmp(child.name(), "CourseList") == 0 && !child.attribute("LanguageKey");
    });
    m_courses = readCourses(list ? list : element.child("CourseList"), completed);
    m_videos.clear();
    for (const pugi::xml_node &child : Xml::Elements(element.child("VideoList"))) {
        const Video video = readVideo(child);
        // When a key occurs twice, the later video replaces the earlier one.
        m_videos.insert(video.key, video);
    }
    enqueueDelayedChangeEvent();
}

void BlendedLearningContainer::cleanup()
{
    m_courses.clear();
    m_videos.clear();
    enqueueDelayedChangeEvent();
}

QList<Course> BlendedLearningContainer::licensedCourses() const
{
    QList<Course> licensed;
    collect(m_courses, SessionData::applicationFeatures().blendedlearningLicenseKeys(), licensed);
    return licensed;
}

std::optional<Course> BlendedLearningContainer::getCourse(const QString &key, bool licensedOnly) const
{
    // With licensedOnly, an inner course is also found when just the one around it is licensed.
    // The list is a local that find() points into, so the course is copied out before returning.
    const QList<Course> courses = licensedOnly ? licensedCourses() : m_courses;
    const Course *course = find(courses, key);
    return course ? std::optional(*course) : std::nullopt;
}

std::optional<Video> BlendedLearningContainer::getVideo(const QString &key) const
{
    const auto video = m_videos.constFind(key);
    return video == m_videos.constEnd() ? std::nullopt : std::optional(*video);
}

#include "moc_BlendedLearningContainer.cpp"
