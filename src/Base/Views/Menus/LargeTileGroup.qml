import QtQuick
import Varn.Components

/// Large tiles that share the width.
DataGroup {
    id: group
    property int columns: Guide.phone ? 3 : 2

    layout: FlowLayout {
        columns: group.columns
        horizontalGap: Guide.phone ? Guide.space3 : Guide.space4
        verticalGap: horizontalGap
    }
}
