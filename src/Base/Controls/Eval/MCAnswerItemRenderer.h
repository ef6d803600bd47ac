#pragma once

#include "ItemRenderer.h"

class EvalAnswer;

/// An answer of a questionnaire that the student chooses or leaves.
class MCAnswerItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override;
    void onMouseClick() override;
    void enterScreen() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::CheckBox; }
    void describe(QObject &accessible) const override;

private:
    void readSelection();
};
