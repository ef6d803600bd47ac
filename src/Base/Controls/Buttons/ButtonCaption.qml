import QtQuick
import Varn.Components

/// The text in the middle of a button. Without room it takes more lines and smaller letters before it is cut off.
Label {
    readonly property bool isTooLong: width > 0 && implicitWidth > width

    /// To look for the right size takes several times as long as to make a button, and few need it.
    function fit() {
        bottomPadding = Guide.space1
        fontSizeMode = Text.Fit
        topPadding = Guide.space1
        wrapMode = Text.WordWrap
    }

    elide: Text.ElideRight
    font.bold: true
    horizontalAlignment: Text.AlignHCenter
    minimumPixelSize: 10
    onIsTooLongChanged: Qt.callLater(fit)
}
