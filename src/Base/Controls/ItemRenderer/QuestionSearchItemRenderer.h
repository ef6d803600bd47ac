#pragma once

#include "ItemRenderer.h"

/// A question that the search has found; a tap opens it.
class QuestionSearchItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void onDataChange() override { updateText(); }
    void onMouseClick() override;
    /// The number, which a student may know it by.
    QString accessibleRemark() const override;

    SkinPart<QQuickItem> officialQuestionNumberDisplay{this, "officialQuestionNumberDisplay",
                                                       SkinPartBase::Required};

private:
    void updateText();
};
