import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// The picture of the draw over the whole tile; until it is there, the name.
TileCard {
    id: skin
    property SweepStakeTile hostComponent
    property alias imgLogo: picture

    dimmed: hostComponent.dimmed
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 304 : 328

    ShrinkingLabel {
        anchors.fill: parent
        anchors.margins: Guide.cardPadding
        color: skin.colors.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 2
        text: Texts.get(skin.hostComponent.titleKey)
        verticalAlignment: Text.AlignVCenter
        visible: !picture.visible
    }
    FailsafeImage {
        id: picture
        anchors.fill: parent
        crop: true
        gray: skin.dimmed
        radius: skin.cornerRadius
        visible: false
    }
}
