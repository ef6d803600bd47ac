#pragma once

#include "FailsafeImage.h"
#include "IconButton.h"

/// One of a few large choices, with an icon or a picture of the program's own.
class SelectionTileButton : public IconButton
{
    Q_OBJECT
    OBSERVABLE(QString, selectionTileIconSource, SelectionTileIconSource, {})
    /// The line below the label.
    OBSERVABLE(QString, selectionTileSubLabel, SelectionTileSubLabel, {})
    // These count when the button gets its skin.
    OBSERVABLE(bool, selectionTilePictureMode, SelectionTilePictureMode, false)
    /// The name of the picture's file.
    OBSERVABLE(QString, selectionTilePictureSource, SelectionTilePictureSource, {})
    QML_ELEMENT

public:
    using IconButton::IconButton;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
};
