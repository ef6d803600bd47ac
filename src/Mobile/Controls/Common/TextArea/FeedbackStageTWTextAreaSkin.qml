import QtQuick
import Varn.Components
import App.TextInputs

/// A comment on phones, in a grey frame.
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
        border.color: Theme.color.buttonBorderFill
        ground: Theme.color.openquestionTextAreaBackgroundColor
        innerBorder: Theme.color.toolButtonIconFill
        input: skin.hostComponent
        line: Guide.phone ? 4 : 2
        padding: 16
    }
}
