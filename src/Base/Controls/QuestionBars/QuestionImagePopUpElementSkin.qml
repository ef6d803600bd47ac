import Varn.Components
import App.QuestionBars

/// The picture alone.
Skin {
    id: skin
    property QuestionImagePopUpElement hostComponent
    property alias variationOverlay: bar

    implicitHeight: bar.implicitHeight
    implicitWidth: bar.implicitWidth

    VariationBar {
        id: bar
        anchors.fill: parent
        accessibleName: Texts.get("ToolBar.Zoom")
        isFullScreen: true
        questions: skin.hostComponent.questions
    }
}
