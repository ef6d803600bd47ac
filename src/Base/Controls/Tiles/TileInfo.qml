import QtQuick
import Varn.Components
import App.Labels

/// What a tile says about itself, below its title.
ShrinkingLabel {
    font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
    keepsAllWords: true
    verticalAlignment: Text.AlignTop
}
