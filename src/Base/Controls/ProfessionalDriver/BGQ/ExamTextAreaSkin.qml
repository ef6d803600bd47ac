import Varn.Components
import App.TextInputs

/// The student's answer after the exam: a quiet box whose text scrolls.
InputSkin {
    id: skin
    property TextArea hostComponent
    property alias promptDisplay: body.promptDisplay
    property alias scroller: body.scroller
    property alias textDisplay: body.textDisplay

    cornerRadius: body.radius
    implicitHeight: body.implicitHeight
    implicitWidth: body.implicitWidth
    opacity: on.disabledStates ? 0.5 : 1

    AreaBody {
        id: body
        anchors.fill: parent
        border.color: ground
        ground: Theme.color.questionBackgroundFill
        innerBorder: ground
        input: skin.hostComponent
        line: 1
        // The scroll bar stands beside the text.
        scroller.anchors.leftMargin: 0
        scroller.anchors.rightMargin: 0
        scroller.sideMargin: padding
    }
}
