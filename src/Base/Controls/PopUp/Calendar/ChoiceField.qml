import QtQuick
import Varn.Components
import App.Buttons

/// A caption above a field that opens a choice.
Column {
    property alias button: button
    property alias name: caption.text
    property alias iconSource: button.iconSource

    spacing: Guide.space1

    Label {
        id: caption
        color: Theme.color.tileFontColor
        elide: Text.ElideRight
        font.pixelSize: Guide.labelText
        width: parent.width
    }
    ExtendedIconButton {
        id: button
        accessibleName: caption.text + " " + label + " " + label2
        height: Guide.phone ? 66 : 48
        label2color: Theme.color.tileFontColor
        skinClass: "DropDownListInstructorButtonSkin"
        width: parent.width
    }
}
