import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PracticalModules
import App.QuestionBars
import App.Statistics

/// What stands behind the films: how far the student is, and the way into the next film.
Skin {
    id: skin
    property alias btnPlay: play
    property PracticalPackageView hostComponent
    property alias toolBar: aids

    implicitHeight: 446
    implicitWidth: 1024

    Card {
        anchors.fill: parent
        flat: Guide.phone
    }
    TitleRow {
        id: head
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconVideo"
        title: Texts.get("InteractiveElementMenu.PracticalPackages")

        Repeater {
            model: skin.hostComponent.results

            ResultMark {
                required property string modelData
                result: modelData
            }
        }
        InfoButton {
            accessibleName: Texts.get("MessageBox.Information")
            onClicked: skin.hostComponent.explainResults()
        }
    }
    Column {
        anchors.centerIn: parent
        spacing: Guide.space6
        width: Math.min(parent.width - 2 * Guide.cardPadding, Guide.phone ? 640 : 480)

        Label {
            color: Theme.color.tileDarkFontColor
            font.pixelSize: Guide.headingText
            horizontalAlignment: Text.AlignHCenter
            text: Texts.get("PracticalPackage.Film")
            width: parent.width
            wrapMode: Text.Wrap
        }
        ContinueDefaultButton {
            id: play
            anchors.horizontalCenter: parent.horizontalCenter
            iconSource: "iconPlay"
            label: Texts.get("Question.StartVideo")
        }
    }
    QuestionToolBar {
        id: aids
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
    }
}
