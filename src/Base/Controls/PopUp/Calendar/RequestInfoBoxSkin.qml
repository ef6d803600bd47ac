import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.Labels

/// A row for each thing that is known of the lesson; the cancellation stands at the lower edge.
Skin {
    id: skin
    property alias btnCancellation: cancel
    property alias btnClose: close
    property RequestInfoBox hostComponent
    property alias lblCancellationDetails: details
    property alias titleLbl: bar.titleDisplay
    property alias vehicleGroup: vehicle

    skinStates: "default cancellation"
    implicitHeight: 640
    implicitWidth: 960

    PhoneSized {
        host: skin.hostComponent

        TitleRow {
            id: bar
            anchors.left: parent.left
            anchors.right: parent.right
            iconSource: "iconCalendar"

            IconButton {
                id: close
                accessibleName: Texts.get("Command.Close")
                iconSource: "iconClose"
                showBackground: false
            }
        }
        HDividingRule {
            id: rule
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: bar.bottom
        }
        Column {
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: rule.bottom

            ListRow {
                iconSource: "iconCalendar"
                title: skin.hostComponent.day
                width: parent.width
            }
            ListRow {
                iconSource: "symbolClock"
                title: skin.hostComponent.times
                value: skin.hostComponent.duration
                width: parent.width
            }
            ListRow {
                iconSource: "iconStudent"
                title: skin.hostComponent.instructor
                visible: title !== ""
                width: parent.width
            }
            ListRow {
                id: vehicle
                iconSource: "iconCar"
                title: skin.hostComponent.vehicle
                width: parent.width
            }
            ListRow {
                iconSource: "symbolPointOfInterest"
                title: skin.hostComponent.location
                visible: title !== ""
                width: parent.width
            }
            ListRow {
                id: status
                title: skin.hostComponent.statusText
                titleDisplay.font.bold: true
                iconLeft: Guide.cardPadding + Guide.menuIcon + Guide.space3
                width: parent.width

                Rectangle {
                    parent: status
                    anchors.left: parent.left
                    anchors.leftMargin: Guide.cardPadding
                    anchors.verticalCenter: parent.verticalCenter
                    color: skin.hostComponent.statusColor
                    height: Guide.menuIcon
                    radius: Guide.markCorner
                    width: height

                    SWFSymbol {
                        anchors.centerIn: parent
                        fill: "white"
                        height: parent.height * 0.75
                        source: skin.hostComponent.statusIcon
                        width: height
                    }
                }
            }
        }
        Item {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            height: cancel.height
            visible: skin.on.cancellation

            ShrinkingLabel {
                id: details
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.right: cancel.left
                anchors.rightMargin: Guide.space4
                anchors.top: parent.top
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                verticalAlignment: Text.AlignVCenter
            }
            TouchButton {
                id: cancel
                anchors.right: parent.right
                destroys: true
            }
        }
    }
}
