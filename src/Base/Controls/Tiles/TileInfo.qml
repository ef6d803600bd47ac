import QtQuick
import Varn.Components
import App.Labels

/// What a tile says about itself, below its title.
ShrinkingLabel {
    font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
    // Arabic letters bring more room along than lines below one another need.
    lineHeight: Texts.rightToLeft ? 0.72 : 1
    verticalAlignment: Text.AlignTop
}
