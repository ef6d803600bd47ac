import Varn.Components
import App.Menus

/// The tiles beside one another, each with its own width.
Skin {
    property FinalStepView hostComponent
    property alias menuGroup: menuGroup

    implicitHeight: 446
    implicitWidth: 1024

    DataGroup {
        id: menuGroup
        anchors.left: parent.left
        anchors.right: parent.right
        layout: ListLayout {
            gap: Guide.space5
            horizontal: true
        }
    }
}
