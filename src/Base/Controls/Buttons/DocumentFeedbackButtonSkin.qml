import QtQuick
import Varn.Components
import App.Buttons
import App.Statistics

/// Tells of a document whether it is there: an empty tick box, or a tick with its word.
Skin {
    id: skin
    property IconButton hostComponent
    property alias labelDisplay: label

    skinStates: "up over:overStates down:downStates disabled:disabledStates upAndSelected:selectedStates
                 overAndSelected:overStates,selectedStates downAndSelected:downStates,selectedStates
                 disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: on.selectedStates ? (Guide.phone ? 216 : 162) : Guide.target

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.feedbackCorrectBorderFill
        border.width: Guide.line
        color: Qt.tint("white", Qt.alpha(Theme.color.feedbackCorrectFill, skin.on.downStates ? 0.3 : 0.1))
        radius: skin.cornerRadius
        visible: skin.on.selectedStates
    }
    ResultMark {
        id: tick
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        result: "correct"
        spoken: ""
        visible: skin.on.selectedStates
    }
    Label {
        id: label
        anchors.left: tick.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.labelText
        visible: skin.on.selectedStates
    }
    TickBox {
        anchors.centerIn: parent
        opacity: skin.on.disabledStates ? 0.5 : 1
        uncheckedBorderFill: skin.on.overStates || skin.on.downStates ? Theme.color.themeFill
                                                                      : Theme.color.toolButtonIconFill
        visible: !skin.on.selectedStates
    }
}
