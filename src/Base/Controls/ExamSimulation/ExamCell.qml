import QtQuick
import Varn.Components
import App.Exam

/// The number of a question in an exam. White while it is open; an answer fills it. The sign of a mark stands
/// in its upper corner, that of a film in the lower one.
Skin {
    id: skin
    property alias background: ground
    property alias border: frame
    property StateButton hostComponent
    property alias iconMark: mark
    property alias iconVideo: film
    // An exam keeps to itself which answers are right.
    property bool isJudged: hostComponent.isReview
    property alias labelDisplay: number

    readonly property bool isRight: isJudged && hostComponent.correct
    readonly property color ink: hostComponent.answered && !isRight ? "white" : "black"
    readonly property real signSize: Guide.phone ? 24 : 15

    skinStates: "disabled selected down over up"
    implicitHeight: Guide.target
    implicitWidth: Guide.phone ? 80 : 48

    Rectangle {
        id: ground
        anchors.fill: parent
        color: !skin.hostComponent.answered ? "white"
             : !skin.isJudged ? "#379149"
             : skin.isRight ? Theme.color.feedbackCorrectFill : Theme.color.feedbackWrongFill
    }
    // The pointer's and the finger's trace
    Rectangle {
        anchors.fill: parent
        color: "black"
        opacity: skin.on.down ? 0.2 : skin.on.over ? 0.08 : 0
    }
    Rectangle {
        id: frame
        anchors.fill: parent
        antialiasing: true
        border.color: skin.hostComponent.answered ? "white" : "black"
        color: "transparent"
        opacity: skin.on.up ? 1 : 0.6
    }
    Label {
        id: number
        anchors.centerIn: parent
        color: skin.ink
        font.bold: skin.hostComponent.current
        font.pixelSize: skin.hostComponent.current ? Guide.headingText : Guide.bodyText
    }
    SWFSymbol {
        id: mark
        anchors.right: parent.right
        anchors.rightMargin: 1
        anchors.top: parent.top
        fill: skin.ink
        height: skin.signSize
        source: "iconQuestionMark"
        visible: skin.hostComponent.isMarked
        width: height
    }
    SWFSymbol {
        id: film
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 2
        anchors.left: parent.left
        anchors.leftMargin: 3
        fill: skin.ink
        height: 0.8 * skin.signSize
        source: "iconVideo"
        visible: skin.hostComponent.hasVideo
        width: height
    }
}
