import QtQuick
import Varn.Components
import App.Labels

Skin {
    property ReachableText hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: label.implicitHeight
    implicitWidth: 400

    ShrinkingRichText {
        id: label
        anchors.fill: parent
    }
}
