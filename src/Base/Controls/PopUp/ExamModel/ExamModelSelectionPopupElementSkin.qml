import QtQuick
import Varn.Components
import App.ExamModels

/// The exams below one another.
Skin {
    property alias examModelGroup: models
    property ExamModelSelectionPopupElement hostComponent

    implicitHeight: Math.max(Guide.target, models.implicitHeight, notice.visible ? notice.implicitHeight : 0)
    implicitWidth: Guide.phone ? 512 : 372

    DataGroup {
        id: models
        anchors.left: parent.left
        anchors.right: parent.right
        itemRenderer: Guide.phone ? "ExamModelItemSmartphoneRenderer" : "ExamModelItemRenderer"
    }
    // The account has no exams, or they did not come.
    Label {
        id: notice
        anchors.left: parent.left
        anchors.right: parent.right
        color: Theme.color.tileFontColor
        text: Texts.get("Error.CouldNotCreateExamSimulation")
        visible: models.dataProvider.length === 0
        wrapMode: Text.Wrap
    }
}
