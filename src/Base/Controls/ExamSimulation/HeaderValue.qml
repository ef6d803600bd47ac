import QtQuick
import Varn.Components

/// The lower of two lines in the header of an exam.
Label {
    color: Theme.color.tileHeaderFontColor
    font.bold: true
    height: Guide.phone ? 32 : 24
    verticalAlignment: Text.AlignVCenter
}
