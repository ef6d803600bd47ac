import QtQuick
import Varn.Components
import App.Exam

/// The classes above the numbers of the current one, of which twenty stand in a row.
Skin {
    id: skin
    property alias buttonContainer: numbers
    property alias examClassBar: classes
    property Component fctExamClassBarButton: ClassButton {}
    property Component fctStateButton: StateButton {
        width: (numbers.width + numbers.columnSpacing) / numbers.columns - numbers.columnSpacing
    }
    property IndexBar hostComponent

    skinStates: "collapsed expanded"
    implicitHeight: column.implicitHeight
    implicitWidth: 1024

    Column {
        id: column
        spacing: Guide.targetGap
        width: parent.width

        Row {
            id: classes
            height: Guide.target
            spacing: Guide.targetGap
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
