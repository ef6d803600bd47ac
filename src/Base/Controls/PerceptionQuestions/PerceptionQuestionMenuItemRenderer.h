#pragma once

#include "TrainerTile.h"

/// A perception question of the menu; a tap asks it.
class PerceptionQuestionMenuItemRenderer : public TrainerTile
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TrainerTile::TrainerTile;

protected:
    void enterScreen() override;
    void showItem() override;
    void onMouseClick() override;

private:
    /// In the student's language.
    void showText();
};
