import Varn.Components
import App.Exam

/// One picture for each state of the question, beside what a tap does.
PushSkin {
    id: skin
    property StateButton hostComponent
    property alias iconMask: face.icon
    property alias labelDisplay: face.label

    readonly property string picture: {
        const button = hostComponent;
        if (!button.answered)
            return button.isMarked ? "question_markedNotAnswered" : "question_answeredNot";
        if (button.isMarked)
            return "question_markedAnswered";
        return button.isExamRunning ? "question_answered" : button.correct ? "question_correct" : "question_wrong";
    }

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.phone ? 200 : 170

    LabelledExamFace {
        id: face
        icon.source: skin.on.down || skin.on.over ? skin.picture + "_over" : skin.picture
        isDown: skin.on.down
        isOver: skin.on.over
    }
}
