import QtQuick
import Varn.Components
import App.FormControls

/// Both drums look like one, with a colon between them. Hours stand first in every language.
Skin {
    id: skin
    property TimeSelector hostComponent
    property alias hourScroller: hours
    property alias minuteScroller: minutes

    implicitHeight: hours.implicitHeight
    implicitWidth: hours.implicitWidth + minutes.implicitWidth
    LayoutMirroring.enabled: false
    LayoutMirroring.childrenInherit: true

    ChoiceScroller {
        id: hours
        accessibleName: Texts.get("Access.Hours")
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        showBorderRight: false
        width: parent.width / 2
    }
    ChoiceScroller {
        id: minutes
        accessibleName: Texts.get("Access.Minutes")
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        showBorderLeft: false
        width: parent.width / 2
    }
    Label {
        anchors.centerIn: parent
        font.bold: true
        font.pixelSize: 38
        text: ":"
        z: 2 // above the drum that the keyboard works on
    }
}
