import QtQuick
import Varn.Components
import App.Exam

/// A question in the list of the partner's exam: a tick once it is answered, a strip at the start while it is marked.
Skin {
    id: skin
    readonly property bool isMarked: hostComponent.showIconMark || hostComponent.isMarked
    property StateButton hostComponent
    property alias iconMark: mark
    property alias iconVideo: film
    property alias labelDisplay: label
    property alias selectMask: tick

    skinStates: "disabled selected down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.phone ? 170 : 180

    Rectangle {
        id: face
        anchors.fill: parent
        border.color: skin.hostComponent.current || skin.on.over || skin.on.down ? Theme.color.themeFill
                                                                                 : Theme.color.buttonBorderFill
        border.width: skin.hostComponent.current ? Guide.strongLine : Guide.line
        color: skin.on.down ? Qt.darker(skin.hostComponent.backGroundColor, 1.1) : skin.hostComponent.backGroundColor
        radius: skin.cornerRadius
    }
    Rectangle {
        id: mark
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.hostComponent.color
        height: parent.height - 2 * Guide.space2
        radius: width / 2
        visible: skin.isMarked
        width: Guide.space1
    }
    Item {
        id: grpDisplay
        anchors.fill: parent
        anchors.leftMargin: skin.isMarked ? Math.floor(tick.width / 2) + 5 : 0

        Label {
            id: label
            anchors.centerIn: parent
            color: skin.hostComponent.color
            font.pixelSize: Guide.phone ? Guide.labelText : 15
        }
    }
    SWFSymbol {
        id: tick
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.top: parent.top
        anchors.topMargin: Guide.space1
        fill: skin.hostComponent.color
        height: Guide.markIcon * 0.8
        source: "iconCorrect"
        visible: skin.hostComponent.answered && skin.hostComponent.isExamRunning
        width: height
    }
    SWFSymbol {
        id: film
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        fill: skin.hostComponent.color
        height: Guide.markIcon * 0.8
        source: "iconVideo"
        visible: skin.hostComponent.showIconVideo && skin.hostComponent.hasVideo
        width: height
    }
}
