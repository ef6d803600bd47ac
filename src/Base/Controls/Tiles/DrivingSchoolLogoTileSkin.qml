import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// A logo in the middle of a low tile, or a picture that fills it.
TileCard {
    id: skin
    property DrivingSchoolLogoTile hostComponent
    property alias imgLogo: imgLogo
    property alias labelDisplay: labelDisplay
    readonly property bool hasMargins: hostComponent.hasSchoolLogo

    dimmed: hostComponent.dimmed
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 462 : 502

    FailsafeImage {
        id: imgLogo
        anchors.bottomMargin: anchors.topMargin
        anchors.fill: parent
        anchors.leftMargin: skin.hasMargins ? Guide.cardPadding : 0
        anchors.rightMargin: anchors.leftMargin
        anchors.topMargin: skin.hasMargins ? 0.22 * parent.height : 0
        crop: !skin.hasMargins
        gray: skin.dimmed
        radius: skin.hasMargins ? 0 : skin.cornerRadius
    }
    ShrinkingLabel {
        id: labelDisplay
        anchors.fill: parent
        anchors.margins: Guide.cardPadding
        color: skin.colors.themeFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
        horizontalAlignment: Text.AlignHCenter
    }
}
