import QtQuick
import Varn.Components
import App.Bars
import App.Design

/// A cross at the end of the header, behind a line.
HeaderBarButtonSkin {
    VDividingRule {
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.phone ? 44 : 32
    }
}
