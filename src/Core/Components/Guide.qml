pragma Singleton
import QtQml

/// The measures of all screens, in design units. A phone's unit is about half as large in the hand.
QtObject {
    property bool phone: false

    // Type.
    readonly property int figureText: phone ? 38 : 28
    readonly property int titleText: phone ? 28 : 20
    readonly property int headingText: phone ? 28 : 18
    readonly property int bodyText: phone ? 26 : 16
    readonly property int labelText: phone ? 22 : 14
    readonly property int captionText: phone ? 20 : 13

    // Space.
    readonly property int space1: 4
    readonly property int space2: 8
    readonly property int space3: 12
    readonly property int space4: 16
    readonly property int space5: 20
    readonly property int space6: 24
    readonly property int space7: 32
    readonly property int margin: phone ? 12 : 20
    readonly property int cardPadding: 16
    readonly property int boxPadding: 24
    readonly property int targetGap: 6

    // Corners and lines.
    readonly property int cardCorner: phone ? 20 : 16
    readonly property int controlCorner: phone ? 14 : 10
    readonly property int markCorner: phone ? 8 : 6
    readonly property int line: phone ? 2 : 1
    readonly property int strongLine: phone ? 3 : 2
    readonly property int focusLine: 3
    readonly property int focusGap: 2

    // Icons.
    readonly property int markIcon: phone ? 30 : 20
    readonly property int menuIcon: phone ? 40 : 24
    readonly property int icon: phone ? 40 : 28
    readonly property int commandIcon: phone ? 44 : 32
    readonly property int iconPlate: phone ? 60 : 44

    // What a finger must hit.
    readonly property int target: phone ? 60 : 44
    readonly property int buttonHeight: phone ? 76 : 48
    readonly property int commandHeight: phone ? 76 : 56
}
