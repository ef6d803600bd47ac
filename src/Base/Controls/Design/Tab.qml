import QtQuick.Layouts
import App.Buttons

/// One of several pages of a screen; the chosen one is `selected`.
TabButton {
    Layout.fillHeight: true
    Layout.fillWidth: true
    Layout.preferredWidth: 1
    skinClass: "TabSkin"
}
