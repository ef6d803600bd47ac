import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design

/// The periods below one another; the chosen one points at its time.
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
    implicitHeight: 216
    implicitWidth: 936

    component Period: TouchButton {
        height: Guide.target
        skinClass: "PracticeTimeButtonSkin"
        width: 300
    }

    Card { anchors.fill: parent }
    Column {
        id: periods
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.top: parent.top
        anchors.topMargin: Guide.space3
        spacing: Guide.targetGap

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
    BlockTitle {
        id: title
        anchors.left: periods.right
        anchors.leftMargin: Guide.space7
        anchors.right: parent.right
        anchors.top: periods.top
        iconSource: "dashboardPracticeTime"
        title: Texts.get("LearningState.PracticeTime")
    }
    PracticeTimes {
        id: times
        anchors.left: title.left
        anchors.leftMargin: Guide.cardPadding
        anchors.top: title.bottom
        anchors.topMargin: Guide.space6
    }
}
