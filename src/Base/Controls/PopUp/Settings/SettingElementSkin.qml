import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.Settings

/// Icon and label at the start, the control at the end.
Skin {
    property alias container: control
    property SettingElement hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    implicitHeight: Math.max(Guide.phone ? 84 : 60, control.height + 2 * Guide.space3)
    implicitWidth: Guide.phone ? 960 : 790

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: control.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 2
    }
    Item {
        id: control
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        height: childrenRect.height
        width: childrenRect.width
    }
    HDividingRule {
        anchors.bottom: parent.bottom
        width: parent.width
    }
}
