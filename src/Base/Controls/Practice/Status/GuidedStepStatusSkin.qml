import App.Design
import App.PracticeStatus

/// The boxes one below the other.
GuidedStepBoxes {
    property alias lblResultSubtitle: row.infoDisplay
    property alias lblResultTitle: row.titleDisplay

    implicitHeight: 446
    implicitWidth: 502
    titleRow: row

    TitleRow {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconGuidedLearnpath"
    }
}
