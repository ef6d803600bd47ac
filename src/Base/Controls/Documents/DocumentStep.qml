import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Statistics

/// A picture with a tick on it once the step is done; beside it how far the step is, below it what can be done.
Skin {
    id: skin
    property alias btnChange: change
    property alias btnInfo: info
    property alias btnMark: mark
    property alias decoImage: picture
    property alias feedbackSymbol: tick
    property alias lblFeedback: feedback
    property alias lblSubText: state
    property alias markLabel: mark.label
    property alias title: title.text

    implicitHeight: Math.max(Guide.phone ? 204 : 153, texts.height + controls.height + 3 * Guide.space3)
    implicitWidth: Guide.phone ? 372 : 279

    QuietBox { anchors.fill: parent }
    FailsafeImage {
        id: picture
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.top: parent.top
        crop: true
        height: Guide.phone ? 88 : 66
        radius: Guide.controlCorner
        width: Guide.phone ? 104 : 78
    }
    Rectangle {
        id: tick
        anchors.bottom: picture.bottom
        anchors.bottomMargin: -Guide.space2
        anchors.right: picture.right
        anchors.rightMargin: -Guide.space1
        color: Theme.color.tileHeaderBackgroundFill
        height: done.height + Guide.space1
        radius: height / 2
        width: height

        ResultMark {
            id: done
            anchors.centerIn: parent
            result: "correct"
            spoken: feedback.visible ? "" : Texts.get("Access.Done")
        }
    }
    Column {
        id: texts
        anchors.left: picture.right
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top

        ShrinkingLabel {
            id: title
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.phone ? Guide.bodyText : Guide.headingText
            width: parent.width
        }
        Label {
            id: state
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            width: parent.width
            wrapMode: Text.Wrap
        }
    }
    Item {
        id: controls
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.right: parent.right
        height: Guide.target

        Label {
            id: feedback
            anchors.left: parent.left
            anchors.right: change.left
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            text: Texts.get("EvalStatus.Finished")
            visible: false
        }
        InfoButton {
            id: info
            accessibleName: title.text
            anchors.left: parent.left
        }
        IconButton {
            id: mark
            anchors.right: parent.right
            iconSource: "iconCorrect"
            skinClass: "PanelButtonSkin"
            width: Math.min(implicitWidth, parent.width - info.width - Guide.space2)
        }
        IconButton {
            id: change
            anchors.right: parent.right
            iconSource: "iconRegisterLogin"
            label: Texts.get("Documents.Change")
            skinClass: "PanelButtonSkin"
            width: Math.min(implicitWidth, parent.width)
        }
    }
}
