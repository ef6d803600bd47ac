import QtQuick
import Varn.Components

/// Says in place of a picture that it cannot be loaded.
Label {
    color: Theme.color.tileFontColor
    horizontalAlignment: Text.AlignHCenter
    padding: Guide.cardPadding
    text: Texts.get("Picture.Failed")
    verticalAlignment: Text.AlignVCenter
    wrapMode: Text.Wrap
}
