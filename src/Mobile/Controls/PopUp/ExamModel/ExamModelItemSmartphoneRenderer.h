#pragma once

#include "ExamModelItemRenderer.h"

/// On phones the exams keep their names.
class ExamModelItemSmartphoneRenderer : public ExamModelItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ExamModelItemRenderer::ExamModelItemRenderer;

protected:
    QString nameOf(const ExamModel &model) const override { return model.name; }
};
