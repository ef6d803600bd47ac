import QtQuick
import Varn.Components
import App.Buttons

/// Tells of a document whether it is there: selected, it has a tick.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "up over:overStates down:downStates disabled:disabledStates upAndSelected:selectedStates
                 overAndSelected:overStates,selectedStates downAndSelected:downStates,selectedStates
                 disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + tick.width + icon.width + 4 * Guide.space3
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selectedStates ? Theme.color.themeFill : Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.selectedStates ? Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
                                      : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: tick
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        source: "iconCorrect"
        visible: skin.on.selectedStates
        width: height
    }
    Label {
        id: label
        anchors.left: skin.on.selectedStates ? tick.right : parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: icon.left
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.selectedStates ? Theme.color.themeFontColor : Theme.color.tileDarkFontColor
        elide: Text.ElideRight
    }
    SWFSymbol {
        id: icon
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        width: height
    }
}
