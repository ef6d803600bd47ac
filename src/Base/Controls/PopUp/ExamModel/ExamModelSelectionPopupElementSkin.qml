import Varn.Components
import App.ExamModels

/// The exams below one another.
Skin {
    property alias examModelGroup: models
    property ExamModelSelectionPopupElement hostComponent

    implicitHeight: Math.max(Guide.target, models.implicitHeight)
    implicitWidth: Guide.phone ? 512 : 372

    DataGroup {
        id: models
        anchors.left: parent.left
        anchors.right: parent.right
        itemRenderer: Guide.phone ? "ExamModelItemSmartphoneRenderer" : "ExamModelItemRenderer"
    }
}
