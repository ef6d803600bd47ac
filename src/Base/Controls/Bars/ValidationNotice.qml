import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Labels

/// The content of a bar that tells why a log-in did not work: a red frame around the text.
Item {
    id: notice
    property alias btnAction: action
    property alias iconMask: icon
    required property ValidationNotificationBar bar
    required property bool hasInfo
    /// A sign on red ground stands before the text.
    property bool hasIcon: false

    anchors.fill: parent
    implicitHeight: Math.max(Guide.phone ? 72 : 52, label.implicitHeight + 2 * Guide.space2)
    implicitWidth: sign.width + label.implicitWidth + 2 * Guide.space4 + (notice.hasInfo ? action.width : 0)

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.feedbackWrongFill
        border.width: Guide.strongLine
        color: Qt.tint("white", Qt.alpha(Theme.color.feedbackWrongFill, 0.06))
        radius: Guide.controlCorner
    }
    FillRectangle {
        id: sign
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        fill: Theme.color.feedbackWrongFill
        radius: Guide.controlCorner
        squareEnd: true
        visible: notice.hasIcon
        width: notice.hasIcon ? Guide.target : 0

        SWFSymbol {
            id: icon
            anchors.centerIn: parent
            fill: "white"
            height: Guide.icon
            scale: notice.bar.iconScale
            source: "iconCallSign"
            width: height
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: sign.right
        anchors.leftMargin: Guide.space4
        anchors.right: notice.hasInfo ? action.left : parent.right
        anchors.rightMargin: notice.hasInfo ? Guide.space1 : Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: Guide.labelText
        text: notice.bar.text
    }
    RedInfoButton {
        id: action
        accessibleName: Texts.get("MessageBox.Information")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.verticalCenter: parent.verticalCenter
        shown: notice.hasInfo
    }
}
