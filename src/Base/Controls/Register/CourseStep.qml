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
            height: ((parent?.height ?? 0) - 2 * Guide.space2) / 3
            width: ((parent?.width ?? 0) - Guide.space2) / 2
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
