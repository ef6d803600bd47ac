#pragma once

#include "TrainerTile.h"

/// A video to look round in; a tap plays it.
class Interactive360VideosMenuItemRenderer : public TrainerTile
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TrainerTile::TrainerTile;

    bool hasTitle() const override { return true; }

protected:
    void showItem() override;
    void onMouseClick() override;
};
