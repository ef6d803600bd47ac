#pragma once

#include "AlertPopUpContainer.h"

/// The box on phones, where it may be wider.
class SmartphoneAlertPopUpContainer : public AlertPopUpContainer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AlertPopUpContainer::AlertPopUpContainer;

protected:
    double maximumWidth() const override { return 0.85; }
};
