import QtQuick
import Varn.Components
import App.Menus

/// The ways to practise.
Skin {
    property TheoryTrainingView hostComponent
    property alias menuGroup: menuGroup

    implicitHeight: Guide.phone ? 546 : 446
    implicitWidth: Guide.phone ? 936 : 1024

    LargeTileGroup {
        id: menuGroup
        anchors.fill: parent
    }
}
