import QtQuick
import Varn.Components
import App.Buttons

/// Shows and hides a password, in its field or beside it.
IconButton {
    id: eye
    required property Item field
    required property Item grid
    /// The room that it stands in, behind the end of the field.
    property real gap: 0
    property alias closed: closed
    property alias open: open

    accessibleName: Texts.get("CreateAccount.ShowPassword")
    showBackground: false
    x: Texts.rightToLeft ? grid.x + field.x - (gap + width) / 2 : grid.x + field.x + field.width + (gap - width) / 2
    y: grid.y + field.y + (field.height - height) / 2

    SWFSymbol {
        id: closed
        anchors.centerIn: parent
        fill: Theme.color.themeFill
        height: Guide.icon
        source: "iconEyeClosed"
        visible: false
        width: height
    }
    SWFSymbol {
        id: open
        anchors.centerIn: parent
        fill: Theme.color.themeFill
        height: Guide.icon
        source: "iconEyeOpen"
        width: height
    }
}
