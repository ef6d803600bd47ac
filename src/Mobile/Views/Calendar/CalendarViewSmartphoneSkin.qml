import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.Labels
import App.Scrollers

/// The screen of phones: the month with the appointments beside it, or the week.
Skin {
    id: skin
    property alias appointmentGroup: appointments
    property CalendarView hostComponent
    property alias lastWeekBtn: previous
    property alias nextWeekBtn: next
    property alias requestCalendar: month
    property alias weekCalendar: week

    skinStates: "month week"
    implicitHeight: 570
    implicitWidth: 960

    Card {
        anchors.fill: parent
        flat: true
    }
    MonthCalendar {
        id: month
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space2
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.top: parent.top
        visible: skin.on.month
        width: 588
    }
    Scroller {
        id: list
        anchors.bottom: parent.bottom
        anchors.left: month.right
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.top: parent.top
        visible: skin.on.month

        DataGroup {
            id: appointments
            itemRenderer: "EventDayRenderer"
        }
    }
    EmptyNotice {
        anchors.left: list.left
        anchors.right: list.right
        anchors.top: list.top
        title: skin.hostComponent.emptyText
        visible: skin.on.month && appointments.dataProvider.length === 0
    }
    VDividingRule {
        anchors.bottom: parent.bottom
        anchors.right: list.left
        anchors.top: parent.top
        visible: skin.on.month
    }
    Item {
        id: weekCalendarControls
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        height: 64
        visible: skin.on.week

        IconButton {
            id: previous
            accessibleName: Texts.get("Access.PreviousWeek")
            anchors.left: parent.left
            anchors.leftMargin: Guide.space5
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconScrollBack"
            showBackground: false
        }
        ShrinkingLabel {
            anchors.left: previous.right
            anchors.right: next.left
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 1
            text: week.weekText
        }
        IconButton {
            id: next
            accessibleName: Texts.get("Access.NextWeek")
            anchors.right: parent.right
            anchors.rightMargin: Guide.space5
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconScrollForward"
            showBackground: false
        }
    }
    WeekCalendar {
        id: week
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: weekCalendarControls.bottom
        visible: skin.on.week
    }
}
