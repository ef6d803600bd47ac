import Varn.Components

/// Five tiles a row, four on phones; those of the last row are no wider.
FlowLayout {
    required property DataGroup group
    readonly property int tilesInRow: Guide.phone ? 4 : 5

    columnWidth: Math.floor((group.width - (tilesInRow - 1) * horizontalGap) / tilesInRow)
    horizontalGap: Guide.space3
    verticalGap: Guide.space3
}
