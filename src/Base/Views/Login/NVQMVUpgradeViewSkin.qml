import QtQuick
import Varn.Components
import App.Login

/// New questions for professional drivers, in all forms. They cannot be put off.
Skin {
    property alias btnUpgrade: gate.btnUpgrade
    property NVQMVUpgradeView hostComponent
    property alias infoPage: gate.infoPage

    skinStates: "hint obligatory"
    implicitHeight: gate.implicitHeight
    implicitWidth: gate.implicitWidth

    UpgradeGate {
        id: gate
        btnCancel.shown: false
    }
}
