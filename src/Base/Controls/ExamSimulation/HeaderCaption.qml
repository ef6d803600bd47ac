import QtQuick
import Varn.Components

/// The upper of two lines in the header of an exam. Tall scripts would push the other one out of it.
Label {
    color: Theme.color.tileFontColor
    height: Guide.phone ? 24 : 18
    verticalAlignment: Text.AlignVCenter
}
