import Varn.Components
import App.Register

/// The basic qualification of a new account.
Skin {
    id: skin
    property alias buttonContainer: step.buttonContainer
    property alias fctClassButton: step.fctClassButton
    property RegisterBGQClassSelect hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    CourseStep {
        id: step
    }
}
