import QtQuick
import Varn.Components
import App.Labels
import App.Statistics

/// One kind of answers: how many questions, and their share of all.
Item {
    property alias bar: bar
    required property int count
    property alias name: name.text
    required property int percentage
    /// As a ResultMark calls it.
    property alias result: mark.result

    property bool underlined: false

    implicitHeight: Guide.phone ? 60 : 38

    Rectangle {
        anchors.bottom: parent.bottom
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
        visible: parent.underlined
        width: parent.width
    }
    ResultMark {
        id: mark
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        implicitHeight: Guide.phone ? 44 : 24
        spoken: ""
    }
    ShrinkingLabel {
        id: name
        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.right: countPlace.left
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 1
    }
    Item {
        id: countPlace
        anchors.right: share.left
        anchors.verticalCenter: parent.verticalCenter
        height: count.height
        width: Texts.rightToLeft ? share.width : count.width

        Label {
            id: count
            anchors.left: parent.left
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.phone ? Guide.figureText : Guide.headingText
            text: countPlace.parent.count
        }
    }
    Label {
        id: share
        anchors.right: bar.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        horizontalAlignment: Texts.figureAlignment
        text: Texts.get("General.Share").replace("{0}", parent.percentage)
        width: Guide.phone ? 104 : 58
    }
    PercentageBar {
        id: bar
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        borderWeight: 1
        enableGlowFilters: false
        height: Guide.barHeight
        width: Guide.phone ? 340 : 110
    }
}
