import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.News

/// A card with the article's picture, when and where it appeared, its title and how it begins.
Skin {
    id: skin
    property alias decoImage: picture
    property NewsItemRenderer hostComponent
    property alias labelDisplay: title
    readonly property color quietColor: on.normal ? Theme.color.tileFontColor : Theme.color.tileDarkFontColor

    skinStates: "normal hovered down"
    cornerRadius: Guide.cardCorner
    implicitHeight: Guide.phone ? 188 : 136
    implicitWidth: Guide.phone ? 936 : 1024

    Card { anchors.fill: parent }
    Rectangle {
        id: plate
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.phone ? Guide.space4 : Guide.space3
        anchors.top: parent.top
        color: Theme.color.questionBackgroundFill
        radius: Guide.controlCorner
        width: Guide.phone ? 216 : 168

        FailsafeImage {
            id: picture
            anchors.fill: parent
            crop: true
            radius: plate.radius
        }
    }
    Column {
        anchors.left: plate.right
        anchors.leftMargin: Guide.phone ? Guide.space5 : Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: plate.top
        spacing: Guide.phone ? 0 : Guide.space1

        Row {
            height: badge.implicitHeight
            spacing: Guide.phone ? Guide.space4 : Guide.space3
            width: parent.width // else it begins on the same side in all languages

            Badge {
                id: badge
                label: Texts.get("Documents.New")
                visible: skin.hostComponent.isNew
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                color: skin.quietColor
                font.pixelSize: Guide.labelText
                text: skin.hostComponent.date
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                color: skin.quietColor
                font.pixelSize: Guide.labelText
                text: skin.hostComponent.category === "BUS" ? Texts.get("News.Bus") : Texts.get("News.Truck")
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                color: skin.quietColor
                font.pixelSize: Guide.labelText
                text: skin.hostComponent.magazine
            }
        }
        ShrinkingLabel {
            id: title
            color: skin.on.normal ? Theme.color.tileHeaderFontColor
                 : skin.on.hovered ? Theme.color.themeFill_Over : Theme.color.themeFill_Down
            font.bold: true
            font.pixelSize: Guide.titleText
            maxDisplayedLines: Guide.phone ? 2 : 1
            width: parent.width
        }
        Label {
            elide: Text.ElideRight
            // The article need not be in the script of the student's language.
            lineHeight: font.pixelSize * 1.3
            lineHeightMode: Text.FixedHeight
            maximumLineCount: title.lineCount > 1 ? 1 : 2
            text: skin.hostComponent.contentPlainText
            width: parent.width
            wrapMode: Text.Wrap
        }
    }
}
