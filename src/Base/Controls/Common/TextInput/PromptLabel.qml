import QtQuick
import Varn.Components

/// Says in an empty input what to type.
Label {
    color: Theme.color.toolButtonIconFill
    elide: Text.ElideRight
    // The caret stands before it, not on its first letter.
    leftPadding: Guide.space1
    rightPadding: Guide.space1
}
