import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.RightOfWay

/// The crossroad; beside it the task, how many vehicles have driven, and the way to the other situations.
Skin {
    id: skin
    property RightOfWaySituationModule hostComponent
    property alias imgBackground: background
    property alias imgOverlay: overlay
    property alias pnlArrows: arrows
    property alias pnlVehicles: vehicles

    implicitHeight: 380
    implicitWidth: 840

    PhoneSized {
        id: content
        host: skin.hostComponent

        Item {
            id: grpCrossroad
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            height: stage.height * stage.scale
            width: stage.width * stage.scale

            Item {
                id: stage
                clip: true
                height: 380
                // As a whole: the vehicles' ways are measured in its units.
                scale: Math.min(content.height / height, (content.width - 276) / width)
                transformOrigin: Item.TopLeft
                width: 480

                SWFSymbol {
                    id: background
                    anchors.fill: parent
                }
                Item {
                    id: arrows
                    anchors.fill: parent
                }
                Item {
                    id: vehicles
                    anchors.fill: parent
                }
                SWFSymbol {
                    id: overlay
                    anchors.fill: parent
                }
            }
            RoundedCorners {}
            Rectangle {
                anchors.fill: parent
                border.color: Theme.color.feedbackWrongFill
                border.width: Guide.strongLine + 1
                color: "transparent"
                radius: Guide.controlCorner
                visible: skin.hostComponent.isRightOfWayViolated
            }
        }
        ColumnLayout {
            id: grpControl
            /// Beside a large crossroad the controls stand below one another.
            readonly property bool isNarrow: Guide.phone || width < 400

            anchors.bottom: grpCrossroad.bottom
            anchors.left: grpCrossroad.right
            anchors.leftMargin: Guide.phone ? Guide.cardPadding : Guide.space6
            anchors.right: parent.right
            anchors.top: grpCrossroad.top
            spacing: Guide.space2

            GridLayout {
                columnSpacing: Guide.space3
                columns: Guide.phone ? 1 : 2
                rowSpacing: Guide.space2

                Item { // grids do not always mirror an alignment
                    Layout.alignment: Qt.AlignTop
                    Layout.fillWidth: Guide.phone
                    implicitHeight: badge.height
                    implicitWidth: badge.width

                    Badge {
                        id: badge
                        anchors.left: parent.left
                        color: Theme.color.tileDarkFontColor
                        label: skin.hostComponent.position + "/" + skin.hostComponent.total
                        labelColor: "white"
                    }
                }
                ShrinkingLabel {
                    Layout.fillWidth: true
                    font.bold: true
                    font.pixelSize: Guide.headingText
                    maxDisplayedLines: 4
                    text: Texts.get("RightOfWay.Task")
                }
            }
            Row {
                Layout.topMargin: Guide.phone ? Guide.space1 : Guide.space6

                Repeater {
                    // How many vehicles drive before each one; below 0 it has driven.
                    model: Array.from({ length: skin.hostComponent.vehicleCount },
                                      (_, index) => index + 1 - skin.hostComponent.currentStep)

                    Row {
                        id: step
                        required property int index
                        required property int modelData
                        readonly property bool isDone: modelData < 0
                        readonly property bool isNext: modelData === 0

                        Rectangle {
                            anchors.verticalCenter: parent.verticalCenter
                            color: Theme.color.tileFontColor
                            height: Guide.strongLine
                            opacity: 0.4
                            visible: step.index > 0
                            width: Guide.phone ? Guide.space3 : Guide.space6
                        }
                        Rectangle {
                            border.color: step.isNext ? Theme.color.themeFill : Theme.color.tileFontColor
                            border.width: step.isDone ? 0 : Guide.strongLine
                            color: step.isDone ? Theme.color.feedbackCorrectFill : "transparent"
                            height: width
                            radius: width / 2
                            width: Guide.phone ? 48 : 44

                            Label {
                                anchors.centerIn: parent
                                color: step.isNext ? Theme.color.themeFill : Theme.color.tileFontColor
                                font.bold: true
                                font.pixelSize: Guide.phone ? Guide.labelText : Guide.titleText
                                text: step.index + 1
                                visible: !step.isDone
                            }
                            SWFSymbol {
                                anchors.centerIn: parent
                                fill: Theme.color.tileDarkFontColor
                                height: Guide.icon
                                source: "iconCorrect"
                                visible: step.isDone
                            }
                        }
                    }
                }
            }
            Item { Layout.fillHeight: true }
            // The notice stands above the buttons where they need the whole width. Anchors follow another language
            // at once, which mirrored layouts do only when something in them changes.
            Item {
                Layout.fillWidth: true
                implicitHeight: notice.height + (grpControl.isNarrow ? Guide.space2 + next.height : 0)

                ResultPanel {
                    id: notice
                    anchors.left: parent.left
                    anchors.right: grpControl.isNarrow ? parent.right : previous.left
                    anchors.rightMargin: grpControl.isNarrow ? 0 : Guide.space3
                    height: Guide.phone ? 96 : grpControl.isNarrow ? 72 : Guide.commandHeight
                    info: Texts.get("RightOfWay.Wrong.Info")
                    infoLines: grpControl.isNarrow ? 2 : 1
                    title: Texts.get("RightOfWay.Wrong")
                    visible: skin.hostComponent.isRightOfWayViolated
                }
                CommandDefaultButton {
                    id: previous
                    accessibleName: Texts.get("Access.Previous")
                    anchors.bottom: parent.bottom
                    anchors.right: next.left
                    anchors.rightMargin: Guide.space2
                    iconSource: "iconBack"
                    width: Guide.commandHeight
                    onClicked: skin.hostComponent.backward()
                }
                CommandDefaultButton {
                    id: next
                    accessibleName: Texts.get("Command.Next")
                    anchors.bottom: parent.bottom
                    anchors.right: parent.right
                    iconSource: "iconForward"
                    width: grpControl.isNarrow ? parent.width - previous.width - Guide.space2 : implicitWidth
                    onClicked: skin.hostComponent.forward()
                }
            }
        }
    }
}
