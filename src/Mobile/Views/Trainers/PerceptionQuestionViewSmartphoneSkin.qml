import QtQuick
import Varn.Components
import App.QuestionBars
import App.Trainers

/// The picture fills the screen while the student looks at it.
PerceptionScreen {
    id: skin

    Rectangle {
        id: perceptiveQuestionImage
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        enabled: skin.isLooking // taps are not for what fades away
        opacity: skin.isLooking ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 180; easing.type: Easing.OutCubic } }

        VariationBar {
            accessibleName: Texts.get("Access.Picture")
            anchors.centerIn: parent
            height: 546
            questions: skin.hostComponent.questions
            width: 728
        }
    }
}
