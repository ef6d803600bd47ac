#pragma once

#include "ExamModelContainer.h"
#include "ItemRenderer.h"

/// An exam that the student can choose, short or full.
class ExamModelItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override;
    void onMouseClick() override { tellChange(); }

    /// Exams of mopeds have the short name of their class.
    virtual QString nameOf(const ExamModel &model) const;
};
