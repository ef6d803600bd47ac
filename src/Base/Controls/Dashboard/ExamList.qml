import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design
import App.Labels
import App.Scrollers

/// The exams in a card. Its columns give it their captions, and each row what it shows.
Skin {
    id: skin
    property alias btnInfo: info
    default property list<ExamColumn> columns
    property alias dataGroup: exams
    property ExamState hostComponent
    property alias iconSource: title.iconSource
    /// Behind the button that opens an exam again: the scroll bar has its place there.
    property real reviewMargin: Guide.phone ? Guide.space3 : Guide.space5
    property real reviewWidth: Guide.target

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
        accessibleName: Texts.get("MessageBox.Information") + ", " + title.title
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
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top

            Repeater {
                model: skin.columns

                Item {
                    id: caption
                    required property ExamColumn modelData

                    height: parent?.height ?? 0
                    width: modelData.width

                    ShrinkingLabel {
                        anchors.fill: parent
                        anchors.leftMargin: caption.modelData.startMargin
                        anchors.rightMargin: caption.modelData.endMargin
                        color: Theme.color.tileFontColor
                        font.bold: true
                        font.pixelSize: Guide.captionText
                        horizontalAlignment: caption.modelData.alignment
                        maxDisplayedLines: 1
                        text: caption.modelData.title
                    }
                }
            }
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
