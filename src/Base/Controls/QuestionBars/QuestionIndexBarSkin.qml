import QtQuick
import Varn.Components
import App.Buttons
import App.QuestionBars

/// The row between two arrows, with a thin bar below it that tells where it stands.
Skin {
    id: skin
    property alias btnScrollBack: back
    property alias btnScrollForward: forward
    property QuestionIndexBar hostComponent
    property alias indexGroup: row.indexGroup
    property alias scroller: row

    cornerRadius: Guide.controlCorner
    implicitHeight: 48
    implicitWidth: 1024

    component Arrow: IconButton {
        anchors.bottom: parent.bottom
        anchors.top: parent.top
        skinClass: "ScrollArrowSkin"
        width: 52
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius
    }
    // It stands on the menu bar.
    Rectangle {
        anchors.fill: parent
        anchors.topMargin: skin.cornerRadius
        color: Theme.color.toolButtonBackgroundFill
    }
    Arrow {
        id: back
        accessibleName: Texts.get("Access.EarlierQuestions")
        anchors.left: parent.left
        iconSource: "iconScrollBack"
    }
    QuestionIndexRow {
        id: row
        anchors.bottom: parent.bottom
        anchors.left: back.right
        anchors.right: forward.left
        anchors.top: parent.top
        barHeight: 4
        itemRenderer: "QuestionIndexItemRenderer"
    }
    Arrow {
        id: forward
        accessibleName: Texts.get("Access.LaterQuestions")
        anchors.right: parent.right
        iconSource: "iconScrollForward"
    }
}
