import Varn.Components
import App.Register

/// The licence classes of a new account.
Skin {
    id: skin
    property alias btnClassInfo: step.btnClassInfo
    property alias buttonContainer: step.buttonContainer
    property alias fctClassButton: step.fctClassButton
    property alias grpButtonContainerOver: step.grpButtonContainerOver
    property alias noDriverLicenceSelectionRdBtn: step.noDriverLicenceSelectionRdBtn
    property alias yesDriverLicenceSelectionRdBtn: step.yesDriverLicenceSelectionRdBtn
    property RegisterClassSelect hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    ClassStep {
        id: step
    }
}
