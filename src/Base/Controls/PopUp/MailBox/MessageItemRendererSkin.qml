import QtQuick
import Varn.Components
import App.ItemRenderers
import App.MailBox

/// The person and the date above the subject, bold until it is read.
Skin {
    id: skin
    property MessageItemRenderer hostComponent
    property alias labelDisplay: subject

    skinStates: "normal hovered selected down"
    implicitHeight: Guide.phone ? 104 : 72
    implicitWidth: 640

    RowBackground {
        down: skin.on.down
        hovered: skin.on.hovered
    }
    Label {
        id: person
        anchors.bottom: parent.verticalCenter
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: date.left
        anchors.rightMargin: Guide.space3
        elide: Text.ElideRight
        font.bold: skin.hostComponent.isNew
        text: skin.hostComponent.person
    }
    Label {
        id: date
        anchors.baseline: person.baseline
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        color: Theme.color.tileFontColor
        font.bold: skin.hostComponent.isNew
        font.pixelSize: Guide.labelText
        text: skin.hostComponent.date
    }
    Label {
        id: subject
        anchors.left: person.left
        anchors.right: date.right
        anchors.top: parent.verticalCenter
        color: skin.hostComponent.isNew ? Theme.color.tileDarkFontColor : Theme.color.tileFontColor
        elide: Text.ElideRight
        font.bold: skin.hostComponent.isNew
    }
}
