import Varn.Components
import App.Buttons
import App.Register

/// The wizard in a box, on tablets and desktops.
Skin {
    id: skin
    property alias btnBack: back
    property alias btnStart: frame.btnStart
    property alias closeButton: frame.closeButton
    property alias grpRegInfo: frame.grpRegInfo
    property RegisterBox hostComponent
    property alias lblRegInfo: frame.lblRegInfo
    property alias registerAGB: frame.registerAGB
    property alias registerBGQClassSelect: frame.registerBGQClassSelect
    property alias registerBKFClassSelect: frame.registerBKFClassSelect
    property alias registerClassSelect: frame.registerClassSelect
    property alias registerDataPrivacy: frame.registerDataPrivacy
    property alias registerLanguageSelect: frame.registerLanguageSelect
    property alias registerNextBtn: frame.registerNextBtn
    property alias registerResult: frame.registerResult
    property alias registerUserData: frame.registerUserData

    skinStates: "RegStage2 RegStage3 RegStage4 RegStage5 RegStage6 RegStage7 RegStage8 RegStage9"
    implicitHeight: frame.implicitHeight
    implicitWidth: frame.implicitWidth

    RegisterFrame {
        id: frame
        box: skin.hostComponent
        showsCloseButton: !skin.on.RegStage9
        skin: skin

        IconButton {
            id: back
            accessibleName: Texts.get("Command.Back")
            iconSource: "iconBack"
            showBackground: false
        }
    }
}
