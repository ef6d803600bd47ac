import QtQuick
import Varn.Components
import App.Exam
import App.Labels

/// Green is the class in which the student is; the sign says that a question of it is marked.
Skin {
    id: skin
    property alias border: frame
    property alias fill: ground
    property ClassButton hostComponent
    property alias labelDisplay: label
    readonly property real signWidth: sign.visible ? content.spacing + sign.width : 0

    skinStates: "disabled selected down over up"
    implicitHeight: Guide.target
    implicitWidth: Math.max(Guide.phone ? 82 : 64, words.advanceWidth + signWidth + 2 * Guide.space5)
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        id: ground
        anchors.fill: parent
        color: skin.on.down ? "#379149" : skin.on.over ? Theme.color.questionBackgroundFill : "white"
    }
    Rectangle {
        id: frame
        anchors.fill: parent
        antialiasing: true
        border.color: skin.on.down ? "#379149" : "black"
        border.width: 1
        color: "transparent"
    }
    WholeLine {
        id: words
        text: label.text
    }
    Row {
        id: content
        anchors.centerIn: parent
        spacing: Guide.space3

        ShrinkingLabel {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            color: skin.on.down ? "white" : "black"
            font.bold: true
            maxDisplayedLines: 1
            width: Math.min(Math.ceil(words.advanceWidth) + 1, skin.width - skin.signWidth - 2 * Guide.space2)
        }
        SWFSymbol {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            fill: label.color
            height: Guide.markIcon
            source: "iconQuestionMark"
            visible: skin.hostComponent.showMark
            width: height
        }
    }
}
