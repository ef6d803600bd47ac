import QtQuick
import Varn.Components
import App.QuestionBars

/// A square that the row draws itself.
Skin {
    property VariationItemRenderer hostComponent
    property alias canvas: canvas

    implicitHeight: Guide.target
    implicitWidth: implicitHeight

    RowCanvas {
        id: canvas
        anchors.fill: parent
    }
}
