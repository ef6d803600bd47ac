import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Design
import App.PracticeStatus

/// The boxes side by side; the choice of the topic stands beside the title.
QuestionBoxes {
    property alias btnInfo: info
    property alias btnShowTopicSelection: topics
    property alias lblResultTitle: row.titleDisplay

    implicitHeight: 570
    implicitWidth: 960
    titleRow: row

    TitleRow {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconFlashCard"

        InfoButton {
            id: info
            accessibleName: Texts.get("MessageBox.Information")
        }
        IconButton {
            id: topics
            Layout.preferredHeight: 64
            Layout.preferredWidth: 440
            iconSource: "iconFilter"
            skinClass: "ShowTopicSelectionButtonSmartphoneSkin"
        }
    }
}
