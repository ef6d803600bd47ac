#pragma once

#include "Observable.h"
#include "PushButton.h"

/// The app's base button: it can be selected, and can toggle that by itself.
class TouchButton : public PushButton
{
    Q_OBJECT
    Q_PROPERTY(bool selected READ isSelected WRITE setSelected NOTIFY selectedChanged)
    /// Each click turns `selected` round.
    OBSERVABLE(bool, toggle, Toggle, false)
    QML_ELEMENT

public:
    using PushButton::PushButton;

    bool isSelected() const { return m_selected; }
    void setSelected(bool selected);

signals:
    void selectedChanged();

protected:
    void onMouseClick() override;
    /// A selected button asks the skin for its state and "AndSelected" or "Selected", then for "selected",
    /// and else looks pressed.
    QString currentSkinState() const override;

private:
    bool m_selected = false;
};
