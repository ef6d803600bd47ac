import QtQuick
import Varn.Components
import App.Calendar
import App.Scrollers

/// The days stand still above their columns, which scroll together with the times.
Skin {
    id: skin
    property WeekCalendar hostComponent
    property alias calendarGroup: days
    property alias calendarScroller: scroller
    property alias dayTitleGroup: titles
    property alias lblMonth: month
    property alias timeTitleGroup: times

    implicitHeight: 570
    implicitWidth: 924

    Label {
        id: month
        anchors.left: parent.left
        anchors.right: titles.left
        anchors.top: titles.top
        color: Theme.color.tileFontColor
        elide: Text.ElideRight
        font.pixelSize: 20
        height: 60
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    DataGroup {
        id: titles
        anchors.left: parent.left
        anchors.leftMargin: times.width
        anchors.right: parent.right
        height: Math.max(60, implicitHeight)
        itemRenderer: "WeekCalendarDayTitleRenderer"
        layout: FlowLayout {
            columns: 7
            horizontalGap: 0
        }
    }
    Rectangle {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: titles.bottom
        antialiasing: true
        color: CalendarColors.divider
        height: 2
    }
    Scroller {
        id: scroller
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: rule.bottom

        Item {
            height: 48 * 48 - 1

            DataGroup {
                id: times
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.top: parent.top
                anchors.topMargin: 48 // the first one is half past
                itemRenderer: "WeekCalendarDayTimeRenderer"
                width: 84
            }
            DataGroup {
                id: days
                anchors.bottom: parent.bottom
                anchors.left: times.right
                anchors.right: parent.right
                anchors.top: parent.top
                itemRenderer: "WeekCalendarDayRenderer"
                layout: FlowLayout {
                    columns: 7
                    horizontalGap: 0
                }
            }
        }
    }
}
