#pragma once

#include "TouchButton.h"

/// Switches to offline practice and back. Like a fuel gauge it shows how many questions may still be answered
/// before the service must get the answers.
class OfflineModeButton : public TouchButton
{
    Q_OBJECT
    /// Of ten; -1 while the account has no allowance.
    OBSERVABLE(int, litBlocks, LitBlocks, -1)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    /// What is partly left counts as a whole block.
    static int litBlocks(int questionsLeft, int allowance);

protected:
    void enterScreen() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

private:
    Q_SLOT void updateGauge();
};
