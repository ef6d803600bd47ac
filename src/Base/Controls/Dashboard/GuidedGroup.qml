import QtQuick
import Varn.Components
import App.Design
import App.Statistics

/// The traffic light beside the steps of the learning path.
Card {
    property alias light: light

    FailsafeImage {
        id: light
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.top: parent.top
        width: height * 0.4
    }
    GuidedStatistic {
        anchors.bottom: parent.bottom
        anchors.left: light.right
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.target + Guide.space2 // the info button stands there
        anchors.top: parent.top
        borderWeight: 1
        dashboardMode: true
    }
}
