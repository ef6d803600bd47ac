import QtQuick
import Varn.Components

/// The ground on which the keys of one or more keyboards stand.
Rectangle {
    color: "#dce3e6"
    radius: Guide.controlCorner
}
