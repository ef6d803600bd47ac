import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PracticeStatus

/// The boxes one below the other; the chosen topic stands below the title.
QuestionBoxes {
    property alias btnInfo: info
    property alias lblResultSubtitle: row.infoDisplay
    property alias lblResultTitle: row.titleDisplay

    implicitHeight: 446
    implicitWidth: 502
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
    }
}
