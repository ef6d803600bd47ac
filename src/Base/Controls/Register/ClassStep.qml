import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.Register

/// The question about an earlier licence above the classes, six in a row.
ChoiceStep {
    id: step
    property alias btnClassInfo: info
    property alias buttonContainer: grid
    property Component fctClassButton: Component {
        VClassSelectIconButton {
            height: ((parent?.height ?? 0) - Guide.space2) / 2
            width: ((parent?.width ?? 0) - 5 * Guide.space2) / 6
        }
    }
    property alias grpButtonContainerOver: cover
    property alias noDriverLicenceSelectionRdBtn: first
    property alias yesDriverLicenceSelectionRdBtn: further

    title: Texts.get("CreateAccount.Classes")
    controls: InfoButton {
        id: info
        accessibleName: Texts.get("MessageBox.Information")
    }

    RadioButtonGroup { id: licence }
    CustomRadioButton {
        id: first
        anchors.left: parent.left
        anchors.top: parent.top
        group: licence
        label: Texts.get("CreateAccount.FirstLicence")
        width: Math.min(implicitWidth, parent.width / 2)
    }
    CustomRadioButton {
        id: further
        anchors.left: first.right
        anchors.leftMargin: Guide.space5
        anchors.right: parent.right
        anchors.top: parent.top
        group: licence
        label: Texts.get("CreateAccount.HasLicence")
    }
    Grid {
        id: grid
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: first.height > further.height ? first.bottom : further.bottom
        anchors.topMargin: Guide.space2
        columnSpacing: Guide.space2
        columns: 6
        rowSpacing: Guide.space2
    }
    PushButton {
        id: cover
        accessibleName: step.title
        anchors.fill: grid
        skinClass: "CoverSkin"
    }
}
