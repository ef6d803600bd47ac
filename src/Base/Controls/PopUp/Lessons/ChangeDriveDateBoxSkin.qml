import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Lessons

/// The driving lessons with their tenths, and beside them the exam.
Skin {
    id: skin
    property alias btnCancel: frame.backButton
    property alias btnDateSelection: chooseDay
    property alias btnSave: frame.acceptButton
    property alias choiceScrollerHoursLeft: whole
    property alias choiceScrollerHoursRight: tenths
    property alias examGroup: exam
    property alias examTimeSelector: time
    property ChangeDriveDateBox hostComponent

    implicitHeight: 640
    implicitWidth: 960

    LessonBoxFrame {
        id: frame
        host: skin.hostComponent
        iconSource: "iconCar"
        title: skin.hostComponent.title

        Column {
            id: trips
            anchors.left: parent.left
            anchors.top: parent.top
            anchors.topMargin: Guide.space3
            spacing: Guide.space3
            width: (parent.width - Guide.space7) / 2

            SectionTitle {
                title: Texts.get("TheoryLesson.DrivingLessons")
                width: parent.width
            }
            Row {
                LayoutMirroring.childrenInherit: true
                LayoutMirroring.enabled: false
                spacing: Guide.space2

                PhoneDrawn {
                    ChoiceScroller {
                        id: whole
                        accessibleName: Texts.get("TheoryLesson.DrivingLessons")
                        anchors.fill: parent
                        dataProvider: skin.hostComponent.choiceScrollerHoursLeftList
                    }
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    font.bold: true
                    font.pixelSize: Guide.figureText
                    text: ","
                }
                PhoneDrawn {
                    ChoiceScroller {
                        id: tenths
                        accessibleName: Texts.get("TheoryLesson.DrivingLessons") + " 1/10"
                        anchors.fill: parent
                        dataProvider: skin.hostComponent.choiceScrollerHoursRightList
                    }
                }
            }
        }
        Column {
            id: exam
            anchors.left: trips.right
            anchors.leftMargin: Guide.space7
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: Guide.space3
            spacing: Guide.space3

            SectionTitle {
                info: skin.hostComponent.examDay
                title: Texts.get("Calendar.practicalExam")
                width: parent.width
            }
            PhoneDrawn {
                TimeSelector {
                    id: time
                    anchors.fill: parent
                }
            }
            IconButton {
                id: chooseDay
                iconSource: "iconCalendar"
                label: Texts.get("Calendar.Date")
                skinClass: "LabelledCommandButtonSkin"
                width: Math.min(implicitWidth, parent.width)
            }
        }
    }
}
