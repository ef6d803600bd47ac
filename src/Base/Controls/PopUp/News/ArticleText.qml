import QtQuick
import Varn.Components
import App.Labels

/// A text that flows around the picture at its start.
RichText {
    id: article
    property alias picture: picture
    /// A web address was tapped.
    signal linkActivated(link: string)

    implicitHeight: Math.max(display.implicitHeight, picture.visible ? picture.height : 0)

    FailsafeImage {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: 2
        anchors.top: parent.top
        anchors.topMargin: Guide.space1
        height: implicitWidth > 0 ? width * implicitHeight / implicitWidth : 0
        radius: Guide.controlCorner
        visible: source !== undefined
        width: 258
        onHeightChanged: display.forceLayout()
        onVisibleChanged: display.forceLayout()
        onXChanged: display.forceLayout()
    }
    Label {
        id: display
        anchors.left: parent.left
        anchors.right: parent.right
        // The article need not be in the student's language, nor in its script.
        lineHeight: font.pixelSize * (Texts.rightToLeft ? 1.5 : 1.3)
        lineHeightMode: Text.FixedHeight
        linkColor: Theme.color.themeFill
        maximumLineCount: undefined // articles are long
        spoken: article.spokenText
        text: article.styledText
        textFormat: Text.StyledText
        wrapMode: Text.Wrap
        onLineLaidOut: line => {
            // The empty lines between paragraphs are lower.
            if (line.implicitWidth === 0)
                line.height /= 2
            if (!picture.visible || picture.height === 0 || line.y >= picture.y + picture.height)
                return
            const room = picture.width + 2 + 15
            line.width = width - room
            if (!Texts.rightToLeft)
                line.x = room
        }
        onLinkActivated: link => article.linkActivated(link)

        TextLinks { model: article.links }
    }
}
