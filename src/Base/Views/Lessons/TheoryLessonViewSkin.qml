import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Lessons
import App.Scrollers

/// Two pages. On phones it is a screen, elsewhere the content of a window.
Skin {
    id: skin
    property alias bottomAreaGroup: bottomArea
    property alias btnInfo: info
    property alias btnInfoBottom: infoBottom
    property alias changeExamDateRequestBtn: changeDate
    property alias classFeedbackGroup: cards
    property alias classFeedbackScroller: cardScroller
    property alias dateLbl: dates
    property alias dateTitleLbl: title
    property alias dateWeekdayLbl: weekday
    property TheoryLessonView hostComponent
    property alias newExamDateRequestBtn: newDate
    property alias newHourRequestBtn: newHour
    property alias praxisGroup: trips
    property alias praxisSelectedView: praxisPage
    property alias praxisToggleButton: praxis
    property alias secondDateLbl: secondDay
    property alias secondDateTitleLbl: secondTitle
    property alias secondDateWeekdayLbl: secondWeekday
    property alias theorySelectedView: theoryPage
    property alias theoryToggleButton: theory
    property alias topicClassGroup: topics
    readonly property int sides: Guide.phone ? Guide.margin : 0

    skinStates: "theory praxis"
    implicitHeight: Guide.phone ? 570 : 440
    implicitWidth: Guide.phone ? 960 : 720

    component Caption: Label {
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    component Value: Label {
        font.bold: true
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    Tabs {
        id: tabs
        anchors.left: parent.left
        anchors.leftMargin: skin.sides
        anchors.right: parent.right
        anchors.rightMargin: skin.sides
        anchors.top: parent.top
        anchors.topMargin: skin.sides

        Tab {
            id: theory
            iconSource: "iconTheoryCourse"
            label: Texts.get("State.TheoryLessonSelection")
            selected: skin.on.theory
        }
        Tab {
            id: praxis
            iconSource: "iconCar"
            label: Texts.get("TheoryLesson.DrivingLessons")
            selected: skin.on.praxis
        }
    }
    Item {
        id: theoryPage
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: tabs.bottom
        anchors.topMargin: Guide.space3
        visible: skin.on.theory

        Scroller {
            id: cardScroller
            anchors.bottom: parent.bottom
            anchors.bottomMargin: bottomArea.visible ? bottomArea.height : 0
            anchors.left: parent.left
            anchors.leftMargin: skin.sides
            anchors.top: parent.top
            width: 228

            DataGroup {
                id: cards
                itemRenderer: "TheoryLessonClassFeedbackRenderer"
                layout: ListLayout { gap: Guide.space2 }
            }
        }
        Scroller {
            anchors.bottom: cardScroller.bottom
            anchors.left: cardScroller.right
            anchors.leftMargin: Guide.space4
            anchors.right: parent.right
            anchors.top: parent.top

            DataGroup {
                id: topics
                itemRenderer: "TheoryLessonClassRenderer"
            }
        }
        Rectangle {
            anchors.centerIn: info
            border.color: Theme.color.buttonBorderFill
            border.width: Guide.line
            color: Theme.color.tileHeaderBackgroundFill
            height: info.height + Guide.space2
            radius: height / 2
            visible: info.shown
            width: height
        }
        InfoButton {
            id: info
            accessibleName: Texts.get("MessageBox.Information")
            anchors.bottom: parent.bottom
            anchors.bottomMargin: (bottomArea.visible ? bottomArea.height : 0) + 8 + Guide.space1
            anchors.right: parent.right
            anchors.rightMargin: Guide.space5
        }
        Item {
            id: bottomArea
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            height: Guide.phone ? 100 : 76

            Rectangle {
                anchors.left: parent.left
                anchors.right: parent.right
                antialiasing: true
                color: Theme.color.buttonBorderFill
                height: Guide.line
            }
            IconPlate {
                id: plate
                anchors.left: parent.left
                anchors.leftMargin: skin.sides
                anchors.verticalCenter: parent.verticalCenter
                iconSource: "iconCalendar"
                visible: dates.visible
            }
            Column {
                id: first
                anchors.left: plate.right
                anchors.leftMargin: Guide.cardPadding
                anchors.verticalCenter: parent.verticalCenter

                Caption {
                    id: title
                    anchors.left: parent.left
                    text: Texts.get("TheoryLesson.TheoryExamTitle")
                }
                Row {
                    anchors.left: parent.left
                    spacing: Guide.space2

                    Value {
                        id: weekday
                        text: skin.hostComponent.weekday
                    }
                    Row {
                        id: dates
                        spacing: Guide.space2

                        Value { text: skin.hostComponent.day }
                        Label {
                            text: skin.hostComponent.time
                        }
                    }
                }
            }
            Column {
                anchors.left: first.right
                anchors.leftMargin: Guide.space7
                anchors.verticalCenter: parent.verticalCenter

                Caption {
                    id: secondTitle
                    anchors.left: parent.left
                    text: title.text
                }
                Row {
                    anchors.left: parent.left
                    spacing: Guide.space2

                    Value {
                        id: secondWeekday
                        text: skin.hostComponent.secondWeekday
                    }
                    Row {
                        id: secondDay

                        Value { text: skin.hostComponent.secondDay }
                    }
                }
            }
            Row {
                anchors.right: parent.right
                anchors.rightMargin: skin.sides
                anchors.verticalCenter: parent.verticalCenter
                spacing: Guide.space3

                InfoButton {
                    id: infoBottom
                    accessibleName: Texts.get("MessageBox.Information")
                    anchors.verticalCenter: parent.verticalCenter
                }
                ContinueDefaultButton {
                    id: newHour
                    iconSource: "iconPlus"
                    label: Texts.get("TheoryLesson.AddLesson")
                }
                ContinueDefaultButton {
                    id: newDate
                    iconSource: "iconCalendar"
                    label: Texts.get("TheoryLesson.PraxisDateBoxYes")
                }
                CommandButton {
                    id: changeDate
                    iconSource: "iconChange"
                    label: Texts.get("Documents.ChangeDate")
                    skinClass: "LabelledCommandButtonSkin"
                }
            }
        }
    }
    Item {
        id: praxisPage
        anchors.fill: theoryPage
        visible: skin.on.praxis

        Scroller {
            anchors.fill: parent
            sideMargin: skin.sides

            DataGroup {
                id: trips
                itemRenderer: "PraxisTripRenderer"
            }
        }
    }
}
