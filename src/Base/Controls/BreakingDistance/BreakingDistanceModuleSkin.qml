import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Trainers

/// The road with the obstacle, and beside it the question. The solution puts the chart into the sky.
Skin {
    id: skin
    property BreakingDistanceModule hostComponent
    property alias car: car
    property alias drawing: drawing
    readonly property bool isAsked: on.question

    function metres(distance: real): string {
        return Texts.get("BreakingDistance.Metres").replace("{0}", Math.round(distance));
    }

    /// The pressed button goes, but not the focus of the keyboard with it.
    function goOn(pressed: PushButton, step: var, next: PushButton) {
        const hasFocus = pressed.keyboardFocus;
        step();
        if (hasFocus)
            next.forceActiveFocus(Qt.TabFocusReason);
    }

    function sayQuestion() {
        if (on.question)
            ScreenReader.say(skin, task.text + "\n" + givenSpeed.name + " " + givenSpeed.value
                                   + ", " + givenDistance.name + " " + givenDistance.value);
    }

    component Figure: QuietBox {
        id: figure
        property alias name: pair.name
        property alias value: pair.value

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        implicitHeight: Guide.phone ? 94 : 72

        NamedValue {
            id: pair
            anchors.left: parent.left
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            nameDisplay.elide: Text.ElideRight
            nameDisplay.fontSizeMode: Text.HorizontalFit
            nameDisplay.minimumPixelSize: Guide.captionText - 2
            nameDisplay.width: figure.width - 2 * Guide.space3
            valueDisplay.color: Theme.color.themeFontColor
            valueDisplay.font.pixelSize: Guide.figureText
            valueDisplay.fontSizeMode: Text.HorizontalFit
            valueDisplay.minimumPixelSize: Guide.labelText
            valueDisplay.width: nameDisplay.width
        }
    }
    component ChartLabel: Label {
        color: Theme.color.questionFontColor
        font.pixelSize: Guide.phone ? 18 : Guide.captionText
    }

    skinStates: "wetQuestion:question,wet dryQuestion:question,dry wetSolution:solution,wet drySolution:solution,dry"
    implicitHeight: 362
    implicitWidth: 992
    onIsAskedChanged: Qt.callLater(sayQuestion)

    PhoneSized {
        id: content
        host: skin.hostComponent

        Item {
            id: picture
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            clip: true
            width: Guide.phone ? 511 : 470

            Item {
                id: stage
                LayoutMirroring.childrenInherit: true
                LayoutMirroring.enabled: false
                height: picture.height / scale
                scale: picture.width / width
                transformOrigin: Item.TopLeft
                width: 470

                SWFSymbol {
                    anchors.bottom: parent.bottom
                    source: skin.on.wet ? "RoadWet" : "RoadDry"
                    width: parent.width
                }
                Item {
                    id: question
                    anchors.fill: parent
                    visible: skin.on.question

                    SWFSymbol {
                        anchors.bottom: parent.bottom
                        source: "RoadMeasure"
                        width: parent.width
                    }
                    SWFSymbol {
                        anchors.bottom: parent.bottom
                        anchors.bottomMargin: 126
                        fill: Theme.color.themeFill
                        source: "RoadPin"
                        width: 46
                        x: 36 - width / 2

                        SWFSymbol {
                            fill: Theme.color.themeIconFill
                            height: 28
                            source: "iconPraxisTraining"
                            width: height
                            x: 9
                            y: 9
                        }
                    }
                    Rectangle {
                        anchors.bottom: parent.bottom
                        anchors.bottomMargin: 107 - height / 2
                        border.color: Theme.color.tileDarkFontColor
                        border.width: 2
                        color: "white"
                        height: distance.implicitHeight + 8
                        radius: Guide.controlCorner
                        width: distance.implicitWidth + 40
                        x: 183 - width / 2

                        Label {
                            id: distance
                            anchors.centerIn: parent
                            font.bold: true
                            font.pixelSize: Guide.titleText / stage.scale
                            text: skin.metres(skin.hostComponent.questionDistance)
                        }
                    }
                }
                Rectangle {
                    id: chart
                    color: Theme.color.questionBackgroundFill
                    height: 290
                    visible: skin.on.solution
                    width: parent.width

                    SWFSymbol {
                        source: skin.on.wet ? "ChartWet" : "ChartDry"
                        width: parent.width
                    }
                    Repeater {
                        model: 7

                        ChartLabel {
                            required property int index

                            text: 20 * index
                            x: 40 + 68 * index - width / 2
                            y: 264
                        }
                    }
                    Repeater {
                        model: 4

                        ChartLabel {
                            required property int index

                            text: 40 * (index + 1)
                            x: 32 - width
                            y: 216 - 44 * index - height / 2
                        }
                    }
                    ChartLabel {
                        text: Texts.get("BreakingDistance.SpeedUnit")
                        x: 444 - width
                        y: 258 - height
                    }
                    ShrinkingLabel {
                        font.bold: true
                        font.pixelSize: Guide.labelText / stage.scale
                        maxDisplayedLines: 1
                        text: Texts.get(skin.on.wet ? "BreakingDistance.Chart.Wet" : "BreakingDistance.Chart.Dry")
                        width: 396
                        x: 52
                        y: 40 - height / 2
                    }
                    BreakingDistanceDrawing {
                        id: drawing
                        anchors.fill: parent
                    }
                    Rectangle {
                        border.color: "white"
                        border.width: 2
                        color: Theme.color.themeFill
                        height: width
                        radius: width / 2
                        width: 14
                        x: drawing.markedPoint.x - width / 2
                        y: drawing.markedPoint.y - height / 2
                    }
                    Badge {
                        color: Theme.color.themeFill
                        label: skin.metres(skin.hostComponent.breakingDistance)
                        labelColor: Theme.color.themeHeaderFontColor
                        x: Math.max(42, drawing.markedPoint.x - width - 2)
                        y: drawing.markedPoint.y - height - 8
                    }
                }
                Item {
                    id: road // the cars' ways are measured in its units
                    height: 30
                    scale: 1.5
                    transformOrigin: Item.TopLeft
                    width: parent.width / scale
                    y: parent.height - 16 - height * scale

                    SWFSymbol {
                        source: "Triangle"
                        width: 0.8 * 26
                        x: 96
                        y: parent.height - 12 - height
                    }
                    SWFSymbol {
                        source: "CarBlack"
                        x: 220
                        y: parent.height - height
                    }
                    SWFSymbol {
                        id: car
                        source: "CarRed"
                        visible: skin.on.solution
                        y: parent.height - height
                    }
                }
            }
            RoundedCorners {}
        }
        ColumnLayout {
            anchors.bottom: parent.bottom
            anchors.left: picture.right
            anchors.leftMargin: Guide.phone ? Guide.space5 : Guide.space6
            anchors.right: parent.right
            anchors.top: parent.top
            spacing: Guide.space3

            ShrinkingLabel {
                id: task
                Layout.fillWidth: true
                Layout.maximumHeight: Guide.phone ? 150 : 120
                font.bold: true
                font.pixelSize: Guide.headingText
                text: Texts.get(skin.on.wet ? "BreakingDistance.Wet" : "BreakingDistance.Dry") + "\n"
                      + Texts.get("BreakingDistance.Question")
                visible: skin.on.question
            }
            ResultPanel {
                Layout.fillWidth: true
                implicitWidth: 0 // its texts take the room that there is
                info: Texts.get(skin.hostComponent.result > 0 ? "BreakingDistance.Stops" : "BreakingDistance.Crashes")
                isCorrect: skin.hostComponent.isCorrect
                title: Texts.get(isCorrect ? "Question.Correct" : "Question.Wrong")
                visible: skin.on.solution
            }
            RowLayout {
                spacing: Guide.space3

                Figure {
                    id: givenSpeed
                    name: Texts.get(skin.on.question ? "BreakingDistance.YourSpeed" : "BreakingDistance.YouNeed")
                    value: skin.on.question
                           ? skin.hostComponent.speed + " " + Texts.get("BreakingDistance.SpeedUnit")
                           : skin.metres(skin.hostComponent.breakingDistance)
                }
                Figure {
                    id: givenDistance
                    name: Texts.get("BreakingDistance.YouHave")
                    value: skin.metres(skin.hostComponent.questionDistance)
                }
            }
            BreakingDistanceFormula {
                Layout.fillWidth: true
                isWet: skin.on.wet
                shown: skin.on.solution
            }
            Item { Layout.fillHeight: true }
            RowLayout {
                spacing: Guide.space3
                visible: skin.on.question

                ContinueDefaultButton {
                    id: yes
                    Layout.fillWidth: true
                    Layout.preferredWidth: 1
                    iconSource: "iconCorrect"
                    label: Texts.get("MessageBox.Yes")
                    onClicked: skin.goOn(yes, () => skin.hostComponent.answer(true), next)
                }
                ContinueDefaultButton {
                    id: no
                    Layout.fillWidth: true
                    Layout.preferredWidth: 1
                    iconSource: "iconWrong"
                    label: Texts.get("MessageBox.No")
                    onClicked: skin.goOn(no, () => skin.hostComponent.answer(false), next)
                }
            }
            ContinueDefaultButton {
                id: next
                Layout.fillWidth: true
                iconSource: "iconForward"
                label: Texts.get("Command.Next")
                shown: skin.on.solution
                onClicked: skin.goOn(next, () => skin.hostComponent.generateSituation(), yes)
            }
        }
    }
}
