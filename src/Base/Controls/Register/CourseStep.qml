import QtQuick
import Varn.Components
import App.Buttons
import App.Register

/// The courses, two in a row.
ChoiceStep {
    id: step
    property alias buttonContainer: grid
    property Component fctClassButton: Component {
        HClassSelectIconButton {
            height: (grid.height - 2 * grid.rowSpacing) / 3
            width: (grid.width - grid.columnSpacing) / 2
        }
    }

    title: Texts.get("CreateAccount.Courses")

    Grid {
        id: grid
        anchors.fill: parent
        columnSpacing: Guide.space2
        columns: 2
        rowSpacing: Guide.space2
    }
}
