import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.FormControls
import App.PracticeStatus

/// Three choices beside one another.
Skin {
    property VariantFilter hostComponent
    property alias rdgFilter: rdgFilter

    implicitHeight: grpFilter.height + Guide.space2 + divider.height
    implicitWidth: Guide.phone ? 936 : 470

    RadioButtonGroup { id: rdgFilter }
    RowLayout {
        id: grpFilter
        anchors.left: parent.left
        anchors.right: parent.right
        height: Guide.target
        spacing: Guide.space4

        Label {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            text: Texts.get("VariantFilter.Title")
        }
        RadioButton {
            id: rdbAll
            Layout.fillWidth: true
            group: rdgFilter
            label: Texts.get("VariantFilter.All")
            value: "All"
        }
        RadioButton {
            id: rdbImage
            Layout.fillWidth: true
            group: rdgFilter
            label: Texts.get("VariantFilter.Image")
            value: "Image"
        }
        RadioButton {
            id: rdbAnimation
            Layout.fillWidth: true
            group: rdgFilter
            label: Texts.get("VariantFilter.Animation")
            value: "Animation"
        }
    }
    Rectangle {
        id: divider
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
    }
}
