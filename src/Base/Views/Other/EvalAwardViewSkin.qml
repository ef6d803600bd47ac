import QtQuick
import Varn.Components
import App.Design
import App.Eval
import App.Labels

/// A cup above the thanks.
Skin {
    id: skin
    property alias decoImage: decoImage
    property EvalAwardView hostComponent

    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 1064

    // The viewer leaves no room at the sides.
    Item {
        anchors.fill: parent
        anchors.leftMargin: Guide.phone ? 0 : Guide.margin
        anchors.rightMargin: anchors.leftMargin

        Card {
            id: card
            anchors.fill: parent
            flat: Guide.phone
        }
        FailsafeImage {
            id: decoImage
            anchors.fill: parent
            crop: true
            radius: card.radius
        }
        TitleRow {
            id: titleRow
            anchors.left: parent.left
            anchors.right: parent.right
            iconSource: "iconEval"
            title: Texts.get("EvalStatus.Title")
        }
        Rectangle {
            id: statusFeedback
            anchors.bottom: awardViewGroup.top
            anchors.bottomMargin: Guide.space4
            anchors.horizontalCenter: parent.horizontalCenter
            color: Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
            height: Guide.phone ? 290 : 240
            radius: height / 2
            width: height

            SWFSymbol {
                anchors.centerIn: parent
                height: 0.88 * parent.height
                source: "evalAward"
            }
        }
        Column {
            id: awardViewGroup
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.phone ? 76 : 60
            anchors.horizontalCenter: parent.horizontalCenter
            width: parent.width - 4 * Guide.cardPadding

            ShrinkingLabel {
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.figureText
                height: implicitHeight // Arabic lines are higher
                horizontalAlignment: Text.AlignHCenter
                maxDisplayedLines: 1
                text: Texts.get("EvalAward.Title")
                width: parent.width
            }
            ShrinkingLabel {
                height: Math.max(Guide.phone ? 48 : 30, implicitHeight)
                horizontalAlignment: Text.AlignHCenter
                maxDisplayedLines: 2
                text: Texts.get("EvalAward.Subtitle")
                width: parent.width
            }
        }
    }
}
