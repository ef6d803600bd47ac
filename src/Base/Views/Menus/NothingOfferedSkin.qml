import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Menus

/// A card with a notice and a button.
Skin {
    property alias btnLogOff: logOff
    property NothingOffered hostComponent

    implicitHeight: notice.height + footer.height
    implicitWidth: Guide.phone ? 936 : 1024

    Card { anchors.fill: parent }
    EmptyNotice {
        id: notice
        info: Texts.get("StartScreen.NothingOffered.Info")
        title: Texts.get("StartScreen.NothingOffered")
        width: parent.width
    }
    Footer {
        id: footer
        ContinueDefaultButton {
            id: logOff
            label: Texts.get("TopMenu.LogOff")
        }
    }
}
