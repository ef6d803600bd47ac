#pragma once

#include "PushButton.h"

/// The app's base button: it can be selected, and can toggle that by itself.
class TouchButton : public PushButton
{
    Q_OBJECT
    OBSERVABLE(bool, selected, Selected, false, invalidateSkinState(), updateAccessible())
    /// Each click turns `selected` round.
    OBSERVABLE(bool, toggle, Toggle, false)
    QML_ELEMENT

public:
    using PushButton::PushButton;

protected:
    void onMouseClick() override;
    /// A selected button asks the skin for its state and "AndSelected" or "Selected", then for "selected",
    /// and else looks pressed.
    QString currentSkinState() const override;
    void describe(QObject &accessible) const override;
};
