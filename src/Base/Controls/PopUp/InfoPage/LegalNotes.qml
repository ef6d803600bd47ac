import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.InfoPages
import App.Scrollers

/// Three tabs and a cross over the page that scrolls.
Item {
    id: notes
    property alias btnAGB: terms
    property alias btnDatenschutz: privacy
    property alias btnImprint: imprint
    property alias closeButton: close
    property alias infoPageDisplay: page

    anchors.fill: parent
    implicitHeight: Guide.phone ? 640 : 446
    implicitWidth: Guide.phone ? 960 : 790

    Tabs {
        id: tabs
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.right: close.left
        anchors.top: parent.top

        Tab {
            id: imprint
            label: Texts.get("TopMenu.Imprint")
        }
        Tab {
            id: terms
            label: Texts.get("State.AGB")
        }
        Tab {
            id: privacy
            label: Texts.get("State.DataPrivacy")
        }
    }
    IconButton {
        id: close
        accessibleName: Texts.get("Command.Close")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: tabs.verticalCenter
        iconSource: "iconClosePic"
    }
    Scroller {
        id: scroller
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: tabs.bottom
        anchors.topMargin: Guide.space3
        bottomMargin: Guide.boxPadding
        sideMargin: Guide.boxPadding
        topMargin: Guide.space3

        LegalPage {
            id: page
            // Each page begins at its top.
            onInfoPageKeyChanged: scroller.contentY = -scroller.topMargin
        }
    }
}
