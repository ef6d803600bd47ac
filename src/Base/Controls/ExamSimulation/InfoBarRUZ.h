#pragma once

#include "SkinnedComponent.h"

/// The time that an exam of the partner edition has left. It watches the time limit, too.
class InfoBarRUZ : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(double, fontSize, FontSize, 10)
    OBSERVABLE(double, iconScale, IconScale, 1)
    /// Without a limit there is no time to show, as in a presentation.
    OBSERVABLE(bool, limited, Limited, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void enterScreen() override;

    SkinPart<QQuickItem> lblRemainingtime{this, "lblRemainingtime"};
    /// As much of the item around it as there is left of the time.
    SkinPart<QQuickItem> fillRemainingtime{this, "fillRemainingtime"};

private:
    void updateTime();
};
