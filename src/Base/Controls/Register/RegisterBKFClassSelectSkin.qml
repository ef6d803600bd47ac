import Varn.Components
import App.Register

/// The further training of a new account.
Skin {
    id: skin
    property alias buttonContainer: step.buttonContainer
    property alias fctClassButton: step.fctClassButton
    property RegisterBKFClassSelect hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    CourseStep {
        id: step
    }
}
