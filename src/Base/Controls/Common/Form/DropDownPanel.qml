import QtQuick
import Varn.Components
import App.FormControls
import App.Scrollers

/// The open part of a drop-down list: below its field, or above it where there is more room.
Item {
    id: panel
    /// A Loader in the list's skin holds the panel.
    readonly property TouchableDropDownList list: parent?.parent?.parent as TouchableDropDownList
    property alias dataGroup: group

    Item {
        id: window
        /// Where the field stands.
        property rect field
        readonly property real roomAbove: field.y - 2 * Guide.space2
        readonly property real roomBelow: height - field.y - field.height - 2 * Guide.space2
        readonly property bool opensAbove: group.height > roomBelow && roomAbove > roomBelow

        /// The screens are drawn in design units, and the window is not.
        function place() {
            const place = panel.list.mapToItem(parent, 0, 0, panel.list.width, panel.list.height)
            scale = place.width / panel.list.width
            field = Qt.rect(place.x / scale, place.y / scale, panel.list.width, panel.list.height)
            width = parent.width / scale
            height = parent.height / scale
        }

        LayoutMirroring.childrenInherit: true
        LayoutMirroring.enabled: Texts.rightToLeft
        parent: panel.Window.contentItem
        transformOrigin: Item.TopLeft
        z: 2 // over the pop-ups
        Component.onCompleted: place()

        Connections {
            target: window.parent
            // The screen takes its new size as well first.
            function onHeightChanged() { Qt.callLater(window.place) }
            function onWidthChanged() { Qt.callLater(window.place) }
        }
        OutsideArea {
            anchors.fill: parent
            onPressed: panel.list.closeDropDown()
        }
        DropShadow {
            anchors.fill: border
            blur: 28
            distance: 10
            radius: border.radius
            strength: 0.3
        }
        Rectangle {
            id: border
            border.color: Theme.color.themeFill
            border.width: Guide.strongLine
            color: Theme.color.tileHeaderBackgroundFill
            height: Math.min(group.height + 2 * Guide.space2,
                             window.opensAbove ? window.roomAbove : window.roomBelow)
            radius: Guide.controlCorner
            width: window.field.width
            x: window.field.x
            y: window.opensAbove ? window.field.y - Guide.space1 - height
                                 : window.field.y + window.field.height + Guide.space1

            Scroller {
                id: scroller
                anchors.fill: parent
                anchors.bottomMargin: Guide.space2
                anchors.leftMargin: Guide.space1
                anchors.rightMargin: Guide.space1
                anchors.topMargin: Guide.space2

                DataGroup {
                    id: group
                    itemRenderer: "DropDownItemRenderer"
                }
            }
        }
    }
}
