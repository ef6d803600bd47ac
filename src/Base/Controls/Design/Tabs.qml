import QtQuick
import QtQuick.Layouts
import Varn.Components

/// A trough of Tabs' buttons, which share its width: `Tabs { Tab { id: inbox } Tab { id: outbox } }`.
Rectangle {
    default property alias tabs: row.data

    color: Theme.color.toolButtonBackgroundFill
    implicitHeight: Guide.phone ? 64 : 44
    implicitWidth: 3 * Guide.target * row.children.length
    radius: Guide.controlCorner

    RowLayout {
        id: row
        anchors.fill: parent
        spacing: 0
    }
}
