import QtQuick
import Varn.Components
import App.Labels

/// Text in several formats that gets smaller until it fits. `font.pixelSize` is the size that it has where there
/// is room.
RichText {
    id: richText
    property alias color: display.color
    property alias contentWidth: display.contentWidth
    property alias display: display
    property alias effectiveHorizontalAlignment: display.effectiveHorizontalAlignment
    property alias font: display.font
    property alias horizontalAlignment: display.horizontalAlignment
    property alias lineHeight: display.lineHeight
    /// 0 is no limit.
    property alias maxDisplayedLines: shrinker.maxDisplayedLines
    property alias shrinking: shrinker.shrinking
    /// Without it a link stands out by its colour alone, and a text that is too long is not cut.
    property bool underlinesLinks: true
    property alias verticalAlignment: display.verticalAlignment
    /// A web address was tapped.
    signal linkActivated(link: string)

    implicitHeight: display.implicitHeight
    implicitWidth: display.implicitWidth

    Label {
        id: display
        anchors.fill: parent
        elide: Text.ElideRight
        linkColor: Theme.color.themeFill
        maximumLineCount: richText.maxDisplayedLines > 0 ? richText.maxDisplayedLines : 0x7FFFFFFF
        spoken: richText.spokenText
        text: richText.underlinesLinks
              ? richText.styledText
              : "<style>a { color: " + linkColor + "; text-decoration: none }</style>" + richText.styledText
        textFormat: richText.underlinesLinks ? Text.StyledText : Text.RichText
        verticalAlignment: Text.AlignTop
        wrapMode: Text.Wrap
        onLinkActivated: link => richText.linkActivated(link)

        TextShrinker { id: shrinker }
    }
}
