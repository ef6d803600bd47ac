#pragma once

#include "ExamStateItemRenderer.h"

/// One exam in this edition: its kind and classes, the points reached, and a mark for each class.
class ExamStateItemRendererMR : public ExamStateItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString classes READ classes NOTIFY dataChanged)
    /// "96/110" in the whole exam; empty without a result.
    Q_PROPERTY(QString points READ points NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ExamStateItemRenderer::ExamStateItemRenderer;

    QString classes() const;
    QString points() const;
};
