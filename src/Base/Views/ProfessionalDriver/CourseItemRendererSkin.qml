import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design
import App.ProfessionalDriver
import App.Statistics

/// A mark, the number and the title. The next one is higher, with what looks like a button.
Skin {
    id: skin
    property CourseItemRenderer hostComponent
    readonly property bool next: hostComponent.next

    skinStates: "normal hovered down disabled"
    implicitHeight: Math.max(row.implicitHeight, next ? (Guide.phone ? 100 : 68) : 0)
    implicitWidth: Guide.phone ? 640 : 480

    ListRow {
        id: row
        anchors.fill: parent
        chosen: skin.next
        down: skin.on.down
        hovered: skin.on.hovered || skin.on.disabled
        iconLeft: number.x0 + number.width + Guide.space3
        info: skin.next ? Texts.get("Command.Roadlens.Info2") : ""
        title: skin.hostComponent.label
        titleDisplay.color: skin.on.disabled ? Theme.color.tileFontColor : Theme.color.tileDarkFontColor
        titleDisplay.font.bold: skin.next
        value: skin.hostComponent.remark

        Loader {
            active: skin.next
            sourceComponent: Rectangle {
                color: Theme.color.themeFill
                implicitHeight: Guide.phone ? 72 : 44
                implicitWidth: start.implicitWidth + 2 * Guide.space5
                radius: Guide.controlCorner

                Row {
                    id: start
                    anchors.centerIn: parent
                    spacing: Guide.space2

                    Label {
                        anchors.verticalCenter: parent.verticalCenter
                        color: Theme.color.themeHeaderFontColor
                        font.bold: true
                        text: Texts.get("EvalStatus.Start")
                    }
                    SWFSymbol {
                        anchors.verticalCenter: parent.verticalCenter
                        fill: Theme.color.themeIconFill
                        height: Guide.menuIcon
                        source: "symbolOpenOutside"
                        width: height
                    }
                }
            }
            visible: active
        }
        SWFSymbol {
            Layout.preferredHeight: Guide.menuIcon
            Layout.preferredWidth: Guide.menuIcon
            fill: Theme.color.themeFill
            source: "symbolOpenOutside"
            visible: !skin.next && !skin.on.disabled && !skin.hostComponent.completed
        }
    }
    Item {
        id: mark
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.mark
        width: height

        ResultMark {
            anchors.fill: parent
            result: skin.hostComponent.completed ? "correct" : ""
            spoken: ""
            visible: !lock.visible
        }
        SWFSymbol {
            id: lock
            anchors.fill: parent
            fill: Theme.color.tileFontColor
            source: "iconPassword"
            visible: skin.on.disabled && !skin.hostComponent.completed
        }
    }
    Label {
        id: number
        /// Where it begins, from the row's start.
        readonly property real x0: Guide.cardPadding + Guide.mark + Guide.space3

        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: skin.next ? Theme.color.tileDarkFontColor : Theme.color.tileFontColor
        font.bold: skin.next
        horizontalAlignment: Texts.figureAlignment
        text: skin.hostComponent.itemIndex + 1
        width: Guide.phone ? 38 : 26
    }
}
