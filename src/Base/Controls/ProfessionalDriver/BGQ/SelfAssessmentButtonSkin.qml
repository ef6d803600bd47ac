import QtQuick
import Varn.Components
import App.DriverExam

/// A number in a strong border, filled while it is the student's choice. What can only be looked at looks the same.
Skin {
    id: skin
    property SelfAssessmentButton hostComponent
    property alias labelDisplay: label

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 72 : Guide.target
    implicitWidth: implicitHeight

    Rectangle {
        id: borderRect
        anchors.fill: parent
        border.color: skin.on.selectedStates ? Theme.color.themeFill : Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    Rectangle {
        id: backgroundRect
        anchors.fill: parent
        anchors.margins: borderRect.border.width + (skin.on.selectedStates ? 4 : 0)
        color: skin.on.downSelected ? "#0E639F" : skin.on.overSelected ? "#5999C0"
             : skin.on.selectedStates ? "#0099FF"
             : skin.on.down ? "#A1A1A1" : skin.on.over ? "#BEBEBE" : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius - anchors.margins
    }
    Label {
        id: label
        anchors.centerIn: parent
        color: skin.on.selectedStates ? "#FFFFFF" : Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.headingText
    }
}
