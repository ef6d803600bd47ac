import QtQuick
import Varn.Components
import App.Statistics

/// The way through the guided learning path, in each of its forms and at each of its stages.
Page {
    id: page
    readonly property var stages: [
        {title: "On the way", stepIndex: 4, stepCorrectPercentage: 55, completedNiveaus: 1, totalStatus: 46},
        {title: "On the way, with dates", stepIndex: 4, stepCorrectPercentage: 55, completedNiveaus: 1,
            totalStatus: 46, showForecast: true, dates: ["", "14.03.2025", "02.05.2025"],
            remainingDays: ["", "12 days left", "61 days left"]},
        {title: "All steps done", stepIndex: 9, completedNiveaus: 3, totalStatus: 78},
        {title: "All steps done, green light near", stepIndex: 9, completedNiveaus: 3, totalStatus: 88,
            showForecast: true, examsToGreen: 2}
    ]

    function show(staircase, stage) {
        for (const name in stage) {
            if (name !== "title")
                staircase.progress[name] = stage[name]
        }
    }

    component Stages: Flow {
        id: flow
        property var shown: page.stages
        property Component staircase

        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space4

        Repeater {
            model: flow.shown

            Column {
                id: example
                required property var modelData
                spacing: Guide.space1

                Label {
                    anchors.left: parent.left
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.captionText
                    text: example.modelData.title
                }
                Loader {
                    anchors.left: parent.left
                    sourceComponent: flow.staircase
                    onLoaded: page.show(item, example.modelData)
                }
            }
        }
    }

    Stages {
        staircase: GuidedStatisticWithForecast {
            borderWeight: 1
            height: Guide.phone ? 190 : 170
            tileMode: true
            width: Guide.phone ? 430 : 470
        }
    }
    Stages {
        staircase: GuidedStatistic {
            height: 160
            width: 400
        }
    }
    Stages {
        shown: [page.stages[0], page.stages[2]]
        staircase: GuidedStatistic {
            borderWeight: 1
            dashboardMode: true
            height: Guide.phone ? 260 : 148
            width: Guide.phone ? 900 : 480
        }
    }
    Stages {
        shown: [page.stages[1], page.stages[3]]
        staircase: GuidedStatisticWithForecast {
            borderWeight: 1
            dashboardMode: true
            height: 280
            width: 900
        }
    }
    Item { // the tick of a higher step stands above the staircase
        height: 20
        width: 1
    }
    Stages {
        shown: page.stages.slice(0, 2)
        staircase: GuidedResultStatisticWithForecast {
            height: 200
            width: 440
        }
    }
}
