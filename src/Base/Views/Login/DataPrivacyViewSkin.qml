import QtQuick
import Varn.Components
import App.Login

/// The privacy policy on tablets and desktops.
Skin {
    property alias btnAccept: gate.btnAccept
    property alias btnBack: gate.btnBack
    property alias chkAccept: gate.chkAccept
    property DataPrivacyView hostComponent
    property alias infoPage: gate.infoPage

    implicitHeight: gate.implicitHeight
    implicitWidth: gate.implicitWidth

    AcceptanceGate {
        id: gate
        chkAccept.label: Texts.get("DataPrivacy.Accept")
        infoPage.infoPageKey: "Programm.Datenschutz"
    }
}
