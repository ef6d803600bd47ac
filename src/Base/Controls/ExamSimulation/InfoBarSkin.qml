import QtQuick
import Varn.Components
import App.Design
import App.Exam

/// Class, task and points at the start, the student and the time at the end.
Skin {
    id: skin
    property InfoBar hostComponent
    property alias lblKnowledge: knowledge
    property alias lblOffQuestionNr: number
    property alias lblPoints: points
    property alias lblStudent: student
    property alias lblTask: task
    property alias lblTime: time

    // Phones have no room for all of it side by side.
    readonly property bool isStacked: Guide.phone
    readonly property real textSize: hostComponent.fontSize > 0 ? hostComponent.fontSize : Guide.bodyText

    implicitHeight: Guide.headerHeight
    implicitWidth: Guide.phone ? 960 : 1064

    component Line: VDividingRule {
        anchors.verticalCenter: parent.verticalCenter
        height: parent.height * 0.6
    }
    component Sign: SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.icon
        width: height
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill

        Rectangle {
            anchors.bottom: parent.bottom
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
            width: parent.width
        }
    }
    Row {
        id: start
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4

        Grid {
            anchors.verticalCenter: parent.verticalCenter
            // Arabic letters reach deep towards the line.
            anchors.verticalCenterOffset: !skin.isStacked ? 0 : Texts.rightToLeft ? -Guide.space1 - 1 : -2
            columns: skin.isStacked ? 1 : 3
            columnSpacing: Guide.space4
            verticalItemAlignment: Grid.AlignVCenter

            Label {
                id: knowledge
                color: skin.isStacked ? Theme.color.tileFontColor : Theme.color.tileHeaderFontColor
                font.bold: !skin.isStacked
                font.pixelSize: skin.isStacked ? Guide.labelText : Guide.headingText
                height: skin.isStacked ? 26 : implicitHeight
                verticalAlignment: Text.AlignVCenter
            }
            VDividingRule {
                height: skin.height * 0.6
                visible: !skin.isStacked
            }
            Label {
                id: task
                color: Theme.color.themeFill
                font.bold: true
                font.pixelSize: Guide.titleText
                height: skin.isStacked ? 34 : implicitHeight
                verticalAlignment: Text.AlignVCenter
            }
        }
        Line { visible: skin.isStacked }
        Label {
            id: points
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            font.pixelSize: skin.textSize
        }
    }
    Row {
        id: end
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4

        Sign {
            source: "iconStudent"
            visible: student.visible
        }
        Label {
            id: student
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: skin.textSize
            // At an exam terminal nobody has said who they are.
            visible: skin.hostComponent.showStudent && text.trim() !== ""
            // Long names give way.
            width: Math.min(implicitWidth, skin.width - start.width - time.width - (Guide.phone ? 260 : 230))
        }
        Line { visible: student.visible }
        Sign {
            source: "symbolClock"
            visible: time.visible
        }
        Label {
            id: time
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
        }
        Label {
            id: number
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
        }
    }
}
