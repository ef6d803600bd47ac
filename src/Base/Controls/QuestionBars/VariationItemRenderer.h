#pragma once

#include <memory>

#include "DrawnItemRenderer.h"

class IQuestionVariant;

/// A variant of the question: whether it is the one in sight, and how it was answered. A tap shows it.
class VariationItemRenderer : public DrawnItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DrawnItemRenderer::DrawnItemRenderer;

    bool selected() const override;

protected:
    void onMouseClick() override;
    void draw(QPainter &painter) const override;
    QString accessibleText() const override;
    QString accessibleRemark() const override;

    /// How far the layers stand inside the square, from the border to the frame, which is one line wide.
    struct Insets
    {
        double border;
        double answer;
        double frame;
    };
    virtual Insets insets(bool isCurrent) const;
    virtual QString frameFill(const IQuestionVariant &variant) const;

    std::shared_ptr<IQuestionVariant> variant() const;
};
