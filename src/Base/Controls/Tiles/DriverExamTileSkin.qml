import QtQuick
import Varn.Components
import App.Buttons
import App.Menus

/// A large tile with the way to the exams that were taken below the text.
TrainingTileSkin {
    id: skin
    property alias statisticButton: progress

    panel: progress

    DashboardButton {
        id: progress
        accessibleName: Texts.get("Question.CurrentLearningState")
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        label: Texts.get("Question.CurrentLearningState")
        showExamMenuFirst: true
    }
}
