import QtQuick
import Varn.Components

/// A line between two rows of a list.
Rectangle {
    color: Theme.color.themeFill
    radius: Math.min(height, width) / 2
}
