import QtQuick
import Varn.Components
import App.Exam

/// Green is the class in which the student is; the sign says that a question of it is marked.
Skin {
    id: skin
    property alias border: frame
    property alias fill: ground
    property ClassButton hostComponent
    property alias labelDisplay: label

    skinStates: "disabled selected down over up"
    implicitHeight: Guide.target
    implicitWidth: Math.max(Guide.phone ? 82 : 64, content.implicitWidth + 2 * (Guide.phone ? 20 : 20))
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        id: ground
        anchors.fill: parent
        color: skin.on.down ? "#379149" : skin.on.over ? Theme.color.questionBackgroundFill : "white"
    }
    Rectangle {
        id: frame
        anchors.fill: parent
        border.color: skin.on.down ? "#379149" : "black"
        border.width: 1
        color: "transparent"
    }
    Row {
        id: content
        anchors.centerIn: parent
        spacing: Guide.space3

        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            color: skin.on.down ? "white" : "black"
            font.bold: true
        }
        SWFSymbol {
            anchors.verticalCenter: parent.verticalCenter
            fill: label.color
            height: Guide.markIcon
            source: "iconQuestionMark"
            visible: skin.hostComponent.showMark
            width: height
        }
    }
}
