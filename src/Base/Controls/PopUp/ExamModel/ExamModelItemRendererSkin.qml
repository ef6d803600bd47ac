import QtQuick
import Varn.Components
import App.ExamModels
import App.Labels

/// A quiet plate in the colour of the main action while it is touched.
Skin {
    id: skin
    property ExamModelItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 80 : 62
    implicitWidth: label.implicitWidth + 2 * Guide.space5

    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        // The gap to the next one
        anchors.bottomMargin: Guide.phone ? 10 : 8
        color: skin.on.down ? Theme.color.themeFill_Down
             : skin.on.hovered ? Theme.color.themeFill : Qt.tint("white", Qt.alpha(Theme.color.themeFill, 0.1))
        radius: skin.cornerRadius

        ShrinkingLabel {
            id: label
            anchors.fill: parent
            anchors.leftMargin: Guide.space5
            anchors.rightMargin: Guide.space5
            color: skin.on.normal ? Theme.color.tileHeaderFontColor : Theme.color.themeHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            maxDisplayedLines: 1
        }
    }
}
