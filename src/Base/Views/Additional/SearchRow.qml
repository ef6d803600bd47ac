import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.TextInputs

/// Where the student types what to search for, and starts it.
Item {
    property alias btnSearch: search
    property alias tiSearchTerm: term

    implicitHeight: (Guide.phone ? 72 : 52) + 2 * term.anchors.margins

    TextField {
        id: term
        anchors.left: parent.left
        anchors.margins: Guide.phone ? Guide.margin : Guide.cardPadding
        anchors.right: search.left
        anchors.rightMargin: Guide.space3
        anchors.top: parent.top
        height: Guide.phone ? 72 : 52
        inputMethodHints: Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
        prompt: Texts.get("QuestionSearch.Prompt")

        FieldSymbol { source: "dashboardMagnifier" }
    }
    ContinueDefaultButton {
        id: search
        anchors.right: parent.right
        anchors.rightMargin: term.anchors.margins
        anchors.top: term.top
        height: term.height
        label: Texts.get("QuestionSearch.Search")
        labelSize: Guide.bodyText
        width: Guide.phone ? 252 : 176
    }
    HDividingRule {
        anchors.bottom: parent.bottom
        width: parent.width
    }
}
