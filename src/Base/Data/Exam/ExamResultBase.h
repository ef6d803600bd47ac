#pragma once

#include <QString>

#include <pugixml.hpp>

#include "IExamSimulationResult.h"

class PracticeData;

/// What the results of all exams tell first: which exam it was, and when.
class ExamResultBase : public IExamSimulationResult
{
public:
    QString examSimulationId;
    /// Milliseconds since 1970.
    qint64 timestamp = 0;
    /// Day and time of day as the student reads them.
    QString date;
    QString time;

protected:
    void identify(const pugi::xml_node &element);
    void identify(const PracticeData &run);
};
