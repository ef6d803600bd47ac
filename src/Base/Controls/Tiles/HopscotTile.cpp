#include "HopscotTile.h"

#include "SessionData.h"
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
        flashCardPercentage->setCorrectPercentage(SessionData::student().hopscotPraxisPercentage());
}

#include "moc_HopscotTile.cpp"
