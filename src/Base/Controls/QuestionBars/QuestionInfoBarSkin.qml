import QtQuick
import Varn.Components
import App.QuestionBars

/// The position large, beside it what else is to know of the question.
Skin {
    id: skin
    property QuestionInfoBar hostComponent
    property alias lblClassInfo: classInfo
    property alias lblOfficialQuestionNumber: number
    property alias lblPoints: points
    property alias lblPosition: position

    implicitHeight: Math.max(position.implicitHeight, details.implicitHeight)
    implicitWidth: details.implicitWidth + Guide.space4 + position.implicitWidth

    Column {
        id: details
        anchors.left: parent.left
        anchors.right: position.left
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter

        Label {
            id: points
            anchors.right: parent.right
            font.pixelSize: Guide.labelText
            height: 1.3 * Guide.labelText // in every script: the header is no higher
        }
        // Labels of their own, or right-to-left languages would mix them up.
        Row {
            anchors.right: parent.right
            height: 1.3 * Guide.captionText
            spacing: Guide.space1

            Label {
                id: classInfo
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.captionText
                height: parent.height
                visible: text !== ""
            }
            Label {
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.captionText
                height: parent.height
                text: "·"
                visible: classInfo.visible
            }
            Label {
                id: number
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.captionText
                height: parent.height
            }
        }
    }
    Label {
        id: position
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
    }
}
