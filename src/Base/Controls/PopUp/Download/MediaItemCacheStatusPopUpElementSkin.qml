import QtQuick
import Varn.Components
import App.Buttons
import App.Downloads

/// The progress of all files, below it that of the current one, and a button at the end.
Skin {
    id: skin
    property alias btnCancel: cancel
    property alias filePercentage: file.percentage
    property MediaItemCacheStatusPopUpElement hostComponent
    property alias lblFileStatus: file.status
    property alias lblFileTitle: file.title
    property alias lblTotalStatus: total.status
    property alias lblTotalTitle: total.title
    property alias totalPercentage: total.percentage

    skinStates: "single multiple"
    implicitHeight: bars.height + Guide.space6 + cancel.height
    implicitWidth: Guide.phone ? 700 : 472

    Column {
        id: bars
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space5

        DownloadProgress {
            id: total
            width: parent.width
        }
        DownloadProgress {
            id: file
            visible: skin.on.multiple
            width: parent.width
        }
    }
    TouchButton {
        id: cancel
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        label: Texts.get("MessageBox.Cancel")
        width: Math.min(Math.max(implicitWidth, Guide.phone ? 200 : 120), parent.width)
    }
}
