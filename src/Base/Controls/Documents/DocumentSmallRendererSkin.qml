import QtQuick
import Varn.Components
import App.Design
import App.Documents
import App.Statistics

/// One line, with a tick when it is there.
Skin {
    id: skin
    property DocumentSmallRenderer hostComponent

    skinStates: "normal hovered down selected downAndSelected disabled"
    implicitHeight: Guide.phone ? 96 : 72
    implicitWidth: Guide.phone ? 540 : 405

    ListRow {
        anchors.fill: parent
        down: skin.on.down || skin.on.downAndSelected
        hovered: skin.on.hovered
        iconSource: skin.hostComponent.isInvoice ? "iconInvoice" : "iconDocuments"
        info: skin.hostComponent.showSubTitle ? skin.hostComponent.subTitle : ""
        title: skin.hostComponent.label

        Badge {
            label: Texts.get("Documents.New")
            visible: skin.hostComponent.isNew
        }
        ResultMark {
            result: "correct"
            spoken: Texts.get("Access.Done")
            visible: skin.hostComponent.isUploaded && !skin.hostComponent.isInvoice
        }
    }
}
