import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.PracticalModules
import App.Scrollers

/// The picture; beside it the task and what was found so far.
Skin {
    id: skin
    property PracticalModuleView hostComponent
    property alias imgPicture: area.picture

    implicitHeight: 446
    implicitWidth: 1024

    Card { anchors.fill: parent }
    HazardPicture {
        id: area
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.top: parent.top
        height: Math.min(skin.height - 2 * Guide.cardPadding, skin.width * 0.54 * 3 / 4)
        view: skin.hostComponent
        width: height * 4 / 3
    }
    Item {
        anchors.bottom: area.bottom
        anchors.left: area.right
        anchors.leftMargin: Guide.space6
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: area.top

        HazardTask {
            id: task
            view: skin.hostComponent
            width: parent.width
        }
        PatternDivider {
            id: divider
            anchors.top: task.bottom
            anchors.topMargin: Guide.space2
            width: parent.width
        }
        Scroller {
            anchors.bottom: commands.top
            anchors.bottomMargin: Guide.space3
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: divider.bottom

            Column {
                Repeater {
                    model: skin.hostComponent.places

                    Item {
                        id: row
                        required property var modelData

                        height: 40
                        width: parent?.width ?? 0

                        HazardNumber {
                            id: number
                            anchors.left: parent.left
                            anchors.verticalCenter: parent.verticalCenter
                            place: row.modelData
                            width: 26
                        }
                        ShrinkingLabel {
                            anchors.left: number.right
                            anchors.leftMargin: Guide.space3
                            anchors.right: state.left
                            anchors.rightMargin: Guide.space2
                            anchors.verticalCenter: parent.verticalCenter
                            color: row.modelData.isShown ? Theme.color.tileDarkFontColor : Theme.color.tileFontColor
                            font.pixelSize: Guide.bodyText
                            maxDisplayedLines: 1
                            text: row.modelData.isShown ? row.modelData.text : Texts.get("PracticalModule.Hidden")
                        }
                        Label {
                            id: state
                            anchors.right: parent.right
                            anchors.verticalCenter: parent.verticalCenter
                            color: Theme.color.tileFontColor
                            font.pixelSize: Guide.labelText
                            text: row.modelData.isFound ? Texts.get("PracticalModule.Found")
                                : row.modelData.isShown ? Texts.get("PracticalModule.Missed") : ""
                        }
                        HDividingRule {
                            anchors.bottom: parent.bottom
                            width: parent.width
                        }
                    }
                }
            }
        }
        HazardCommands {
            id: commands
            anchors.bottom: parent.bottom
            view: skin.hostComponent
            width: parent.width
        }
    }
}
