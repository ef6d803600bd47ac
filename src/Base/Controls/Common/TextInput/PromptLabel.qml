import QtQuick
import Varn.Components

/// Says in an empty input what to type.
Label {
    color: Theme.color.toolButtonIconFill
    elide: Text.ElideRight
}
