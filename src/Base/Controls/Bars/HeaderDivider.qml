import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design

/// Parts two neighbours of the header's row.
VDividingRule {
    Layout.alignment: Qt.AlignVCenter
    Layout.leftMargin: Guide.space3
    Layout.preferredHeight: Guide.phone ? 44 : 32
    Layout.rightMargin: Guide.space3
}
