/*
 * Lists the licensed online courses and opens the one tapped. With both kinds licensed, two tabs
 * filter what courses() hands to the base class on each update. A tap arrives in start(), which
 * opens the course directly or, for a finished one with a certificate address set, lets a pop-up
 * ask first.
 */
#include "BlendedLearningView.h"

#include "Accessors.h"
#include "Application.h"
#include "BlendedLearningCertificatePopUpElement.h"
#include "BlendedLearningContainer.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "SettingContainer.h"

static bool isFurtherTraining(const Course &course)
{
    // Any type other than additional qualification counts as further training.
    return course.type != Enum::COURSETYPE_AdditionalQualification;
}

BlendedLearningView::BlendedLearningView(QQuickItem *parent)
    : CourseListBase(SessionData::blendedLearning(), parent)
{
}

void BlendedLearningView::partAdded(const SkinPartBase &part)
{
    CourseListBase::partAdded(part);
    onClick(part, tabAdditionalQualification, [this] { showKind(false); });
    onClick(part, tabFurtherTraining, [this] { showKind(true); });
    // The tabs are optional and arrive one at a time, so each arrival applies the choice again.
    if (part == tabAdditionalQualification || part == tabFurtherTraining)
        showKind(m_showsFurtherTraining);
}

void BlendedLearningView::showKind(bool isFurtherTraining)
{
    m_showsFurtherTraining = isFurtherTraining;
    if (tabAdditionalQualification)
        tabAdditionalQualification->setSelected(!isFurtherTraining);
    if (tabFurtherTraining)
        tabFurtherTraining->setSelected(isFurtherTraining);
    updateList();
}

bool BlendedLearningView::hasBothKinds() const
{
    const QList<Course> courses = SessionData::blendedLearning().licensedCourses();
    const auto count = std::ranges::count_if(courses, isFurtherTraining);
    // With 2 of 3 courses for further training the answer is true; with 3 of 3, or an empty list,
    // it is false.
    return count > 0 && count < courses.size();
}

QList<Course> BlendedLearningView::courses() const
{
    QList<Course> courses = SessionData::blendedLearning().licensedCourses();
    // With one kind the tab choice is ignored, or its default would hide a list of further
    // training only.
    if (hasBothKinds())
        courses.removeIf(
            [this](const Course &course) { return isFurtherTraining(course) != m_showsFurtherTraining; });
    return courses;
}

void BlendedLearningView::start(const Course &course) const
{
    if (!course.completed || settings().uriBlendedLearningCertificate().isEmpty())
        return open(course);
    auto *choice = new BlendedLearningCertificatePopUpElement(course);
    // The pop-up is the context, so the connection ends with it; the course is copied, as the
    // reference need not last until the tap.
    connect(choice, &BlendedLearningCertificatePopUpElement::courseWanted, choice,
            [course] { open(course); });
    PopUpStack::instance().showPopUp(choice);
}

void BlendedLearningView::open(const Course &course)
{
    settings().setStudentFurtherTrainingStarted(true);
    if (course.rootDocument.isEmpty())
        Application::instance().courses().startBlendedLearningOnWebTraining(course.key);
    else
        Application::instance().courses().startBlendedLearning(course.rootDocument);
}

#include "moc_BlendedLearningView.cpp"
