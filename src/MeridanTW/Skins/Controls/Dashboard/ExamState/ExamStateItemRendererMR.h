#pragma once

#include "ExamStateItemRenderer.h"

/// One exam in this edition: its kind and classes, the points reached, and a mark for each class.
class ExamStateItemRendererMR : public ExamStateItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString classes READ classes NOTIFY dataChanged)
    /// "24/30" in the first class; empty without one.
    Q_PROPERTY(QString points READ points NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ExamStateItemRenderer::ExamStateItemRenderer;

    QString classes() const;
    QString points() const;

protected:
    void enterScreen() override;
};
