import QtQuick
import Varn.Components

/// The columns that the captions and the rows of the exam result have in common.
Row {
    readonly property real countWidth: Guide.phone ? 118 : 120
    readonly property real figureWidth: Guide.phone ? 92 : 90
    readonly property real pointsWidth: Guide.phone ? 156 : 140
    readonly property real titleWidth: width - leftPadding - countWidth - 2 * figureWidth - pointsWidth
                                       - verdictWidth - Guide.cardPadding - 5 * spacing
    readonly property real verdictWidth: Guide.phone ? 250 : 294

    leftPadding: Guide.cardPadding
    // Where the row starts when it is mirrored
    rightPadding: leftPadding
    // Long captions fill their columns.
    spacing: Guide.space3
}
