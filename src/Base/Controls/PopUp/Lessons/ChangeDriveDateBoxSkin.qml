import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Lessons

/// The exam, and beside it the driving lessons with their tenths.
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

        Item {
            id: exam
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            width: parent.width / 2

            SectionTitle {
                id: examTitle
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.top: parent.top
                anchors.topMargin: Guide.space3
                title: Texts.get("Calendar.practicalExam")
            }
            PhoneDrawn {
                anchors.left: parent.left
                anchors.top: examTitle.bottom
                anchors.topMargin: Guide.space3

                TimeSelector {
                    id: time
                    anchors.fill: parent
                }
            }
            IconButton {
                id: chooseDay
                anchors.bottom: parent.bottom
                anchors.bottomMargin: Guide.cardPadding
                anchors.left: parent.left
                height: Guide.buttonHeight
                iconSource: "iconCalendar"
                label: skin.hostComponent.examDay || Texts.get("Calendar.Date")
                skinClass: "LabelledCommandButtonSkin"
                width: Math.min(implicitWidth, parent.width)
            }
        }
        Column {
            anchors.left: exam.visible ? exam.right : parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: Guide.space3
            spacing: Guide.space3

            SectionTitle {
                title: Texts.get("TheoryLesson.DrivingLessons")
                width: parent.width
            }
            // The whole number stands first in every language.
            Item {
                anchors.left: parent.left
                height: drums.height
                width: drums.width

                Row {
                    id: drums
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
                        text: skin.hostComponent.decimalPoint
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
        }
    }
}
