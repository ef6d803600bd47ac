#include "RoadlensStatusContainer.h"

#include "RoadlensUtil.h"

#include <stdexcept>

void RoadlensStatusContainer::fromXml(const pugi::xml_node &status)
{
    const pugi::xml_node student = status.child("student");
    if (!student.child("exams"))
        throw std::runtime_error("The status of the driving-video trainer has no exams!");
    m_exams = ExamCollection::fromXml(student);
    enqueueDelayedChangeEvent();
}

void RoadlensStatusContainer::cleanup()
{
    m_exams = {};
    RoadlensUtil::forgetAddress();
}

#include "moc_RoadlensStatusContainer.cpp"
