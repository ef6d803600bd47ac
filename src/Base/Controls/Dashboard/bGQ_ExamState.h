#pragma once

#include "ExamState.h"

/// The exams of a professional driver, with the points of the student and of the instructor.
class bGQ_ExamState : public ExamState
{
    Q_OBJECT
    QML_NAMED_ELEMENT(BGQ_ExamState)

public:
    using ExamState::ExamState;

    int dateColumnWidth() const override;
    int classColumnWidth() const override;
    int errorPointColumnWidth() const override;

protected:
    void enterScreen() override;
    QVariantList exams() const override;
    QString infoKey() const override;
};
