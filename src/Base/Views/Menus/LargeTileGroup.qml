import QtQuick
import Varn.Components

/// Large tiles that share the width.
DataGroup {
    layout: FlowLayout {
        columns: Guide.phone ? 3 : 2
        horizontalGap: Guide.phone ? Guide.space3 : Guide.space4
        verticalGap: horizontalGap
    }
}
