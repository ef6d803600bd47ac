import QtQuick
import Varn.Components
import App.Login

/// The privacy policy on phones.
Skin {
    property alias btnAccept: gate.btnAccept
    property alias chkAccept: gate.chkAccept
    property DataPrivacyView hostComponent

    implicitHeight: gate.implicitHeight
    implicitWidth: gate.implicitWidth

    AcceptanceGate {
        id: gate
        chkAccept.label: Texts.get("DataPrivacy.Accept")
        infoPage.infoPageKey: "Programm.Datenschutz"
    }
}
