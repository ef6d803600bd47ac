import QtQuick
import Varn.Components
import App.Buttons

/// The side menu's language row in this edition: it leads to a choice, as the line below the language says.
Skin {
    id: skin
    property ApplicationMenuButton hostComponent
    property alias iconCorrect: arrow
    property alias iconMask: row.icon
    property alias labelDisplay: row.label

    skinStates: "selected disabled down over up"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    SideMenuRow {
        id: row
        anchors.fill: parent
        button: skin
        endRoom: arrow.width
        info: Texts.get("LanguageSelect.Title")
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.toolButtonIconFill
        height: Guide.markIcon
        source: "iconScrollForward"
    }
}
