import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PopUps

/// The loading screen: a turning sign in a box, or the gauge that fills up, over the dimmed screen. It keeps
/// taps off at once but shows itself only when the wait is one that a student notices.
Item {
    id: cover
    readonly property QtObject animRefuelComplete: refuelArea.item ? refuelArea.item.complete : null
    property alias btnCancel: cancel
    required property bool cancellable
    property alias chrome: chrome
    required property bool refuelling
    required property bool waiting

    component RefuelArea: Column {
        property alias complete: complete

        spacing: Guide.space3

        RefuelAnimation {
            id: gauge
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            height: refuel.height
            width: Math.max(refuel.width, refuelled.width)

            Label {
                id: refuel
                anchors.horizontalCenter: parent.horizontalCenter
                text: Texts.get("Loading.Refuel")
            }
            Label {
                id: refuelled
                anchors.horizontalCenter: parent.horizontalCenter
                font.bold: true
                opacity: 0
                text: Texts.get("Loading.Refuelled")
            }
        }
        SequentialAnimation {
            id: complete

            ParallelAnimation {
                PopUpFade { appears: false; property: "opacity"; target: gauge; to: 0 }
                PopUpFade { appears: false; property: "opacity"; target: refuel; to: 0 }
            }
            PropertyAction { property: "currentState"; target: gauge; value: "refuelled" }
            ParallelAnimation {
                PopUpFade { appears: true; property: "opacity"; target: gauge; to: 1 }
                PopUpFade { appears: true; property: "opacity"; target: refuelled; to: 1 }
            }
        }
    }

    anchors.fill: parent
    implicitHeight: chrome.height
    implicitWidth: chrome.width

    onWaitingChanged: {
        if (opacity === 0)
            appearance.stop()
    }

    SequentialAnimation on opacity {
        id: appearance

        PropertyAction { value: 0 }
        PauseAnimation { duration: 250 }
        ScriptAction {
            script: ScreenReader.say(cover, Texts.get(cover.refuelling ? "Loading.Refuel" : "Command.Loading"))
        }
        PopUpFade { appears: true; to: 1 }
    }

    Rectangle {
        anchors.fill: parent
        color: "#06242e"
        opacity: 0.5
    }
    Item {
        id: chrome
        anchors.centerIn: parent
        height: content.height + 2 * Guide.boxPadding
        width: Math.max(content.width + 2 * Guide.space7, Guide.phone ? 280 : 200)

        Card {
            anchors.fill: parent
            raised: true
        }
        Column {
            id: content
            anchors.centerIn: parent
            spacing: Guide.space3

            Loader {
                // Turning, it would have the screen drawn again and again before anybody sees it.
                active: cover.opacity > 0 && !cover.refuelling
                anchors.horizontalCenter: parent.horizontalCenter
                sourceComponent: LoadingAnimation { fill: Theme.color.themeFill }
                visible: active
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                bottomPadding: cover.cancellable ? Guide.space2 : 0
                text: Texts.get("Command.Loading")
                visible: !cover.refuelling
            }
            Loader {
                id: refuelArea
                active: cover.refuelling
                anchors.horizontalCenter: parent.horizontalCenter
                sourceComponent: RefuelArea {}
                visible: active
            }
            TouchButton {
                id: cancel
                anchors.horizontalCenter: parent.horizontalCenter
                label: Texts.get("MessageBox.Cancel")
                shown: cover.cancellable
            }
        }
    }
}
