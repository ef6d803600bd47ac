import QtQuick
import Varn.Components
import App.Login

/// The terms and conditions on phones.
Skin {
    property alias btnAccept: gate.btnAccept
    property alias chkAccept: gate.chkAccept
    property AGBView hostComponent

    implicitHeight: gate.implicitHeight
    implicitWidth: gate.implicitWidth

    AcceptanceGate {
        id: gate
        chkAccept.label: Texts.get("GTC.Accept")
        infoPage.infoPageKey: "Programm.AGB2"
    }
}
