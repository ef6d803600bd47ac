import QtQuick
import Varn.Components
import App.Dashboard
import App.Design
import App.PracticeStatus

/// Below the counts, the topic that they are narrowed down to can be chosen.
QuestionShares {
    id: skin
    iconSource: "dashboardQuestionStatistic"
    implicitHeight: 318
    implicitWidth: 420

    HDividingRule {
        id: line
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: skin.rows.bottom
        anchors.topMargin: Guide.space1
    }
    FlashCardFilter {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: line.bottom
    }
}
