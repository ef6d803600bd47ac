#pragma once

#include "MCAnswerItemRenderer.h"

/// An answer of a questionnaire that excludes the others.
class SCAnswerItemRenderer : public MCAnswerItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MCAnswerItemRenderer::MCAnswerItemRenderer;

protected:
    QAccessible::Role accessibleRole() const override { return QAccessible::RadioButton; }
};
