#include "BlendedLearningView.h"

#include "Accessors.h"
#include "Application.h"
#include "BlendedLearningContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"

BlendedLearningView::BlendedLearningView(QQuickItem *parent)
    : CourseListBase(SessionData::blendedLearning(), parent)
{
}

QList<Course> BlendedLearningView::courses() const
{
    return SessionData::blendedLearning().licensedCourses();
}

void BlendedLearningView::start(const Course &course) const
{
    settings().setStudentFurtherTrainingStarted(true);
    if (course.rootDocument.isEmpty())
        Application::instance().courses().startBlendedLearningOnWebTraining(course.key);
    else
        Application::instance().courses().startBlendedLearning(course.rootDocument);
}

#include "moc_BlendedLearningView.cpp"
