import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.PracticalModules

/// The picture is as large as it can be. Beside it stand the numbers; a tapped one names its hazard below. The screen
/// has no header, so the way back is here.
Skin {
    id: skin
    readonly property var chosen: hostComponent.places[chosenIndex] ?? null
    property int chosenIndex: -1
    property PracticalModuleView hostComponent
    property alias imgPicture: area.picture
    readonly property int numberSize: hostComponent.places.length > 6 ? 56 : 68

    implicitHeight: 570
    implicitWidth: 960

    Connections {
        target: skin.hostComponent
        function onChanged() { skin.chosenIndex = skin.hostComponent.countFound - 1; } // the one just found
    }
    Card {
        anchors.fill: parent
        flat: true
    }
    HazardPicture {
        id: area
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -(name.height + Guide.space2) / 2
        height: width * 3 / 4
        view: skin.hostComponent
        width: Math.min(640, (skin.height - 90) * 4 / 3)
    }
    Rectangle {
        id: name
        anchors.left: area.left
        anchors.right: area.right
        anchors.top: area.bottom
        anchors.topMargin: Guide.space2
        color: Theme.color.questionBackgroundFill
        height: 60
        radius: Guide.controlCorner
        visible: skin.chosen !== null && skin.chosen.isShown

        HazardNumber {
            id: chosenNumber
            anchors.left: parent.left
            anchors.leftMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            place: skin.chosen ?? ({ isFound: false, isShown: false, number: 0 })
            width: 40
        }
        ShrinkingLabel {
            anchors.left: chosenNumber.right
            anchors.leftMargin: Guide.space3
            anchors.right: state.left
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileDarkFontColor
            font.pixelSize: Guide.bodyText
            maxDisplayedLines: 1
            text: skin.chosen?.text ?? ""
        }
        Label {
            id: state
            anchors.right: parent.right
            anchors.rightMargin: Guide.space4
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            text: Texts.get(skin.chosen?.isFound ? "PracticalModule.Found" : "PracticalModule.Missed")
        }
    }
    Item {
        anchors.bottom: parent.bottom
        anchors.left: area.right
        anchors.leftMargin: Guide.space4
        anchors.margins: Guide.margin
        anchors.right: parent.right
        anchors.top: parent.top

        BackButton {
            id: back
            anchors.left: parent.left
            anchors.right: parent.right
            height: Guide.target
            isPracticalModuleFinished: skin.hostComponent.isRevealed
            onClicked: skin.hostComponent.leave()
        }
        HazardTask {
            id: task
            anchors.top: back.bottom
            anchors.topMargin: Guide.space2
            view: skin.hostComponent
            width: parent.width
        }
        Flow {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.top: task.bottom
            anchors.topMargin: Guide.space4
            spacing: Guide.space3
            width: 3 * skin.numberSize + 2 * spacing

            Repeater {
                model: skin.hostComponent.places.map((place, index) => ({
                    choose: () => { skin.chosenIndex = index; },
                    place: place,
                    size: skin.numberSize
                }))

                Item {
                    id: number
                    required property var modelData
                    readonly property var place: modelData.place

                    height: modelData.size
                    width: modelData.size

                    TouchButton {
                        accessibleName: number.place.isShown ? number.place.text
                                                             : Texts.get("PracticalModule.Hidden")
                        anchors.fill: parent
                        enabled: number.place.isShown
                        onClicked: number.modelData.choose()
                        skinClass: "HazardButtonSkin"

                        HazardNumber {
                            anchors.fill: parent
                            place: number.place
                        }
                    }
                }
            }
        }
        HazardCommands {
            anchors.bottom: parent.bottom
            view: skin.hostComponent
            width: parent.width
        }
    }
}
