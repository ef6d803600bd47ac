#pragma once

#include "SkinnablePopUpElement.h"

/// Base of the large forms. They are drawn for phones, where they fill the screen; elsewhere they stand
/// scaled down in a box.
class ScaledSkinnablePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    void setPopUp(DynamicTitleWindow *popUp) override;
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }
    double maximumWidth() const override { return 0.95; }
    double preferredWidth() const override;
    bool isAlert() const override;
    bool isFullscreen() const override;

protected:
    // In the box, that is not on phones:
    virtual double scaleFactor() const;
    /// Before scaling; NaN leaves it to the content.
    virtual double fixedWidth() const { return 960; }
};
