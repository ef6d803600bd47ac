import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A picture above its label, which can be chosen.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "up over:overStates down:downStates disabled:disabledStates upAndSelected:selectedStates
                 overAndSelected:overStates,selectedStates downAndSelected:downStates,selectedStates
                 disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: icon.height + label.implicitHeight + 3 * Guide.space1
    implicitWidth: Math.max(Guide.target, label.implicitWidth + 2 * Guide.space2)

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        color: (skin.on.upAndSelected || skin.on.downAndSelected) ? Qt.alpha(Theme.color.themeFill, 0.1) : "transparent"
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        border.color: skin.on.downStates ? Theme.color.themeFill_Down : Theme.color.themeFill
        border.width: Guide.strongLine
        color: "transparent"
        radius: skin.cornerRadius
        visible: !skin.on.disabledStates && (skin.on.overStates || skin.on.downStates || skin.on.selectedStates)
    }
    ActionIcon {
        id: icon
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: parent.top
        anchors.topMargin: Guide.space1
        button: skin
        fill: skin.on.downStates ? Theme.color.themeFill_Down
            : skin.on.overStates ? Theme.color.themeFill_Over
            : skin.on.upAndSelected ? Theme.color.themeFill : Theme.color.toolButtonIconFill
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.margins: Guide.space1
        anchors.right: parent.right
        anchors.top: icon.bottom
        font.pixelSize: Guide.labelText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
    }
}
