#include "EbookLearningContainer.h"

#include "ConfigContainer.h"
#include "SessionData.h"
#include "Xml.h"

#include <QSet>

void EbookLearningContainer::loadFromXML(const pugi::xml_node &element)
{
    QSet<QString> completed;
    for (const pugi::xml_node &status : Xml::Elements(element.child("CourseStatusList"))) {
        if (Xml::flag(status, "Completed"))
            completed.insert(Xml::text(status, "Key"));
    }
    const QStringList languages = SessionData::config().ebookLanguages();
    m_courses.clear();
    for (const pugi::xml_node &list : element.children("CourseList")) {
        const QString language = Xml::text(list, "LanguageKey");
        if (!languages.contains(language))
            continue;
        QList<Course> &courses = m_courses[language];
        for (const pugi::xml_node &course : Xml::Elements(list)) {
            const QString key = Xml::text(course, "Key");
            courses.append({key, completed.contains(key)});
        }
    }
    enqueueDelayedChangeEvent();
}

void EbookLearningContainer::cleanup()
{
    m_courses.clear();
    enqueueDelayedChangeEvent();
}

#include "moc_EbookLearningContainer.cpp"
