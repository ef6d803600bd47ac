import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design

/// The three periods above the time.
Skin {
    id: skin
    property alias btnToday: today
    property alias btnTotal: total
    property alias btnWeek: week
    property PracticeTimeState hostComponent
    property alias lblDays: times.lblDays
    property alias lblHours: times.lblHours
    property alias lblMinutes: times.lblMinutes

    skinStates: "today week total"
    implicitHeight: 148
    implicitWidth: 420

    component Period: AreaTabButton {
        Layout.fillHeight: true
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        borderWeight: Guide.focusLine
        labelFontsize: Guide.bodyText
    }

    Card { anchors.fill: parent }
    BlockTitle {
        id: title
        iconSource: "dashboardPracticeTime"
        title: Texts.get("LearningState.PracticeTime")
        width: parent.width
    }
    Tabs {
        id: periods
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom

        Period {
            id: today
            label: Texts.get("Calendar.Today")
            selected: skin.on.today
        }
        Period {
            id: week
            label: Texts.get("LearningState.Week")
            selected: skin.on.week
        }
        Period {
            id: total
            label: Texts.get("LearningState.Total")
            selected: skin.on.total
        }
    }
    PracticeTimes {
        id: times
        anchors.bottom: parent.bottom
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: periods.bottom
        anchors.topMargin: Guide.space2
    }
}
