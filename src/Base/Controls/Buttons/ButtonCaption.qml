import QtQuick
import Varn.Components

/// The text in the middle of a button. Without room it takes more lines and smaller letters before it is cut off.
Label {
    readonly property bool isTooLong: width > 0 && implicitWidth > width

    elide: Text.ElideRight
    font.bold: true
    horizontalAlignment: Text.AlignHCenter
    minimumPixelSize: 10
    onIsTooLongChanged: {
        // To look for the right size takes several times as long as to make a button, and few need it.
        fontSizeMode = Text.Fit
        bottomPadding = Guide.space1
        topPadding = Guide.space1
        wrapMode = Text.WordWrap
    }
}
