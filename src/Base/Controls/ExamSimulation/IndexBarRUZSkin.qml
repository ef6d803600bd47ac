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
            id: cell
            // Six rows fit on the screen.
            height: Guide.phone ? 66 : 56
            skinClass: "StateButtonRUZSkin"
            width: ((cell.parent?.width ?? 0) + Guide.space2) / 5 - Guide.space2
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
            columns: 5
            spacing: Guide.space2
        }
    }
}
