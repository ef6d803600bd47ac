import QtQuick
import Varn.Components
import App.Calendar
import App.Design
import App.FormControls
import App.Lessons

/// The calendar, and beside it the time and what the student has chosen.
Skin {
    id: skin
    property alias btnClose: frame.backButton
    property alias btnSent: frame.acceptButton
    property alias dateCalendar: calendar
    property NewTheoryDateBox hostComponent
    property alias timeSelector: time

    implicitHeight: 640
    implicitWidth: 960

    LessonBoxFrame {
        id: frame
        host: skin.hostComponent
        title: skin.hostComponent.title

        PhoneDrawn {
            id: calendarPlace
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top

            MonthCalendar {
                id: calendar
                anchors.fill: parent
                fadePastDatesAndHideAppointment: true
            }
        }
        Column {
            id: chosen
            anchors.left: calendarPlace.right
            anchors.leftMargin: Guide.space7
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: Guide.space2

            NamedValue {
                anchors.left: parent.left
                name: skin.hostComponent.weekday
                value: skin.hostComponent.day
                valueDisplay.font.pixelSize: Guide.titleText
            }
            NamedValue {
                anchors.left: parent.left
                name: Texts.get("TheoryLesson.Start")
                oneLine: true
                value: skin.hostComponent.times
            }
        }
        PhoneDrawn {
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.buttonHeight + Guide.cardPadding + Guide.space2
            anchors.left: chosen.left

            TimeSelector {
                id: time
                anchors.fill: parent
            }
        }
    }
}
