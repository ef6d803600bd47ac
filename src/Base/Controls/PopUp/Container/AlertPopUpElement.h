#pragma once

#include "SkinnablePopUpElement.h"

/// Base of the elements that stand in the middle of the screen, in a box of their own size without a title.
class AlertPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    bool isAlert() const override { return true; }
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }
};
