import QtQuick
import Varn.Components

/// What the skins of the keys have in common: a label and an icon, one of which is empty.
PushSkin {
    id: key
    property alias iconDisplay: icon
    property alias labelDisplay: label
    property alias fontSize: label.font.pixelSize
    property color contentColor
    property color iconColor: contentColor
    property bool leftAligned: false

    implicitHeight: 32
    implicitWidth: 48
    opacity: on.disabled ? 0.5 : 1

    Label {
        id: label
        anchors.fill: parent
        anchors.leftMargin: 5
        anchors.rightMargin: 5
        color: key.contentColor
        font.bold: true
        fontSizeMode: Text.Fit
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: 10
    }
    SWFSymbol {
        id: icon
        anchors.verticalCenter: parent.verticalCenter
        fill: key.iconColor
        height: Math.min(Guide.icon, key.height - 10)
        x: key.leftAligned ? 10 : (key.width - width) / 2
    }
}
