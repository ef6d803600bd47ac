import QtQuick
import Varn.Components
import App.Bars
import App.Design
import App.PracticalModules
import App.Scrollers

Skin {
    id: skin
    property alias dgPracticalModules: groups
    property PracticalModuleMenu hostComponent
    property alias nbInfo: info
    property alias scroller: scroller

    implicitHeight: 360
    implicitWidth: 840

    Scroller {
        id: scroller
        anchors.fill: parent
        memory: "PracticalModuleMenu"

        Column {
            spacing: Guide.cardPadding

            PracticalModulesNotificationBar {
                id: info
                iconSource: "symbolInfo"
                text: Texts.get("PracticalModule.Description")
                visible: shown && !skin.hostComponent.isEmpty && !skin.hostComponent.hasFailed
                width: parent.width
            }
            DataGroup {
                id: groups
                itemRenderer: "ExerciseGroupRenderer"
                layout: ListLayout { gap: Guide.space5 }
                width: parent.width
            }
        }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        title: Texts.get("General.Empty")
        visible: skin.hostComponent.isEmpty
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        title: Texts.get("InfoPage.NotLoaded")
        visible: skin.hostComponent.hasFailed
    }
}
