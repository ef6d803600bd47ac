import QtQuick
import Varn.Components
import App.TextInputs

/// The answer to an open question.
InputSkin {
    id: skin
    property TextArea hostComponent
    property alias promptDisplay: body.promptDisplay
    property alias scroller: body.scroller
    property alias textDisplay: body.textDisplay

    cornerRadius: body.radius
    implicitHeight: body.implicitHeight
    implicitWidth: body.implicitWidth

    AreaBody {
        id: body
        anchors.fill: parent
        border.color: Theme.color.openquestionTextAreaBorderColor
        ground: Theme.color.openquestionTextAreaBackgroundColor
        innerBorder: Theme.color.openquestionTextAreaInnerBorderColor
        input: skin.hostComponent
        line: 1
        padding: Guide.space3
    }
}
