import QtQuick
import Varn.Components
import App.InfoPages
import App.Labels

/// A text of a page of information, whose links open outside the app.
ShrinkingRichText {
    id: text
    required property InfoPage page

    color: page?.fontColor ?? Theme.color.tileDarkFontColor
    font.pixelSize: page?.fontSize ?? Guide.bodyText
    onLinkActivated: link => page.openAddress(link)

    TextLinks {
        model: text.links
        parent: text.display
    }
}
