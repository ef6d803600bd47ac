import QtQuick
import Varn.Components
import App.Menus

/// A menu of large tiles that share the width.
Skin {
    property MenuBase hostComponent
    property alias menuGroup: menuGroup

    implicitHeight: Guide.phone ? 546 : 446
    implicitWidth: Guide.phone ? 936 : 1024

    DataGroup {
        id: menuGroup
        anchors.fill: parent

        layout: FlowLayout {
            columns: Guide.phone ? 3 : 2
            horizontalGap: Guide.phone ? Guide.space3 : Guide.space4
            verticalGap: horizontalGap
        }
    }
}
