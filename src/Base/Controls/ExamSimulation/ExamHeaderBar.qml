import QtQuick
import Varn.Components
import App.Exam

/// The strip above an exam: what the skins put at its start, and at its end the answered questions and the time.
Skin {
    id: skin
    property ExamSimulationHeaderBar hostComponent
    property alias lblAnsweredQuestionsHeader: answeredHeader
    property alias lblTime: time
    property alias lblTimeHeader: timeHeader
    property alias pbQuestionsDone: done

    // Of the captions and of the bar below one of them
    property real barBottom: 12
    property real barHeight: 16
    property real barScale: 1
    property real captionSize: Guide.captionText
    /// What stands at the start, and at the end.
    default property alias details: details.data
    property alias progress: progress

    skinStates: "ExamMode ReviewMode"
    implicitHeight: Guide.headerHeight
    implicitWidth: 960

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill

        Rectangle {
            anchors.bottom: parent.bottom
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
            width: parent.width
        }
    }
    Row {
        id: details
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4
    }
    Row {
        id: progress
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4

        Item {
            height: parent.height
            width: Math.max(answeredHeader.implicitWidth, done.width * done.scale)

            HeaderCaption {
                id: answeredHeader
                anchors.bottom: done.top
                anchors.bottomMargin: 3 + done.height * (done.scale - 1)
                font.pixelSize: skin.captionSize
                text: Texts.get("Result.QuestionCount")
            }
            TextProgressbar {
                id: done
                anchors.bottom: parent.bottom
                anchors.bottomMargin: skin.barBottom
                height: skin.barHeight
                scale: skin.barScale
                transformOrigin: Item.BottomLeft
            }
        }
        HeaderLine { visible: skin.hostComponent.hasTimeLimit }
        SWFSymbol {
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeFill
            height: Guide.icon
            source: "symbolClock"
            visible: skin.hostComponent.hasTimeLimit
            width: height
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            // Arabic letters reach deep towards the line.
            anchors.verticalCenterOffset: Texts.rightToLeft ? -Guide.space1 - 1 : -2
            visible: skin.hostComponent.hasTimeLimit

            HeaderCaption {
                id: timeHeader
                font.pixelSize: skin.captionSize
                text: Texts.get("Exam.Time")
            }
            HeaderValue { id: time }
        }
    }
}
