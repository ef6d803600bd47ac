import QtQuick
import Varn.Components

/// Holds one control that is drawn in the sizes of phones everywhere.
Item {
    id: frame
    default property alias control: holder.data

    implicitHeight: (holder.children[0]?.implicitHeight ?? 0) * holder.scale
    implicitWidth: (holder.children[0]?.implicitWidth ?? 0) * holder.scale

    Item {
        id: holder
        height: frame.height / scale
        scale: Guide.phone ? 1 : 0.75
        transformOrigin: Item.TopLeft
        width: frame.width / scale
    }
}
