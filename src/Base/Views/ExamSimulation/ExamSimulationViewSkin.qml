import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// The question of an exam of the base edition on tablets, with its commands in words.
ExamTabletScreen {
    id: skin
    property alias btnLanguage: language
    property alias btnReference: reference
    property alias cntRemainingTasks: remaining
    property alias lblRemainingTasks: remaining.label

    // The result needs the room of the words.
    function words(key) { return on.answeredStates ? "" : Texts.get(key) }

    answersBottom: commandRow.y - Guide.targetGap
    btnMark.height: Guide.commandHeight
    btnMark.label: words(btnMark.selected ? "RORU.RemoveQuestionMark" : "Exam.SymbolMarkQuestion")
    btnMark.skinClass: "LabelledCommandButtonSkin"
    btnNext.height: Guide.commandHeight
    btnNext.label: words("Command.Next")
    btnNext.skinClass: "LabelledDefaultButtonSkin"
    btnPrev.shown: false
    card.anchors.bottomMargin: Guide.menuBarHeight + index.height + 2 * Guide.targetGap
    hasHints: true
    // Below three lines of the question
    keyPlate.anchors.bottomMargin: Guide.commandHeight + Guide.targetGap
    keyPlate.height: 194
    numbers.questions: null
    numbers.shown: false
    resultPanel.anchors.leftMargin: reference.shown ? reference.width + Guide.space2 : 0

    InfoBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    IconButton {
        id: reference
        anchors.bottom: parent?.bottom
        anchors.left: parent?.left
        height: Guide.commandHeight
        iconSource: "iconCar"
        label: Texts.get("Exam.ReferenceVehicle")
        parent: skin.column
        shown: !skin.on.answeredStates
        skinClass: "LabelledCommandButtonSkin"
    }
    IndexBar {
        id: index
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.menuBarHeight + Guide.targetGap
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        questions: skin.hostComponent.questions
    }
    RemainingTasks {
        id: remaining
        anchors.right: index.right
        anchors.top: index.top
    }
    CustomIconButton {
        id: language
        anchors.left: parent?.left
        anchors.leftMargin: Guide.space1
        anchors.verticalCenter: parent?.verticalCenter
        height: Guide.target
        hideBorder: true
        iconColor: Theme.color.themeFill
        iconSource: "roruLanguage"
        parent: skin.bar
    }
}
