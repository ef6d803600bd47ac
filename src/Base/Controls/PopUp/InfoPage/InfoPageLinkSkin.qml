import QtQuick
import Varn.Components
import App.InfoPages

/// A link between pages of information.
PushSkin {
    id: skin
    property InfoPageLink hostComponent
    property alias iconMask: row.iconMask
    property alias labelDisplay: row.labelDisplay

    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    LinkRow {
        id: row
        button: skin
    }
}
