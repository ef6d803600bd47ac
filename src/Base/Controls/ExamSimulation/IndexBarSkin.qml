import QtQuick
import Varn.Components
import App.Exam

/// The classes above the numbers of the current one, of which twenty stand in a row.
Skin {
    id: skin
    property alias buttonContainer: numbers
    property alias examClassBar: classes
    property alias fctExamClassBarButton: classFactory
    property alias fctStateButton: numberFactory
    property IndexBar hostComponent

    skinStates: "collapsed expanded"
    implicitHeight: column.implicitHeight
    implicitWidth: 1024

    Component {
        id: classFactory
        ClassButton {}
    }
    Component {
        id: numberFactory
        StateButton {
            id: cell
            width: ((cell.parent?.width ?? 0) + 3) / 20 - 3
        }
    }
    Column {
        id: column
        spacing: Guide.targetGap
        width: parent.width

        Row {
            id: classes
            height: Guide.target
            spacing: Guide.targetGap
            width: parent.width
        }
        Grid {
            id: numbers
            columns: 20
            columnSpacing: 3
            rowSpacing: Guide.targetGap
            width: parent.width
        }
    }
}
