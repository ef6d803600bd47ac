import QtQuick
import Varn.Components

/// The answers of a question, one below the other.
Column {
    property bool isJudged: false
    property bool isLocked: false

    spacing: Guide.targetGap
    width: parent.width
}
