/*
 * Supplies the chapters for the active language to the course list and opens a tapped one by its
 * key.
 */
#include "EbookLearningView.h"

#include "Application.h"
#include "EbookLearningContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"

EbookLearningView::EbookLearningView(QQuickItem *parent)
    : CourseListBase(SessionData::eBookLearning(), parent)
{
}

QList<Course> EbookLearningView::courses() const
{
    // The language is read on each call; one without chapters gives an empty list.
    return SessionData::eBookLearning().EbookCourse().value(SessionData::stringTable().activeLanguageKey());
}

void EbookLearningView::start(const Course &course) const
{
    Application::instance().courses().startBlendedLearningOnWebTraining(course.key);
}

#include "moc_EbookLearningView.cpp"
