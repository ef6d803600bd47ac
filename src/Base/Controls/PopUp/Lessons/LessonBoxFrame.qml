import QtQuick
import Varn.Components
import App.Buttons
import App.Design

/// The ground of a box of the lessons: its title beside the way back, its content, and the main button below.
PhoneSized {
    id: frame
    property alias acceptButton: accept
    property alias acceptLabel: accept.label
    property alias backButton: back
    default property alias content: content.data
    property alias iconSource: row.iconSource
    property alias title: row.title
    property alias titleDisplay: row.titleDisplay

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    TitleRow {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconCalendar"

        IconButton {
            id: back
            accessibleName: Texts.get("Command.Back")
            iconSource: "iconClose"
            showBackground: false
        }
    }
    HDividingRule {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: row.bottom
    }
    Item {
        id: content
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: rule.bottom
    }
    IconButton {
        id: accept
        anchors.bottom: parent.bottom
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        height: Guide.buttonHeight
        iconSource: "iconCorrect"
        label: Texts.get("Command.Save")
        skinClass: "LabelledDefaultButtonSkin"
        width: Math.max(implicitWidth, 4 * Guide.target)
    }
}
