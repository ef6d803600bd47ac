import QtQuick
import Varn.Components
import App.Bars
import App.Design
import App.PracticalModules
import App.Scrollers

/// The notices scroll along with the packages.
Skin {
    id: skin
    property alias dgPracticalPackageGroups: groups
    property PracticalPackageMenu hostComponent
    property alias nbInfo: info
    property alias nbRestrictInfo: restriction
    property alias scroller: scroller

    implicitHeight: 360
    implicitWidth: 840

    Scroller {
        id: scroller
        anchors.fill: parent
        memory: "PracticalPackageMenu"

        Column {
            spacing: Guide.cardPadding

            PracticalPackagesNotificationBar {
                id: info
                iconSource: "iconVideo"
                text: Texts.get("PracticalPackage.Notice")
                width: parent.width
            }
            PracticalPackagesNotificationBar {
                id: restriction
                iconSource: "iconPassword"
                showActionButton: false
                text: Texts.get("PracticalPackage.Restricted")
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
        title: Texts.get("InfoPage.NotLoaded")
        visible: skin.hostComponent.hasFailed
    }
}
