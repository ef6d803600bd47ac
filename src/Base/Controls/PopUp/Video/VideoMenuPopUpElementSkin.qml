import QtQuick
import App.Players

/// The film with its menus over the picture.
VideoPopUpElementSkin {
    property alias menuContainer: menu

    Item {
        id: menu
        anchors.centerIn: parent
    }
}
