#pragma once

#include <QString>

/// Opens past exams again, with all their questions and answers.
class ExamReview
{
public:
    ExamReview() = delete;

    /// Loads the exam from the service and shows it over the current screen, in the place of the learning
    /// progress. Does nothing while another one is on its way.
    static void open(const QString &examSimulationId);
};
