import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.FormControls
import App.Labels

/// The choices at the start, the drums with the button below them at the end.
Skin {
    id: skin
    property alias btnClose: close
    property alias btnDateSelection: day.button
    property alias btnInstructorSelection: calendar.button
    property alias btnLocationSelection: place.button
    property alias btnRetry: retry
    property alias btnSent: send
    property alias btnVehicleSelection: vehicle.button
    property alias choiceScrollerDuration: duration
    property NewRequestBox hostComponent
    property alias startTimeSlotSelector: start

    implicitHeight: 640
    implicitWidth: 960

    PhoneSized {
        host: skin.hostComponent

        TitleRow {
            id: titleLbl
            anchors.left: parent.left
            anchors.right: parent.right
            height: Guide.phone ? 82 : 62
            iconSource: "iconCalendar"
            title: Texts.get(skin.hostComponent.isSimulator ? "Calendar.NewRequest.TitleSimulator"
                                                            : "Calendar.NewRequest.Title")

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
            anchors.top: titleLbl.bottom
        }
        Column {
            anchors.left: parent.left
            anchors.leftMargin: Guide.cardPadding
            anchors.top: rule.bottom
            anchors.topMargin: Guide.space3
            spacing: Guide.phone ? Guide.space3 : Guide.space2
            width: parent.width * 0.47

            ChoiceField {
                id: calendar
                iconSource: "iconStudent"
                name: Texts.get("State.Calendar")
                width: parent.width
            }
            ChoiceField {
                id: day
                iconSource: "iconCalendar"
                name: Texts.get("Calendar.NewRequest.Day")
                width: parent.width
            }
            ChoiceField {
                id: vehicle
                iconSource: "iconCar"
                name: Texts.get("Calendar.NewRequest.Vehicle")
                visible: skin.hostComponent.hasVehicles
                width: parent.width
            }
            ChoiceField {
                id: place
                iconSource: "symbolPointOfInterest"
                name: Texts.get("Calendar.NewRequest.Location")
                visible: skin.hostComponent.hasLocations
                width: parent.width
            }
        }
        Item {
            id: times
            anchors.bottom: send.top
            anchors.bottomMargin: Guide.space3
            anchors.left: send.left
            anchors.right: send.right
            anchors.top: rule.bottom
            anchors.topMargin: Guide.space3

            Label {
                id: startCaption
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                text: Texts.get("Calendar.NewRequest.Start")
                anchors.left: parent.left
            }
            Label {
                anchors.right: parent.right
                color: Theme.color.tileFontColor
                elide: Text.ElideRight
                font.pixelSize: Guide.labelText
                text: Texts.get("Access.Minutes")
                width: duration.width * drums.scale
            }
            // The drums have the sizes of phones.
            Item {
                id: drums
                height: (parent.height - startCaption.height - Guide.space1) / scale
                scale: Guide.phone ? 1 : 0.75
                transformOrigin: Item.TopLeft
                visible: skin.hostComponent.hasTimes
                width: parent.width / scale
                y: startCaption.height + Guide.space1

                TimeSlotSelector {
                    id: start
                    accessibleName: startCaption.text
                    anchors.left: parent.left
                    anchors.right: duration.left
                    anchors.rightMargin: Guide.space4
                    height: Math.min(implicitHeight, parent.height)
                }
                ChoiceScroller {
                    id: duration
                    accessibleName: Texts.get("Access.Minutes")
                    anchors.right: parent.right
                    height: start.height
                    width: 132
                }
            }
            ShrinkingLabel {
                anchors.bottom: skin.hostComponent.hasFailed ? parent.verticalCenter : parent.bottom
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.top: startCaption.bottom
                color: Theme.color.tileFontColor
                horizontalAlignment: Text.AlignHCenter
                text: skin.hostComponent.noTimesText
                verticalAlignment: skin.hostComponent.hasFailed ? Text.AlignBottom : Text.AlignVCenter
            }
            TouchButton {
                id: retry
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.top: parent.verticalCenter
                anchors.topMargin: Guide.space3
                label: Texts.get("Command.Retry")
                visible: skin.hostComponent.hasFailed
            }
        }
        IconButton {
            id: send
            anchors.bottom: parent.bottom
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            height: Guide.commandHeight
            iconSource: "iconSendMail"
            label: Texts.get("Calendar.NewRequest.Send")
            skinClass: "SendButtonSkin"
            width: parent.width * 0.47
        }
    }
}
