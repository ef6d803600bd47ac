import QtQuick
import Varn.Components
import App.Design
import App.Menus

/// The tiles beside one another, each with its own width. A school may offer neither exams nor flash cards:
/// then the student reads that the path is done.
Skin {
    id: skin
    property FinalStepView hostComponent
    property alias menuGroup: menuGroup
    readonly property bool isEmpty: menuGroup.dataProvider.length === 0

    implicitHeight: Guide.phone ? 546 : 446
    implicitWidth: Guide.phone ? 936 : 1024

    DataGroup {
        id: menuGroup
        anchors.left: parent.left
        anchors.right: parent.right
        layout: ListLayout {
            gap: Guide.phone ? Guide.space3 : Guide.space5
            horizontal: true
        }
    }
    Card {
        height: notice.height
        visible: skin.isEmpty
        width: parent.width

        EmptyNotice {
            id: notice
            info: Texts.get("GuidedResult.Step9FinishSubtitle")
            title: Texts.get("GuidedResult.FinishTitle")
            width: parent.width
        }
    }
}
