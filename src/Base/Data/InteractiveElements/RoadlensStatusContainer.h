#pragma once

#include "DelayedActionCollector.h"
#include "ExamCollection.h"

/// What the service knows of the student's progress in the driving-video trainer.
class RoadlensStatusContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    const ExamCollection &exams() const { return m_exams; }
    void fromXml(const pugi::xml_node &status);
    void cleanup();

private:
    ExamCollection m_exams;
};
