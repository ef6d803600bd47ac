#pragma once

#include "SkinnedComponent.h"

/// The head of a tile: an icon on a plate, the title, and a mark that the tile leads on.
class TileTitle : public SkinnedComponent
{
    Q_OBJECT
    /// The area of the app whose colours it wears; empty for the ordinary ones.
    OBSERVABLE(QString, area, Area, {})
    /// What the title leaves free before the mark.
    OBSERVABLE(double, endPadding, EndPadding, 0)
    OBSERVABLE(QString, iconSource, IconSource, {})
    OBSERVABLE(QString, label, Label, {})
    OBSERVABLE(int, maxDisplayLines, MaxDisplayLines, 2)
    /// The tile is pressed, or the pointer is over it.
    OBSERVABLE(bool, highlighted, Highlighted, false, invalidateSkinState())
    OBSERVABLE(bool, dimmed, Dimmed, false)
    /// The icon stands above the title instead of before it.
    OBSERVABLE(bool, stacked, Stacked, false)
    QML_ELEMENT

public:
    explicit TileTitle(QQuickItem *parent = nullptr);

protected:
    QString currentSkinState() const override;
};
