import Varn.Components
import App.Register

/// The privacy policy before a new account.
Skin {
    id: skin
    property alias btnAccept: step.btnAccept
    property alias chkAccept: step.chkAccept
    property alias infoPage: step.infoPage
    property RegisterDataPrivacy hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    ConsentStep {
        id: step
        chkAccept.label: Texts.get("DataPrivacy.Accept")
        pageKey: "Programm.Datenschutz"
    }
}
