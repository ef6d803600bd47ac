import QtQuick
import Varn.Components
import App.Login

/// New questions on tablets and desktops.
Skin {
    id: skin
    property alias btnCancel: gate.btnCancel
    property alias btnUpgrade: gate.btnUpgrade
    property QMVUpgradeView hostComponent
    property alias infoPage: gate.infoPage

    skinStates: "hint obligatory"
    implicitHeight: gate.implicitHeight
    implicitWidth: gate.implicitWidth

    UpgradeGate {
        id: gate
        btnCancel.shown: !skin.on.obligatory
    }
}
