import QtQuick
import Varn.Components
import App.Labels

/// The solution on phones.
Skin {
    property ScrollableRichText hostComponent
    property alias richText: box.richText

    implicitHeight: box.implicitHeight
    implicitWidth: box.implicitWidth

    SolutionBox { id: box }
}
