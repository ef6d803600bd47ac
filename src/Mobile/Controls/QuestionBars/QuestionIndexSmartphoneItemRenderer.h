#pragma once

#include "QuestionIndexItemRenderer.h"

/// The same on phones. While only the top of the numbers is in sight, the number stands there.
class QuestionIndexSmartphoneItemRenderer : public QuestionIndexItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool preview READ preview NOTIFY updated)
    QML_ELEMENT

public:
    using QuestionIndexItemRenderer::QuestionIndexItemRenderer;

    bool preview() const;

protected:
    void enterScreen() override;
    void draw(QPainter &painter) const override;
    double topBorderHeight() const override { return 0; }
    double feedbackHeight() const override { return preview() ? 20 : 16; }
    double markSize() const override { return 24; }
    void drawVideoIcon(QPainter &painter) const override;
};
