#pragma once

#include "VariationItemRenderer.h"

/// The same on phones, where the frame tells how the variant was answered as well.
class VariationItemSmartphoneRenderer : public VariationItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VariationItemRenderer::VariationItemRenderer;

protected:
    Insets insets(bool isCurrent) const override;
    QString frameFill(const IQuestionVariant &variant) const override;
};
