import QtQuick
import Varn.Components
import App.Buttons
import App.QuestionBars

/// A drawer at the lower edge of the screen: closed, it shows the tops of the numbers. It opens upwards.
Skin {
    id: skin
    property alias btnExpand: handle
    property alias clip: drawer
    property QuestionIndexSmartphoneBar hostComponent
    property alias indexGroup: row.indexGroup
    property alias scroller: row

    skinStates: "preview expanded"
    cornerRadius: Guide.controlCorner
    implicitHeight: 64
    implicitWidth: 412

    // Over everything beside it while it is open.
    Binding {
        property: "z"
        target: skin.hostComponent
        value: 1
        when: skin.on.expanded
    }
    OutsideArea {
        height: 4000
        visible: skin.on.expanded
        width: 4000
        x: -width / 2
        y: -height / 2

        onPressed: skin.hostComponent.expanded = false
    }
    Item {
        id: drawer
        anchors.bottom: parent.bottom
        clip: true
        height: skin.on.expanded ? handle.height + row.height : skin.height
        width: parent.width

        Behavior on height { NumberAnimation { duration: 240; easing.type: Easing.OutCubic } }

        Rectangle {
            color: Theme.color.toolButtonBackgroundFill
            height: parent.height + radius
            radius: skin.cornerRadius
            width: parent.width
        }
        QuestionIndexRow {
            id: row
            barHeight: 12
            enabled: skin.on.expanded
            height: 109
            itemRenderer: "QuestionIndexSmartphoneItemRenderer"
            width: parent.width
            y: handle.height
        }
        // Closed, the whole drawer opens it.
        IconButton {
            id: handle
            accessibleName: Texts.get("Access.AllQuestions")
            height: 42
            iconSource: skin.on.expanded ? "iconExpand" : "iconCollapse"
            skinClass: "ScrollArrowSkin"
            width: parent.width
        }
        MouseArea {
            height: row.height
            visible: !skin.on.expanded
            width: parent.width
            y: row.y

            onClicked: handle.click()
        }
    }
}
