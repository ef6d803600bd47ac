/*
 * Copies the student's percentage to the display whenever the tile's data change or a part is
 * added; before the display exists, nothing happens.
 */
#include "HopscotTile.h"

#include "Accessors.h"
#include "Student.h"

HopscotTile::HopscotTile(QQuickItem *parent) : TileBase(parent)
{
    connect(this, &HopscotTile::dataChanged, this, &HopscotTile::showProgress);
}

void HopscotTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    showProgress();
}

void HopscotTile::showProgress()
{
    if (flashCardPercentage)
        flashCardPercentage->setCorrectPercentage(student().hopscotPraxisPercentage());
}

#include "moc_HopscotTile.cpp"
