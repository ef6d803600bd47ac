import QtQuick
import Varn.Components
import App.Buttons

/// The languages with their flags. Up to four share one row.
Rectangle {
    id: choice
    property alias btnBack: back
    property alias grpLanguage: grid
    property Component fctLanguageButton: Component {
        LanguageButton {
            height: choice.isFew ? (Guide.phone ? 330 : 250) : (Guide.phone ? 158 : 122) // qmllint disable unqualified
            width: (grid.width - (grid.columns - 1) * grid.spacing) / grid.columns // qmllint disable unqualified
        }
    }
    required property int count
    readonly property bool isFew: count <= 4
    readonly property real margin: Guide.phone ? Guide.margin : Guide.space6

    anchors.fill: parent
    // On tablets the screen stands in a card.
    color: Guide.phone ? Theme.color.tileHeaderBackgroundFill : "transparent"

    Label {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: choice.margin
        anchors.right: back.left
        anchors.top: parent.top
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.headingText
        height: Guide.phone ? 64 : 58
        text: Texts.get("LanguageSelect.Title")
    }
    TouchButton {
        id: back
        anchors.right: parent.right
        anchors.rightMargin: choice.margin
        anchors.verticalCenter: title.verticalCenter
        height: Guide.target
        label: Texts.get("Command.Back")
        shown: false
    }
    Grid {
        id: grid
        anchors.left: parent.left
        anchors.leftMargin: choice.margin
        anchors.right: parent.right
        anchors.rightMargin: choice.margin
        anchors.top: title.bottom
        columns: choice.isFew ? choice.count : Guide.phone ? 5 : 7
        spacing: Guide.space2
    }
}
