#pragma once

#include "TileScreen.h"

/// Lets a student who holds several products choose one of them.
class ProductSelectionView : public TileScreen
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TileScreen::TileScreen;

protected:
    void build() override;
    TileBase *createTile(const QString &command, const QVariantMap &properties) const override;
    QStringList onlineCommands() const override;
};
