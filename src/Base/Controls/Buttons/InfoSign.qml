import QtQuick
import Varn.Components

/// The disc with the letter of all info buttons. It gets a ring under the pointer and grows when it is pressed.
Item {
    id: sign
    required property Skin button
    required property color discFill
    required property color letterFill

    anchors.fill: parent
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.centerIn: parent
        border.color: sign.discFill
        border.width: sign.button.on.over ? Guide.strongLine : 0
        color: sign.button.on.down ? sign.discFill : "transparent"
        height: Guide.icon + Guide.space1
        radius: height / 2
        width: height
    }
    Rectangle {
        anchors.centerIn: parent
        color: sign.letterFill
        height: Guide.icon * 0.7 // covers the letter, which is a hole in the symbol
        radius: height / 2
        width: height
    }
    SWFSymbol {
        anchors.centerIn: parent
        fill: sign.discFill
        height: Guide.icon
        source: "symbolInfo"
    }
}
