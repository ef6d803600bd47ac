import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design
import App.Labels
import App.Scrollers

/// The exams in a card, below the captions of their columns.
Skin {
    id: skin
    property alias btnInfo: info
    /// Between the captions of date and result.
    default property alias captions: captions.data
    property alias dataGroup: exams
    property ExamState hostComponent
    property alias iconSource: title.iconSource

    implicitHeight: Guide.phone ? 426 : 318
    implicitWidth: Guide.phone ? 936 : 592

    Card { anchors.fill: parent }
    BlockTitle {
        id: title
        title: Texts.get("LearningState.Exams")
        width: parent.width
    }
    InfoButton {
        id: info
        accessibleName: Texts.get("MessageBox.Information")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
    }
    Rectangle {
        id: captionRow
        anchors.top: title.bottom
        color: Theme.color.questionBackgroundFill
        height: Guide.phone ? 36 : 28
        width: parent.width

        Row {
            id: captions
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
        }
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: captionRow.bottom

        DataGroup { id: exams }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: captionRow.bottom
        info: Texts.get("LearningState.NoExams.Info")
        title: Texts.get("LearningState.NoExams")
        visible: exams.dataProvider.length === 0
    }
}
