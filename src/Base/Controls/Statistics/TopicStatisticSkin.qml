import QtQuick
import Varn.Components
import App.Statistics

/// Columns of counts, and a bar behind them. Phones have room for one of the two.
Skin {
    id: skin
    property TopicStatistic hostComponent
    /// The marks of the columns stand in the place of the counts.
    property bool isCaption: false
    property alias lblCorrectCount: correct.count
    property alias lblNotAnsweredCount: notAnswered.count
    property alias lblOpenCount: open.count
    property alias lblWrongCount: wrong.count
    property alias percentageBar: bar
    readonly property real columnWidth: on.brindlecheck ? (Guide.phone ? 57 : 34) : (Guide.phone ? 64 : 48)

    skinStates: "default brindlecheck"
    implicitHeight: columns.height
    implicitWidth: Guide.phone ? 228 : columns.width + Guide.space4 + bar.width

    Row {
        id: columns
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? 0 : bar.width + Guide.space4
        visible: !Guide.phone || TopicStatisticDisplay.showNumbers

        TopicColumn {
            id: correct
            isCaption: skin.isCaption
            isFirst: true
            result: "correct"
            width: skin.columnWidth
        }
        TopicColumn {
            id: wrong
            isCaption: skin.isCaption
            result: "wrong"
            width: skin.columnWidth
        }
        TopicColumn {
            id: open
            isCaption: skin.isCaption
            result: "open"
            visible: skin.on.brindlecheck
            width: skin.columnWidth
        }
        TopicColumn {
            id: notAnswered
            isCaption: skin.isCaption
            width: skin.columnWidth
        }
    }
    TopicBar {
        id: bar
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        visible: !skin.isCaption && (!Guide.phone || TopicStatisticDisplay.showPercentage)
    }
}
