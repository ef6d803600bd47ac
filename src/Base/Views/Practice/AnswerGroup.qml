import QtQuick
import Varn.Components

/// The answers of a question, one below the other.
Column {
    /// At their full size, phones show no more than three answers at once.
    readonly property bool isCrowded: Guide.phone && visibleChildren.length > 3
    property bool isJudged: false
    property bool isLocked: false

    spacing: Guide.targetGap
    width: parent.width
}
