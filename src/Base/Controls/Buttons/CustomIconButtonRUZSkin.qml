import QtQuick
import Varn.Components
import App.Buttons

/// The icon that there is, and the label beside it, in the colours that the screen has chosen.
Skin {
    id: skin
    readonly property bool hasIcon: icon.source !== "" || icon2.source !== ""
    property CustomIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "downSelected:selectedStates overSelected:selectedStates upSelected:selectedStates
                 disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: content.width + 2 * Guide.space4
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        anchors.topMargin: Guide.strongLine
        anchors.bottomMargin: -Guide.strongLine
        color: skin.hostComponent.buttonDropShadowFilter
        opacity: skin.hostComponent.backgroundAlpha / 2
        radius: skin.cornerRadius
        visible: !skin.on.disabled
    }
    Rectangle {
        anchors.fill: parent
        color: skin.hostComponent.buttonFillColor
        opacity: skin.hostComponent.backgroundAlpha
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        border.color: skin.on.down ? skin.hostComponent.buttonBorderColorDown
                    : skin.on.over ? skin.hostComponent.buttonBorderColorOver : skin.hostComponent.buttonBorderColor
        border.width: Guide.strongLine
        color: "transparent"
        radius: skin.cornerRadius
        visible: !skin.hostComponent.hideBorder
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.strongLine
        border.color: skin.hostComponent.buttonBorderColorDown
        border.width: Guide.line
        color: "transparent"
        radius: skin.cornerRadius - Guide.strongLine
        visible: skin.on.down
    }
    Row {
        id: content
        // A label alone, or an icon alone, stands in the middle.
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.verticalCenter: parent.verticalCenter
        spacing: 5

        SWFSymbol {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            fill: skin.hostComponent.iconColor
            height: Guide.icon * skin.hostComponent.iconScale
            layoutDirection: skin.hostComponent.iconLayoutDirection
            visible: source !== ""
            width: height
        }
        SWFSymbol {
            id: icon2
            anchors.verticalCenter: parent.verticalCenter
            fill: skin.hostComponent.icon2Color
            height: Guide.icon * skin.hostComponent.icon2Scale
            source: skin.hostComponent.iconSource2
            visible: source !== ""
            width: height
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            elide: Text.ElideRight
            font.bold: true
            visible: skin.hostComponent.showLabel && text !== ""
            width: Math.min(implicitWidth, skin.width - 2 * Guide.space3 - x)
        }
    }
}
