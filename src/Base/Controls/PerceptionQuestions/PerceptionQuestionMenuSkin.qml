import QtQuick
import Varn.Components
import App.Design
import App.Trainers

/// The questions' pictures.
Skin {
    id: skin
    property alias dgPerceptionQuestions: questions
    property PerceptionQuestionMenu hostComponent

    implicitHeight: 358
    implicitWidth: 992

    TileScroller {
        anchors.fill: parent
        memory: "PerceptionQuestionMenu"

        DataGroup {
            id: questions
            itemRenderer: "PerceptionQuestionMenuItemRenderer"
            layout: TileLayout { group: questions }
        }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        title: Texts.get(skin.hostComponent.hasFailed ? "InfoPage.NotLoaded" : "PerceptionQuestion.None")
        visible: skin.hostComponent.isEmpty || skin.hostComponent.hasFailed
    }
}
