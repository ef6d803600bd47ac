import QtQuick
import Varn.Components
import App.Exam
import App.Scrollers

/// All questions of the exam as large buttons that share the room.
Skin {
    id: skin
    property alias buttonContainer: tiles
    property alias buttonContainerLayout: tiles
    property Component fctStateButton: Component {
        StateButton {
            height: tiles.tileHeight
            skinClass: "StateButtonRUZSkin"
            width: tiles.tileWidth
        }
    }
    property IndexBar hostComponent

    skinStates: "collapsed expanded"
    implicitHeight: 460
    implicitWidth: 900

    Scroller {
        anchors.fill: parent
        persistentBar: true

        Grid {
            id: tiles
            readonly property int rows_: Math.ceil(visibleChildren.length / columns)
            readonly property real tileHeight: Math.max(Guide.target,
                                                        Math.min(Guide.buttonHeight,
                                                                 (skin.height + spacing) / rows_ - spacing))
            readonly property real tileWidth: (width + spacing) / columns - spacing

            columns: 5
            spacing: Guide.space2
        }
    }
}
