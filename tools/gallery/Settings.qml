import QtQuick
import App.Design
import App.Settings

Page {
    Card {
        height: box.height
        width: box.width

        SettingBox {
            id: box
            width: implicitWidth
        }
    }
}
