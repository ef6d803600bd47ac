import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.QuestionBars
import App.Scrollers
import App.Voting

/// A picture at the start, and beside it what there is to do: enter the code, wait, or answer a question.
Skin {
    id: skin
    property alias answerArea: area
    property alias btnLogin: login
    property alias btnSendVote: send
    property alias btnZoomImage: zoom
    property alias fadeImage: fade
    property alias fctMultipleChoice: multipleChoice
    property alias fctNumeric: numeric
    property alias fctSingleChoice: singleChoice
    property alias fctSort: sort
    property alias fctText: text
    property ClientVotingView hostComponent
    property alias imageDisplay: picture
    property alias imageSolutionDisplay: solution
    readonly property real pictureWidth: Guide.phone ? 412 : 352
    property alias questionDisplay: question
    property alias statusDisplay: status
    property alias tiLoginCode: code
    property alias timerDisplay: timer

    beginning: on.question ? area : null
    skinStates: "login loading question"
    implicitHeight: 570
    implicitWidth: 960

    PhoneSized {
        host: skin.hostComponent

        Card {
            id: card
            anchors.fill: parent
            flat: Guide.phone

            FailsafeImage {
                id: scene
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.margins: Guide.cardPadding
                anchors.top: parent.top
                crop: true
                radius: Guide.controlCorner
                source: "qrc:/voting/voting-scene.svg"
                visible: !skin.on.question
                width: skin.pictureWidth
            }
            Item {
                id: side
                anchors.bottom: parent.bottom
                anchors.left: scene.right
                anchors.leftMargin: Guide.phone ? Guide.cardPadding : 64
                anchors.right: parent.right
                anchors.rightMargin: Guide.phone ? Guide.cardPadding : 64
                anchors.top: parent.top

                Column {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    anchors.verticalCenter: parent.verticalCenter
                    anchors.verticalCenterOffset: -parent.height / 10 // a device's keyboard covers the lower part
                    spacing: Guide.space4
                    visible: skin.on.login

                    Label {
                        font.pixelSize: Guide.headingText
                        text: Texts.get("Voting.LoginHintWithBlendedLearning")
                        width: parent.width
                        wrapMode: Text.Wrap
                    }
                    TextField {
                        id: code
                        accessibleName: Texts.get("Voting.LoginHintWithBlendedLearning")
                        inputMethodHints: Qt.ImhUppercaseOnly | Qt.ImhNoPredictiveText
                        skinClass: "LoginCodeSkin"
                        width: parent.width
                    }
                    ContinueDefaultButton {
                        id: login
                        label: Texts.get("Command.StartVoting")
                        width: parent.width
                    }
                    Label {
                        color: Theme.color.tileFontColor
                        font.pixelSize: Guide.labelText
                        text: Texts.get("Voting.LoginHint2")
                        width: parent.width
                        wrapMode: Text.Wrap
                    }
                }
                Column {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: Guide.space7
                    visible: skin.on.loading

                    LoadingAnimation {
                        anchors.horizontalCenter: parent.horizontalCenter
                        fill: Theme.color.themeFill
                        iconScale: 1.2
                    }
                    Label {
                        id: status
                        font.bold: true
                        font.pixelSize: Guide.headingText
                        horizontalAlignment: Text.AlignHCenter
                        width: parent.width
                        wrapMode: Text.Wrap
                    }
                }
            }
            Item {
                anchors.fill: parent
                anchors.margins: Guide.cardPadding
                visible: skin.on.question

                Scroller {
                    id: questionArea
                    anchors.left: parent.left
                    anchors.right: clock.left
                    anchors.rightMargin: Guide.space4
                    anchors.top: parent.top
                    // The rest is for the answers.
                    height: Math.min(question.height, parent.height * 0.45)

                    Label {
                        id: question
                        color: Theme.color.questionFontColor
                        font.bold: true
                        font.pixelSize: Guide.titleText
                        rightPadding: Guide.space3 // for the scroll bar
                        wrapMode: Text.Wrap
                        onTextChanged: questionArea.contentY = 0
                    }
                }
                Row {
                    id: clock
                    anchors.right: parent.right
                    anchors.top: parent.top
                    spacing: Guide.space2

                    SWFSymbol {
                        anchors.verticalCenter: parent.verticalCenter
                        fill: Theme.color.themeFill
                        height: Guide.icon
                        source: "iconTestNow"
                        width: height
                    }
                    Label {
                        id: timer
                        color: Theme.color.themeFill
                        font.bold: true
                        font.pixelSize: Guide.figureText
                    }
                }
                Item {
                    id: imageArea
                    anchors.left: parent.left
                    anchors.top: area.top
                    height: Math.min(width * 3 / 4, area.height)
                    visible: zoom.enabled // also while the picture is on its way
                    width: skin.pictureWidth

                    FailsafeImage {
                        id: solution
                        anchors.fill: parent
                        radius: Guide.controlCorner
                    }
                    FailsafeImage {
                        id: picture
                        anchors.fill: parent
                        radius: Guide.controlCorner
                    }
                    TapHandler { onTapped: skin.hostComponent.zoomImage() }
                }
                Item {
                    id: area
                    anchors.bottom: controls.top
                    anchors.bottomMargin: Guide.space3
                    anchors.left: imageArea.visible ? imageArea.right : parent.left
                    anchors.leftMargin: imageArea.visible ? Guide.space4 : 0
                    anchors.right: parent.right
                    anchors.top: questionArea.height > clock.height ? questionArea.bottom : clock.bottom
                    anchors.topMargin: Guide.space3
                }
                Item {
                    id: controls
                    anchors.bottom: parent.bottom
                    anchors.left: parent.left
                    anchors.right: parent.right
                    height: send.height

                    Rectangle {
                        anchors.fill: zoom
                        color: Theme.color.toolButtonBackgroundFill
                        radius: Guide.controlCorner
                        visible: zoom.enabled
                    }
                    ToolButton {
                        id: zoom
                        anchors.left: parent.left
                        anchors.top: parent.top
                        height: parent.height
                        iconSource: "iconZoom"
                        label: Texts.get("ToolBar.Zoom")
                        shown: enabled
                        width: Guide.phone ? 112 : 90
                    }
                    ContinueDefaultButton {
                        id: send
                        anchors.right: parent.right
                        iconSource: "iconSendMail"
                        label: Texts.get("Command.Submit")
                        width: Guide.phone ? 320 : 256
                    }
                }
            }
        }
    }
    SequentialAnimation {
        id: fade
        property int startDelay: 0

        PauseAnimation { duration: fade.startDelay }
        NumberAnimation {
            duration: 1000
            property: "opacity"
            target: picture
            to: 0
        }
    }
    Component {
        id: multipleChoice
        MultipleChoiceAnswerArea { anchors.fill: parent }
    }
    Component {
        id: singleChoice
        SingleChoiceAnswerArea { anchors.fill: parent }
    }
    Component {
        id: sort
        SortAnswerArea { anchors.fill: parent }
    }
    Component {
        id: text
        TextAnswerArea { anchors.fill: parent }
    }
    Component {
        id: numeric
        NumericAnswerArea { anchors.fill: parent }
    }
}
