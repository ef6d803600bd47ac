import QtQuick
import Varn.Components
import App.PracticalModules

/// The picture with the title below it; on phones the title stands beside it.
Skin {
    id: skin
    property ExerciseItemRenderer hostComponent
    property alias imgPicture: picture
    property alias labelDisplay: title

    skinStates: "normal hovered down selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? ground.height : ground.height + Guide.space1 + words.height
    implicitWidth: Guide.phone ? 460 : 240

    Rectangle {
        id: ground
        anchors.left: parent.left
        color: Theme.color.questionBackgroundFill
        height: 112
        radius: skin.cornerRadius
        width: Guide.phone ? 160 : parent.width

        FailsafeImage {
            id: picture
            anchors.fill: parent
            crop: true
            radius: skin.cornerRadius
        }
        Rectangle {
            anchors.fill: parent
            border.color: Theme.color.themeFill
            border.width: skin.on.down ? 2 * Guide.strongLine : Guide.strongLine
            color: "transparent"
            radius: skin.cornerRadius
            visible: !skin.on.normal
        }
        Rectangle { // all was reached
            anchors.margins: Guide.space1
            anchors.right: parent.right
            anchors.top: parent.top
            border.color: "white"
            border.width: Guide.strongLine
            color: Theme.color.feedbackCorrectFill
            height: width
            radius: width / 2
            visible: skin.hostComponent.isComplete
            width: Guide.phone ? 48 : 32

            SWFSymbol {
                anchors.centerIn: parent
                fill: Theme.color.tileDarkFontColor
                height: parent.height * 0.7
                source: "iconCorrect"
                width: height
            }
        }
        Rectangle { // comes next
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.space1
            border.color: "white"
            border.width: Guide.strongLine
            color: Theme.color.themeFill
            height: width
            radius: width / 2
            visible: skin.hostComponent.isNext
            width: Guide.phone ? 60 : 50

            SWFSymbol {
                anchors.centerIn: parent
                fill: Theme.color.themeIconFill
                height: parent.height * 0.7
                source: "iconPlay"
                width: height
            }
        }
    }
    Column {
        id: words
        anchors.left: Guide.phone ? ground.right : parent.left
        anchors.leftMargin: Guide.phone ? Guide.space4 : 0
        anchors.right: parent.right
        anchors.top: Guide.phone ? undefined : ground.bottom
        anchors.topMargin: Guide.space1
        anchors.verticalCenter: Guide.phone ? ground.verticalCenter : undefined

        Label {
            id: title
            color: Theme.color.tileHeaderFontColor
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: Guide.phone ? 24 : Guide.bodyText
            maximumLineCount: Guide.phone ? 2 : 1
            width: parent.width
            wrapMode: Guide.phone ? Text.Wrap : Text.NoWrap
        }
        Label {
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.phone ? Guide.captionText : Guide.labelText
            text: skin.hostComponent.info
            width: parent.width
        }
    }
}
