import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.Labels
import App.Scrollers

/// The window on tablets: the month above the appointments and the week beside them, or the week alone. Its title
/// row has the sizes of the screen, everything else those of phones.
Skin {
    id: skin
    property alias appointmentGroup: appointments
    property alias closeButton: close
    property alias drivingLessonDropdownBtn: instructor
    property alias hideShowMonthCalendarButton: toggle
    property CalendarView hostComponent
    property alias lastWeekBtn: previous
    property alias newRequestBtn: request
    property alias nextWeekBtn: next
    property alias requestCalendar: month
    property alias weekCalendar: week

    skinStates: "month week"
    implicitHeight: 950
    implicitWidth: 1500

    Card {
        anchors.fill: parent
        raised: true
        radius: Guide.cardCorner / skin.hostComponent.scale
    }
    Item {
        id: bar
        height: 64
        scale: 1 / skin.hostComponent.scale
        transformOrigin: Item.TopLeft
        width: parent.width / scale

        IconPlate {
            id: iconDisplay
            anchors.left: parent.left
            anchors.leftMargin: Guide.cardPadding
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconCalendar"
        }
        ShrinkingLabel {
            id: titleDisplay
            anchors.left: iconDisplay.right
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.titleText
            maxDisplayedLines: 1
            text: skin.hostComponent.title
            width: 110
        }
        ExtendedIconButton {
            id: instructor
            anchors.left: titleDisplay.right
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconStudent"
            label2color: Theme.color.tileFontColor
            skinClass: "DropDownListInstructorButtonSkin"
            width: 236
        }
        IconButton {
            id: previous
            accessibleName: Texts.get("Access.PreviousWeek")
            anchors.left: instructor.right
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconScrollBack"
            showBackground: false
        }
        ShrinkingLabel {
            id: weekText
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
            anchors.right: divider.left
            anchors.rightMargin: Guide.space1
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconScrollForward"
            showBackground: false
        }
        VDividingRule {
            id: divider
            anchors.right: toggle.left
            anchors.rightMargin: Guide.space1
            anchors.verticalCenter: parent.verticalCenter
            height: 32
        }
        IconButton {
            id: toggle
            accessibleName: Texts.get(skin.on.week ? "Access.ShowWeek" : "Access.ShowMonth")
            anchors.right: close.left
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            iconSource: skin.on.week ? "iconWeekCalendar" : "iconMonthCalendar"
            showBackground: false
        }
        IconButton {
            id: close
            accessibleName: Texts.get("Command.Close")
            anchors.right: parent.right
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconClose"
            showBackground: false
        }
    }
    Rectangle {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: 2
        y: bar.height * bar.scale
    }
    Item {
        id: monthArea
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 24
        anchors.left: parent.left
        anchors.leftMargin: 24
        anchors.top: rule.bottom
        anchors.topMargin: 8
        visible: skin.on.week
        width: 539

        MonthCalendar {
            id: month
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            height: implicitHeight - 36
        }
        Item {
            id: newRequest
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: month.bottom
            height: request.height * request.scale + 16

            ShrinkingLabel {
                anchors.fill: parent
                color: Theme.color.tileFontColor
                font.pixelSize: 22
                horizontalAlignment: Text.AlignHCenter
                maxDisplayedLines: 1
                text: skin.hostComponent.newRequestLabel
                verticalAlignment: Text.AlignVCenter
                visible: !request.shown
            }
            // It has the size of the screen.
            TouchButton {
                id: request
                height: Guide.target
                label: skin.hostComponent.newRequestLabel
                scale: 1 / skin.hostComponent.scale
                shown: skin.hostComponent.newRequestEnabled
                transformOrigin: Item.TopLeft
                width: parent.width / scale
                y: 8
            }
        }
        Scroller {
            id: list
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: newRequest.bottom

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
            visible: appointments.dataProvider.length === 0
        }
    }
    WeekCalendar {
        id: week
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 24
        anchors.left: monthArea.visible ? monthArea.right : parent.left
        anchors.leftMargin: monthArea.visible ? 20 : 24
        anchors.right: parent.right
        anchors.rightMargin: 24
        anchors.top: rule.bottom
        anchors.topMargin: 8
    }
}
