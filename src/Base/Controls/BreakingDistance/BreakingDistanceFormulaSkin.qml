import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design
import App.Trainers

/// The two parts of the stopping distance, in the colours that they have in the chart.
Skin {
    id: skin
    property BreakingDistanceFormula hostComponent
    property alias lblSpeed1: lblSpeed1
    property alias lblSpeed2: lblSpeed2

    component Part: GridLayout {
        id: part
        default property alias formula: formula.data
        property color chartColor
        property string name

        columnSpacing: Guide.space2
        columns: Guide.phone ? 2 : 3
        rowSpacing: 0

        Rectangle {
            antialiasing: true
            border.color: Theme.color.toolButtonIconFill
            border.width: 1
            color: part.chartColor
            implicitHeight: Guide.phone ? 24 : 16
            implicitWidth: implicitHeight
        }
        Label {
            Layout.fillWidth: true
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            text: part.name
        }
        RowLayout { // formulas read from left to right everywhere
            id: formula
            Layout.columnSpan: Guide.phone ? 2 : 1
            Layout.preferredHeight: Guide.phone ? 33 : 22
            LayoutMirroring.childrenInherit: true
            LayoutMirroring.enabled: false
            layoutDirection: Qt.LeftToRight
            spacing: 0
        }
    }
    component Term: Label {
        Layout.alignment: Qt.AlignBaseline
        font.bold: true
        font.pixelSize: Guide.phone ? Guide.bodyText - 2 : Guide.bodyText
    }

    skinStates: "wet dry"
    implicitHeight: parts.implicitHeight + 2 * Guide.space2
    implicitWidth: 480

    QuietBox { anchors.fill: parent }
    ColumnLayout {
        id: parts
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.phone ? 0 : Guide.space3

        Part {
            chartColor: "#FFE3A3"
            name: Texts.get("BreakingDistance.Reaction")

            Term { text: "(" }
            Term {
                id: lblSpeed1
                text: Texts.get("BreakingDistance.Speed")
            }
            Term { text: " ÷ 10) × 3" }
        }
        Part {
            chartColor: skin.on.wet ? "#A9D3EA" : "#F2C79B"
            name: Texts.get("BreakingDistance.Braking")

            Term { text: "(" }
            Term {
                id: lblSpeed2
                text: Texts.get("BreakingDistance.Speed")
            }
            Term { text: " ÷ 10)²" }
            Term {
                text: " × "
                visible: skin.on.dry
            }
            Term {
                text: Texts.get("BreakingDistance.DryFactor")
                visible: skin.on.dry
            }
        }
    }
}
