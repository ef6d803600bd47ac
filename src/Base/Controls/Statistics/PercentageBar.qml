import QtQuick
import Varn.Components

/// Shares of a whole in percent, side by side in one bar. One that is 0 or NaN is not shown.
Rectangle {
    id: bar
    property real correctPercentage
    /// From the bottom to the top.
    property bool drawVertical: false
    property real openPercentage
    property real unansweredPercentage
    property real wrongPercentage

    border.color: Theme.color.percentageBorder
    border.width: Guide.line
    color: Theme.color.percentageGroove
    implicitHeight: Guide.phone ? 22 : 14
    implicitWidth: 8 * implicitHeight

    Item {
        anchors.fill: parent
        anchors.margins: bar.border.width

        // Each layer begins at the start of the bar, the narrower ones above the wider ones.
        component Layer: Rectangle {
            property var shares: []
            property bool vertical: false
            readonly property real extent: Math.min(100, shares.reduce((sum, share) => sum + (share || 0), 0))

            anchors.bottom: parent.bottom
            anchors.left: parent.left
            height: parent.height * (vertical ? extent / 100 : 1)
            visible: shares[0] > 0
            width: parent.width * (vertical ? 1 : extent / 100)
        }
        Layer {
            color: Theme.color.percentageUnansweredIndicator
            shares: [bar.unansweredPercentage, bar.openPercentage, bar.wrongPercentage, bar.correctPercentage]
            vertical: bar.drawVertical
        }
        Layer {
            color: Theme.color.percentageOpenIndicator
            shares: [bar.openPercentage, bar.wrongPercentage, bar.correctPercentage]
            vertical: bar.drawVertical
        }
        Layer {
            color: Theme.color.percentageWrongIndicator
            shares: [bar.wrongPercentage, bar.correctPercentage]
            vertical: bar.drawVertical
        }
        Layer {
            color: Theme.color.percentageCorrectIndicator
            shares: [bar.correctPercentage]
            vertical: bar.drawVertical
        }
    }
}
