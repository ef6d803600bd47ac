import QtQuick
import Varn.Components
import App.TextInputs

/// Every multi-line input of phones and tablets that has no look of its own.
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
        input: skin.hostComponent
    }
}
