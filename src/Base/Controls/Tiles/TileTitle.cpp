#include "TileTitle.h"

using namespace Qt::StringLiterals;

TileTitle::TileTitle(QQuickItem *parent) : SkinnedComponent(parent)
{
    // A press on the title is one on the tile.
    setAcceptedMouseButtons(Qt::NoButton);
}

QString TileTitle::currentSkinState() const
{
    return highlighted() ? u"highlighted"_s : u"normal"_s;
}

#include "moc_TileTitle.cpp"
