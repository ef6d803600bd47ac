/*
 * Loads a decorative grid picture when its part or the screen arrives and clears it when the tile
 * leaves the screen.
 */
#pragma once

#include "TileBase.h"

/// Leads to the driving school's calendar.
class CalendarTile : public TileBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<FailsafeImage> decoImage2{this, "decoImage2"};

private:
    void showGrid();
};
