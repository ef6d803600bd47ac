import QtQuick
import Varn.Components
import App.Design
import App.Scrollers
import App.Trainers

/// Five tiles a row, four on phones.
Skin {
    id: skin
    property alias dgPerceptionQuestions: questions
    property PerceptionQuestionMenu hostComponent

    implicitHeight: 358
    implicitWidth: 992

    Scroller {
        anchors.fill: parent
        memory: "PerceptionQuestionMenu"

        DataGroup {
            id: questions
            itemRenderer: "PerceptionQuestionMenuItemRenderer"
            layout: FlowLayout {
                columns: Guide.phone ? 4 : 5
                horizontalGap: Guide.space3
                verticalGap: Guide.space3
            }
        }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        info: Texts.get("PerceptionQuestion.None.Info")
        title: Texts.get("PerceptionQuestion.None")
        visible: skin.hostComponent.isEmpty
    }
}
