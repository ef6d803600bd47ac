import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Labels
import App.Lessons

/// The length of a trip on one page, its times on the other.
Skin {
    id: skin
    property alias btnCancel: frame.backButton
    property alias btnInfoDuration: infoDuration
    property alias btnInfoTime: infoTime
    property alias btnSave: frame.acceptButton
    property alias choiceScrollerDuration: minutes
    property alias durationLblFeedback: durationFeedback
    property alias durationToggleButton: byDuration
    property alias durationView: durationView
    property alias endTimeSelector: end
    property NewDriveBox hostComponent
    property alias startTimeSelector: start
    property alias timeLblFeedback: timeFeedback
    property alias timeToggleButton: byTime
    property alias timeView: timeView

    implicitHeight: 640
    implicitWidth: 960

    component Feedback: ShrinkingLabel {
        color: Theme.color.tileFontColor
        height: Guide.target
        maxDisplayedLines: 2
    }

    LessonBoxFrame {
        id: frame
        host: skin.hostComponent
        iconSource: "iconCar"
        title: skin.hostComponent.title

        Tabs {
            id: tabs
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: Guide.space3

            Tab {
                id: byDuration
                iconSource: "iconTestNow"
                label: Texts.get("TheoryLesson.Duration")
                selected: true
            }
            Tab {
                id: byTime
                iconSource: "symbolClock"
                label: Texts.get("TheoryLesson.Start") + " – " + Texts.get("TheoryLesson.End")
            }
        }
        Item {
            id: durationView
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: tabs.bottom

            Label {
                id: caption
                anchors.bottom: strip.top
                anchors.bottomMargin: Guide.space2
                anchors.horizontalCenter: parent.horizontalCenter
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                text: Texts.get("Access.Minutes")
            }
            PhoneDrawn {
                id: strip
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                anchors.verticalCenterOffset: -Guide.buttonHeight

                ChoiceSideScroller {
                    id: minutes
                    accessibleName: Texts.get("Access.Minutes")
                    anchors.fill: parent
                    choiceScrollerElementList: skin.hostComponent.choiceScrollerDurationList
                    startingItem: "45"
                }
            }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.top: strip.bottom
                color: Theme.color.themeFill
                height: Guide.focusLine
                width: 2 * Guide.target
            }
            InfoButton {
                id: infoDuration
                accessibleName: Texts.get("MessageBox.Information")
                anchors.left: parent.left
                anchors.verticalCenter: durationFeedback.verticalCenter
            }
            Feedback {
                id: durationFeedback
                anchors.bottom: parent.bottom
                anchors.bottomMargin: Guide.buttonHeight + 2 * Guide.cardPadding
                anchors.left: infoDuration.right
                anchors.leftMargin: Guide.space2
                anchors.right: parent.right
            }
        }
        Item {
            id: timeView
            anchors.fill: durationView
            visible: false

            Row {
                id: times
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.top: parent.top
                anchors.topMargin: Guide.space2
                spacing: Guide.space7

                Column {
                    Label {
                        anchors.left: parent.left
                        color: Theme.color.tileFontColor
                        font.pixelSize: Guide.labelText
                        text: Texts.get("TheoryLesson.Start")
                    }
                    PhoneDrawn {
                        TimeSelector {
                            id: start
                            anchors.fill: parent
                        }
                    }
                }
                Column {
                    Label {
                        anchors.left: parent.left
                        color: Theme.color.tileFontColor
                        font.pixelSize: Guide.labelText
                        text: Texts.get("TheoryLesson.End")
                    }
                    PhoneDrawn {
                        TimeSelector {
                            id: end
                            anchors.fill: parent
                        }
                    }
                }
            }
            InfoButton {
                id: infoTime
                accessibleName: Texts.get("MessageBox.Information")
                anchors.bottom: parent.bottom
                anchors.bottomMargin: (Guide.buttonHeight + 2 * Guide.cardPadding - height) / 2
                anchors.left: parent.left
            }
            Feedback {
                id: timeFeedback
                anchors.left: infoTime.right
                anchors.leftMargin: Guide.space2
                anchors.right: parent.right
                anchors.rightMargin: frame.acceptButton.width + Guide.space4
                anchors.verticalCenter: infoTime.verticalCenter
            }
        }
    }
}
