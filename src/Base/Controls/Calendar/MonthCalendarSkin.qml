import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar

/// Always in the sizes of phones, like the windows in which it stands.
Skin {
    id: skin
    property MonthCalendar hostComponent
    property alias btnNextMonth: next
    property alias btnPreviousMonth: previous
    property alias dayGroup: days
    property alias lblMonth: month
    property alias yearSelectDropdownBtn: year

    implicitHeight: header.height + captions.height + 6 * 74
    implicitWidth: 7 * 74

    Item {
        id: header
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        height: 64

        CalendarIconButton {
            id: previous
            accessibleName: Texts.get("Access.PreviousMonth")
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            height: 60
            iconSource: "iconScrollBack"
            width: 60
        }
        Row {
            anchors.centerIn: parent
            spacing: Guide.space2

            Label {
                id: month
                anchors.verticalCenter: parent.verticalCenter
                font.bold: true
                font.pixelSize: 28
            }
            ExtendedIconButton {
                id: year
                skinClass: "CalendarDropdownButtonSkin"
            }
        }
        CalendarIconButton {
            id: next
            accessibleName: Texts.get("Access.NextMonth")
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            height: 60
            iconSource: "iconScrollForward"
            width: 60
        }
    }
    Row {
        id: captions
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: header.bottom
        height: 36

        Repeater {
            model: skin.hostComponent.captionList

            Label {
                id: caption
                required property var modelData
                color: caption.modelData.isSunday ? CalendarColors.holiday : CalendarColors.caption
                font.bold: true
                font.pixelSize: 20
                fontSizeMode: Text.HorizontalFit
                leftPadding: 2
                minimumPixelSize: 12
                rightPadding: 2
                horizontalAlignment: Text.AlignHCenter
                text: caption.modelData.text
                width: (parent?.width ?? 0) / 7
            }
        }
    }
    DataGroup {
        id: days
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: captions.bottom
        layout: FlowLayout {
            columns: 7
            horizontalGap: 0
            verticalGap: 0
        }
    }
}
