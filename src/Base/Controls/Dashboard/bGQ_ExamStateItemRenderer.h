#pragma once

#include "BGQExamSimulationResult.h"
#include "ExamStateItemRenderer.h"

/// One exam of a professional driver.
class bGQ_ExamStateItemRenderer : public ExamStateItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString label READ label NOTIFY dataChanged)
    /// "46 / 60", with the student's rating and, where there is one, with the instructor's. An exam that was
    /// cut off says so instead, and has no result.
    Q_PROPERTY(QStringList points READ points NOTIFY dataChanged)
    QML_NAMED_ELEMENT(BGQ_ExamStateItemRenderer)

public:
    using ExamStateItemRenderer::ExamStateItemRenderer;

    QString label() const { return exam().label; }
    QStringList points() const;
    /// The `result` of each rating as a ResultMark calls it; empty while answers wait for their points.
    QVariantList lines() const override;

protected:
    const ExamResultBase &identity() const override { return exam(); }

private:
    /// An empty one while the row has no item.
    const BGQExamSimulationResult &exam() const;
};
