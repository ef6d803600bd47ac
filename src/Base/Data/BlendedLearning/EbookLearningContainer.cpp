/*
 * Loads the chapters of the e-book for each configured language and works out from the start of
 * training which are open. They are kept twice: by language in m_chapters, and joined in
 * m_courses, where the lookups of the base class find them.
 */
#include "EbookLearningContainer.h"

#include "Account.h"
#include "ConfigContainer.h"
#include "DateUtil.h"
#include "SessionData.h"
#include "Xml.h"

namespace {

constexpr int ChaptersPerDay = 2;

void lock(QList<Course> &chapters)
{
    const QDate start =
        DateUtil::parseDate_DD_MM_YYYY_HH_MM(SessionData::account().startOfTraining()).date();
    const QDate today = DateUtil::now().date();
    for (int index = 0; Course &chapter : chapters) {
        // Integer division puts chapters 0 and 1 on day 0, 2 and 3 on day 1; with a start on 1
        // March, chapter 4 opens on 3 March.
        const int day = index++ / ChaptersPerDay;
        if (start.isValid())
            chapter.opensOn = start.addDays(day);
        // The first two chapters are open even before the start or without a valid date.
        chapter.enabled = day == 0 || (start.isValid() && chapter.opensOn <= today);
    }
}

} // namespace

void EbookLearningContainer::loadFromXml(const pugi::xml_node &element)
{
    const QStringList languages = SessionData::config().ebookLanguages();
    if (languages.isEmpty())
        return;
    const QSet<QString> completed = readCompleted(element);
    m_courses.clear();
    m_chapters.clear();
    for (const QString &language : languages) {
        const pugi::xml_node list =
            element.find_child_by_attribute("CourseList", "LanguageKey", language.toUtf8().constData());
        QList<Course> &chapters = m_chapters[language];
        chapters = readCourses(list, completed);
        // Must come before the joining, or the copies in m_courses would lack the dates and locks.
        lock(chapters);
        m_courses += chapters;
    }
    enqueueDelayedChangeEvent();
}

void EbookLearningContainer::cleanup()
{
    m_chapters.clear();
    BlendedLearningContainer::cleanup();
}

#include "moc_EbookLearningContainer.cpp"
