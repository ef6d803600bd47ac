import QtQuick
import Varn.Components
import App.QuestionBars

/// The number in the middle, or at the top while no more than that is in sight.
Skin {
    id: skin
    property alias canvas: canvas
    property QuestionIndexSmartphoneItemRenderer hostComponent
    property alias labelDisplay: label
    readonly property bool preview: hostComponent.preview

    skinStates: "normal hovered down:current selected:current"
    implicitHeight: 97
    implicitWidth: 80

    RowCanvas {
        id: canvas
        anchors.fill: parent
    }
    Label {
        id: label
        anchors.horizontalCenter: parent.horizontalCenter
        color: skin.preview && skin.hostComponent.shownAsRight ? Theme.color.tileDarkFontColor
             : skin.preview && skin.hostComponent.answered ? "white"
             : skin.on.current ? Theme.color.questionIndexFontColor_Down : Theme.color.questionIndexFontColor
        font.bold: skin.preview && skin.on.current
        font.pixelSize: !skin.preview ? 34 : skin.on.current ? 22 : 19
        height: skin.preview ? 20 : skin.height
    }
}
