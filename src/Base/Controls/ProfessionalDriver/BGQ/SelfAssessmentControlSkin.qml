import QtQuick
import Varn.Components
import App.Buttons
import App.DriverExam
import App.Labels

/// The points in a row, below their title; on phones behind it. Those out of reach leave their places empty.
Skin {
    id: skin
    property alias btnInfo: info
    property alias btnPoints0: place0.button
    property alias btnPoints1: place1.button
    property alias btnPoints2: place2.button
    property alias btnPoints3: place3.button
    property alias btnPoints4: place4.button
    property alias btnPoints5: place5.button
    property SelfAssessmentControl hostComponent

    readonly property real padding: Guide.phone ? Guide.space4 : Guide.space2

    implicitHeight: Guide.phone ? 88 : 104
    implicitWidth: Guide.phone ? 936 : 312

    component Place: Item {
        property alias button: button
        height: button.implicitHeight
        width: button.implicitWidth

        SelfAssessmentButton {
            id: button
            anchors.fill: parent
        }
    }

    Rectangle {
        anchors.fill: parent
        color: Qt.alpha(Theme.color.themeFill, 0.16)
        radius: Guide.controlCorner
    }
    ShrinkingLabel {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: skin.padding + Guide.space1
        anchors.right: Guide.phone ? points.left : info.left
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: info.verticalCenter
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        maxDisplayedLines: Guide.phone ? 2 : 1
        text: Texts.get("Question.OwnPoints")
    }
    DarkInfoButton {
        id: info
        accessibleName: Texts.get("MessageBox.Information")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        y: Guide.phone ? (parent.height - height) / 2 : Guide.space1
    }
    Row {
        id: points
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.padding / (Guide.phone ? 2 : 1)
        anchors.right: Guide.phone ? info.left : parent.right
        anchors.rightMargin: skin.padding
        spacing: Guide.phone ? 10 : Guide.targetGap

        Place { id: place0 }
        Place { id: place1 }
        Place { id: place2 }
        Place { id: place3 }
        Place { id: place4 }
        Place { id: place5 }
    }
}
