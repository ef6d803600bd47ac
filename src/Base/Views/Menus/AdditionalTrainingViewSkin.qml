import QtQuick
import Varn.Components
import App.Bars
import App.Design
import App.Menus
import App.Scrollers

/// Small tiles that scroll, above a row of smaller ones that stays.
Skin {
    id: skin
    property AdditionalTrainingView hostComponent
    property alias menuGroup: menuGroup
    property alias menuScroller: menuScroller
    property alias nbInfo: nbInfo
    property alias subMenuGroup: subMenuGroup
    readonly property real gap: Guide.phone ? 10 : Guide.space4
    /// The screen fills the phone, and has room around it on tablets.
    readonly property real sides: Guide.phone ? Guide.margin : 0

    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 1024

    NotificationBar {
        id: nbInfo
        anchors.left: parent.left
        anchors.margins: skin.sides
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconTheoryTraining"
        showActionButton: false
        shown: false
    }
    Scroller {
        id: menuScroller
        anchors.bottom: divider.top
        anchors.left: parent.left
        // The tiles' shadows stand over, and the scroll bar stands beside them.
        anchors.leftMargin: skin.sides - sideMargin
        anchors.right: parent.right
        anchors.rightMargin: skin.sides - sideMargin
        anchors.top: nbInfo.shown ? nbInfo.bottom : parent.top
        anchors.topMargin: nbInfo.shown ? skin.gap : skin.sides
        sideMargin: Guide.margin

        DataGroup {
            id: menuGroup
            layout: FlowLayout {
                readonly property int count: Guide.phone ? 2 : 3

                // A little less, or rounding might leave no room for the last one.
                columnWidth: (menuGroup.width - (count - 1) * horizontalGap) / count - 0.01
                horizontalGap: Guide.phone ? Guide.space3 : Guide.space4
                verticalGap: skin.gap
            }
        }
    }
    HDividingRule {
        id: divider
        anchors.bottom: subMenuGroup.top
        anchors.bottomMargin: Guide.phone ? Guide.space3 : Guide.space4
        anchors.left: parent.left
        anchors.leftMargin: skin.sides
        anchors.right: parent.right
        anchors.rightMargin: skin.sides
        visible: subMenuGroup.dataProvider.length > 0
    }
    DataGroup {
        id: subMenuGroup
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: skin.sides
        anchors.right: parent.right

        layout: FlowLayout {
            columns: 3
            horizontalGap: Guide.phone ? Guide.space3 : Guide.space4
        }
    }
}
