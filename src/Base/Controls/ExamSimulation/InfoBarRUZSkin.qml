import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// A clock, the time and a bar that runs out. A tap hides the time from who does not want to see it.
Skin {
    id: skin
    property alias fillRemainingtime: fill
    property InfoBarRUZ hostComponent
    property alias lblRemainingtime: time
    /// The student has put the time away.
    property bool isPutAway: false

    implicitHeight: Guide.target
    implicitWidth: Guide.phone ? 180 : 160

    component Clock: SWFSymbol {
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        source: "symbolClock"
        width: height
    }

    Item {
        id: grpRemainingTime
        anchors.fill: parent
        visible: !skin.isPutAway

        Clock {
            id: mask1
            height: Guide.icon * skin.hostComponent.iconScale
        }
        Label {
            id: time
            anchors.bottom: track.top
            anchors.left: track.left
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: skin.hostComponent.fontSize
        }
        Rectangle {
            id: track
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.space1
            anchors.left: mask1.right
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            color: Theme.color.buttonBorderFill
            height: Guide.phone ? 12 : 8

            Rectangle {
                id: fill
                anchors.left: parent.left
                color: Theme.color.themeFill
                height: parent.height
            }
        }
    }
    Item {
        id: grpShowRemainingtime
        anchors.fill: parent
        visible: skin.isPutAway

        Clock {
            id: mask2
            height: mask1.height
        }
        Label {
            anchors.left: mask2.right
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            text: Texts.get("Exam.Time")
        }
    }
    CustomIconButton {
        accessibleName: Texts.get("Exam.Time")
        anchors.fill: parent
        hideBorder: true
        onClicked: skin.isPutAway = !skin.isPutAway
    }
}
