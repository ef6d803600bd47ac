import QtQuick
import Varn.Components
import App.Buttons
import App.Register

/// The languages with their flags, six in a row. Their names are white, so the ground is dark.
ChoiceStep {
    id: step
    property alias buttonContainer: grid
    property Component fctLanguageButton: Component {
        CustomLanguageSelectIconButton {
            height: (ground.height - 2 * Guide.space2 - grid.rowSpacing) / 2
            showOuterBorder: false
            width: (ground.width - 2 * Guide.space2 - 5 * grid.columnSpacing) / 6
        }
    }

    title: Texts.get("CreateAccount.Languages")

    Rectangle {
        id: ground
        anchors.fill: parent
        color: Theme.color.themeFill
        radius: Guide.controlCorner

        Grid {
            id: grid
            anchors.fill: parent
            anchors.margins: Guide.space2
            columnSpacing: Guide.space2
            columns: 6
            rowSpacing: Guide.space2
        }
    }
}
