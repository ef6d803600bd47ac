import QtQuick
import Varn.Components

/// A count behind its mark.
Row {
    property alias count: count
    property alias mark: mark
    property alias result: mark.result

    spacing: Guide.space1 + 2

    ResultMark {
        id: mark
        spoken: ""
    }
    SpokenCount {
        id: count
        anchors.verticalCenter: mark.verticalCenter
        font.bold: true
        height: mark.height // the room around the letters is no part of the row
        result: mark.result
    }
}
