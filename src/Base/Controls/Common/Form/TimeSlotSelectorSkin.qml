import QtQuick
import Varn.Components
import App.FormControls

Skin {
    id: skin
    property TimeSlotSelector hostComponent
    property alias slotScroller: drum

    implicitHeight: drum.implicitHeight
    implicitWidth: drum.implicitWidth

    ChoiceSlotScroller {
        id: drum
        accessibleName: skin.hostComponent.accessibleName
        anchors.fill: parent
        enabled: skin.hostComponent.showDataProviderOverlay
    }
}
