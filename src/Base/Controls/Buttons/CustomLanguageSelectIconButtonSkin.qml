import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The flag above the name, on the dark ground that the screen brings.
Skin {
    id: skin
    property CustomLanguageSelectIconButton hostComponent
    property alias labelDisplay: label
    readonly property bool isChosen: on.upSelected || on.overSelected

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 150 : 98
    implicitWidth: Guide.phone ? 146 : 109
    opacity: on.disabledStates && !on.selectedStates ? 0.5 : 1

    FillRectangle {
        id: border
        anchors.fill: parent
        fill: skin.on.disabledStates ? skin.hostComponent.backGround
            : skin.on.selectedStates ? (skin.on.downStates ? skin.hostComponent.backGroundDownSelected
                                      : skin.on.overStates ? skin.hostComponent.backGroundOverSelected
                                                           : skin.hostComponent.backGroundUpSelected)
            : skin.on.downStates ? skin.hostComponent.backGroundDown
            : skin.on.overStates ? skin.hostComponent.backGroundOver : skin.hostComponent.backGround
        radius: skin.cornerRadius
    }
    Item {
        id: flag
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: parent.top
        anchors.topMargin: Guide.phone ? 25 : 14
        height: Math.round(width * 2 / 3)
        visible: iconMasc.source !== ""
        width: Guide.phone ? 108 : 72

        SWFSymbol {
            id: iconMasc
            anchors.fill: parent
            source: skin.hostComponent.toggleIconSource
        }
        FillRectangle {
            anchors.fill: parent
            anchors.margins: -Guide.line
            borderFill: skin.hostComponent.iconOuterBorder
            borderWidth: Guide.line
            fill: "transparent"
            visible: skin.hostComponent.showOuterBorder
        }
        FillRectangle {
            anchors.fill: parent
            borderFill: skin.hostComponent.iconBorder
            borderWidth: Guide.line
            fill: "transparent"
            visible: skin.hostComponent.showBorder
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.margins: Guide.space1
        anchors.right: parent.right
        anchors.top: flag.visible ? flag.bottom : parent.top
        anchors.topMargin: flag.visible ? Guide.space2 : (parent.height - height) / 2
        color: skin.isChosen ? skin.hostComponent.fontColorSelected : Theme.color.themeHeaderFontColor
        font.pixelSize: Guide.captionText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
    }
    TickBox {
        anchors.margins: Guide.phone ? Guide.space2 : 6
        anchors.right: parent.right
        anchors.top: parent.top
        checked: true
        checkedFill: "white"
        height: Guide.phone ? 36 : 22
        tickFill: Theme.color.contentIconFill
        visible: skin.on.selectedStates
    }
}
