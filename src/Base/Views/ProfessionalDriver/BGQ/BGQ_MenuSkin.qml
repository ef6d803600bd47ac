import QtQuick
import Varn.Components
import App.Menus
import App.ProfessionalDriver

/// More ways to practise for the initial qualification. QML can build only on names with a capital.
Skin {
    property BGQ_AdditionalTrainingView hostComponent
    property alias menuGroup: menuGroup

    implicitHeight: Guide.phone ? 546 : 446
    implicitWidth: Guide.phone ? 936 : 1024

    LargeTileGroup {
        id: menuGroup
        anchors.fill: parent
        columns: Guide.phone || dataProvider.length > 4 ? 3 : 2 // two rows fit
    }
}
