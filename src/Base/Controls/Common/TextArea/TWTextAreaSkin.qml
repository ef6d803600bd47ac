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
    /// On phones, a comment stands in a grey frame.
    readonly property bool isGray: Guide.phone && hostComponent instanceof FeedbackTextArea

    cornerRadius: body.radius
    implicitHeight: body.implicitHeight
    implicitWidth: body.implicitWidth

    AreaBody {
        id: body
        anchors.fill: parent
        border.color: skin.isGray ? Theme.color.buttonBorderFill : Theme.color.openquestionTextAreaBorderColor
        ground: Theme.color.openquestionTextAreaBackgroundColor
        innerBorder: skin.isGray ? Theme.color.toolButtonIconFill
                                 : Theme.color.openquestionTextAreaInnerBorderColor
        input: skin.hostComponent
        line: Guide.phone ? 4 : 2
        padding: Guide.phone ? 16 : 10
    }
}
