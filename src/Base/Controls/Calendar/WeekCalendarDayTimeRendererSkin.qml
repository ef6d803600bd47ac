import QtQuick
import Varn.Components
import App.Calendar

/// The time stands below the line that it names; full hours are bold.
Skin {
    id: skin
    property WeekCalendarDayTimeRenderer hostComponent
    property alias labelDisplay: time
    readonly property bool isFullHour: time.text.endsWith("00")

    implicitHeight: 48
    implicitWidth: 84

    Label {
        id: time
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        color: skin.isFullHour ? Theme.color.tileHeaderFontColor : Theme.color.tileFontColor
        font.bold: skin.isFullHour
        font.pixelSize: skin.isFullHour ? 22 : 20
        y: 2
    }
}
