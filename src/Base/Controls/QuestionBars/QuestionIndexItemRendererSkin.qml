import QtQuick
import Varn.Components
import App.QuestionBars

/// The number on the ground that its row draws.
Skin {
    id: skin
    property alias canvas: canvas
    property QuestionIndexItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down:current selected:current"
    implicitHeight: 44
    implicitWidth: 40

    RowCanvas {
        id: canvas
        anchors.fill: parent
    }
    Label {
        id: label
        anchors.centerIn: parent
        color: skin.on.current ? Theme.color.questionIndexFontColor_Down
             : skin.on.hovered ? Theme.color.questionIndexFontColor_Over : Theme.color.questionIndexFontColor
    }
}
