import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design
import App.QuestionBars

/// One of the aids in the tool bar, as wide as the others.
ToolButton {
    id: aid
    Layout.fillHeight: true
    Layout.fillWidth: true
    Layout.preferredWidth: 1

    VDividingRule {
        anchors.verticalCenter: parent.verticalCenter
        height: parent.height / 2
        visible: aid.x > 0
    }
}
