import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Lessons

/// The driving lessons beside what can be done with them, the special trips, and the exam.
Skin {
    id: skin
    property alias btnPraxisInfo: info
    property alias btnSetExamDate: setDate
    property alias changeBtn: change
    property alias decreaseHighwayTripsBtn: highway.decreaseButton
    property alias decreaseNightTripsBtn: night.decreaseButton
    property alias decreaseRoadTripsBtn: road.decreaseButton
    property PraxisTripRenderer hostComponent
    property alias increaseHighwayTripsBtn: highway.increaseButton
    property alias increaseNightTripsBtn: night.increaseButton
    property alias increaseRoadTripsBtn: road.increaseButton
    property alias labelDisplay: title
    property alias newDriveBtn: newDrive

    implicitHeight: column.height + Guide.space4
    implicitWidth: 688

    component Caption: Label {
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    component Counter: TripCounter { width: ((parent?.width ?? 0) - 2 * Guide.space3) / 3 }

    Column {
        id: column
        spacing: Guide.space3
        width: parent.width

        Item {
            id: top
            height: Math.max(figures.height, actions.height)
            width: parent.width

            Column {
                id: figures
                anchors.left: parent.left
                anchors.right: actions.left
                anchors.rightMargin: Guide.space3

                Row {
                    anchors.left: parent.left
                    spacing: Guide.space3

                    Label {
                        id: title
                        anchors.verticalCenter: parent.verticalCenter
                        color: Theme.color.tileHeaderFontColor
                        font.bold: true
                        font.pixelSize: Guide.headingText
                    }
                    InfoButton {
                        id: info
                        accessibleName: Texts.get("MessageBox.Information")
                    }
                }
                Row {
                    anchors.left: parent.left
                    spacing: Guide.space2

                    Label {
                        id: drivingLesson
                        color: Theme.color.themeFontColor
                        font.bold: true
                        font.pixelSize: Guide.figureText
                        text: skin.hostComponent.drivingLessons
                    }
                    Label {
                        anchors.baseline: drivingLesson.baseline
                        text: Texts.get("TheoryLesson.DrivingLessons")
                    }
                }
                ShrinkingLabel {
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.labelText
                    maxDisplayedLines: 2
                    text: skin.hostComponent.driveInfoLabeltext
                    visible: skin.hostComponent.showDriveInfoLabel
                    width: parent.width
                }
            }
            Column {
                id: actions
                anchors.right: parent.right
                spacing: Guide.space2
                width: newDrive.shown ? Guide.phone ? 380 : 290 : 0

                ContinueDefaultButton {
                    id: newDrive
                    iconSource: "iconPlus"
                    label: Texts.get("TheoryLesson.AddTrip")
                    width: parent.width
                }
                CommandButton {
                    id: change
                    iconSource: "iconChange"
                    label: Texts.get("TheoryLesson.ChangeLesson")
                    skinClass: "LabelledCommandButtonSkin"
                    width: parent.width
                }
            }
        }
        Row {
            spacing: Guide.space3
            visible: skin.hostComponent.showBottomArea
            width: parent.width

            Counter {
                id: road
                count: skin.hostComponent.roadTrips
                iconSource: "iconRoadTrip"
                title: Texts.get("TheoryLesson.RoadTrips")
            }
            Counter {
                id: highway
                count: skin.hostComponent.autobahnTrips
                iconSource: "iconAutobahnTrip"
                title: Texts.get("TheoryLesson.AutobahnTrips")
            }
            Counter {
                id: night
                count: skin.hostComponent.nightTrips
                iconSource: "iconNightTrip"
                title: Texts.get("TheoryLesson.NightTrips")
            }
        }
        Item {
            height: Math.max(plate.height, setDate.height)
            visible: skin.hostComponent.wantsExamDate || skin.hostComponent.practicalExamDateString !== ""
            width: parent.width

            IconPlate {
                id: plate
                anchors.left: parent.left
                anchors.verticalCenter: parent.verticalCenter
                iconSource: "iconCalendar"
            }
            Column {
                anchors.left: plate.right
                anchors.leftMargin: Guide.cardPadding
                anchors.verticalCenter: parent.verticalCenter

                Caption {
                    anchors.left: parent.left
                    text: Texts.get("Calendar.practicalExam")
                }
                Row {
                    anchors.left: parent.left
                    spacing: Guide.space2
                    visible: skin.hostComponent.practicalExamDateString !== ""

                    Label {
                        font.bold: true
                        text: skin.hostComponent.practicalExamDateString
                    }
                    Label {
                        text: skin.hostComponent.practicalExamTimeString
                    }
                }
            }
            CommandButton {
                id: setDate
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                iconSource: "iconCalendar"
                label: Texts.get("TheoryLesson.PraxisDateBoxYes")
                shown: skin.hostComponent.wantsExamDate
                skinClass: "LabelledCommandButtonSkin"
            }
        }
    }
}
