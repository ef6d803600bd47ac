import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.Labels
import App.Lessons

/// The classes first, then the calendar for the date of one of them.
Skin {
    id: skin
    property alias a1ClassBtn: a1
    property alias a2ClassBtn: a2
    property alias bClassBtn: b
    property alias btnBack: date.backButton
    property alias btnClose: classes.backButton
    property alias btnNext: classes.acceptButton
    property alias btnSent: date.acceptButton
    property alias c1ClassBtn: c1
    property alias cClassBtn: c
    property alias d1ClassBtn: d1
    property alias dClassBtn: d
    property alias dateCalendar: calendar
    property PriorPossessionBox hostComponent

    skinStates: "class date"
    implicitHeight: 640
    implicitWidth: 960

    component ClassButton: VClassSelectIconButton {
        height: Guide.commandHeight
        selectable: false // the box decides
        skinClass: "ExamClassButtonSkin"
        width: ((parent?.width ?? 0) - 2 * Guide.space3) / 3
    }

    LessonBoxFrame {
        id: classes
        acceptButton.iconSource: ""
        acceptLabel: Texts.get("Command.Next")
        host: skin.hostComponent
        iconSource: "iconStudent"
        title: skin.on.date ? "" : skin.hostComponent.title
        visible: skin.on["class"]

        ShrinkingLabel {
            id: hint
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: Guide.space3
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 2
            text: Texts.get("Info.TheoryLesson.ClassDate")
        }
        Grid {
            id: grid
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: hint.bottom
            anchors.topMargin: Guide.space3
            columns: 3
            spacing: Guide.space3

            ClassButton {
                id: a1
                label: "A1"
                toggleIconSource: "licenseClassA1"
            }
            ClassButton {
                id: a2
                label: "A2"
                toggleIconSource: "licenseClassA1"
            }
            ClassButton {
                id: b
                label: "B"
                toggleIconSource: "licenseClassB"
            }
            ClassButton {
                id: c1
                label: "C1"
                toggleIconSource: "licenseClassC1"
            }
            ClassButton {
                id: c
                label: "C"
                toggleIconSource: "licenseClassC"
            }
            ClassButton {
                id: d1
                label: "D1"
                toggleIconSource: "licenseClassD1"
            }
            ClassButton {
                id: d
                label: "D"
                toggleIconSource: "licenseClassD"
            }
        }
    }
    LessonBoxFrame {
        id: date
        host: skin.hostComponent
        title: skin.on.date ? skin.hostComponent.title : ""
        visible: skin.on.date

        PhoneDrawn {
            id: calendarPlace
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top

            MonthCalendar {
                id: calendar
                anchors.fill: parent
                choosesDate: true
                endDate: skin.hostComponent.endYear
                endYear: skin.hostComponent.endYear.getFullYear()
                showYearSelection: true
                startYear: skin.hostComponent.startYear.getFullYear()
            }
        }
        NamedValue {
            anchors.left: calendarPlace.right
            anchors.leftMargin: Guide.space7
            anchors.top: parent.top
            anchors.topMargin: Guide.space3
            name: skin.hostComponent.weekday
            value: skin.hostComponent.day
            valueDisplay.font.pixelSize: Guide.titleText
        }
    }
}
