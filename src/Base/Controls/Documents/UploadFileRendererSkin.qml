import QtQuick
import App.Design
import App.Documents
import Varn.Components

Skin {
    id: skin
    property UploadFileRenderer hostComponent

    skinStates: "normal hovered down selected disabled"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    ListRow {
        id: row
        anchors.fill: parent
        down: skin.on.down
        hovered: skin.on.hovered
        iconSource: "iconTrash"
        title: skin.hostComponent.label
    }
}
