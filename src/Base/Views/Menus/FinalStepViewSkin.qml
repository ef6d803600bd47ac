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
        anchors.fill: parent
        layout: ListLayout {
            gap: Guide.space5
            horizontal: true
        }
    }
}
