import QtQuick
import Varn.Components
import App.TextInputs

/// The answer to an open question, and a comment.
InputSkin {
    id: skin
    property TextArea hostComponent
    property alias promptDisplay: body.promptDisplay
    property alias scroller: body.scroller
    property alias textDisplay: body.textDisplay
    /// Only where the student types now is there a blue frame. On phones, a comment never has one.
    readonly property bool isGray: !hostComponent.activeFocus || (Guide.phone && hostComponent instanceof FeedbackTextArea)
    /// What stands there is finished.
    readonly property bool isQuiet: !hostComponent.editable

    cornerRadius: body.radius
    implicitHeight: body.implicitHeight
    implicitWidth: body.implicitWidth

    AreaBody {
        id: body
        anchors.fill: parent
        border.color: skin.isQuiet ? ground
                    : skin.isGray ? Theme.color.buttonBorderFill : Theme.color.openquestionTextAreaBorderColor
        ground: skin.isQuiet ? Theme.color.questionBackgroundFill : Theme.color.openquestionTextAreaBackgroundColor
        innerBorder: skin.isQuiet ? ground
                   : skin.isGray ? Theme.color.toolButtonIconFill : Theme.color.openquestionTextAreaInnerBorderColor
        input: skin.hostComponent
        line: Guide.phone ? 4 : 2
        padding: Guide.phone ? 16 : 10
    }
}
