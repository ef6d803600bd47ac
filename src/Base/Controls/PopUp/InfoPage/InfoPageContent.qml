import QtQuick
import Varn.Components
import App.InfoPages
import App.Labels

/// The column of a page of information: title, a picture beside the first text, the second text, links.
Column {
    id: content
    property alias cntLinks: links
    property Component fctLink: Component { InfoPageLink { width: parent?.width ?? 0 } }
    property alias grpBody1: group1
    property alias imageDisplay: image
    property alias lblImageReference: imageReference
    property alias lblTitle: title
    property alias rtxtBody1: body1
    property alias rtxtBody2: body2
    property alias rtxtFaqAndSupport: faqAndSupport
    required property InfoPage page

    anchors.left: parent.left
    anchors.right: parent.right
    spacing: Guide.space4

    Label {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        color: content.page?.fontColor ?? Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
        wrapMode: Text.Wrap
    }
    Item {
        id: group1
        /// The text stands below the picture where both have no room side by side.
        readonly property bool isNarrow: image.visible && width < 480

        anchors.left: parent.left
        anchors.right: parent.right
        height: Math.max(image.visible ? image.height : 0, body1.visible ? body1.y + body1.height : 0)

        FailsafeImage {
            id: image
            anchors.left: parent.left
            height: width * 3 / 4
            radius: Guide.controlCorner
            width: group1.isNarrow ? 200 : Math.min(360, parent.width * 0.4)
        }
        PageText {
            id: body1
            anchors.left: image.visible && !group1.isNarrow ? image.right : parent.left
            anchors.leftMargin: image.visible && !group1.isNarrow ? Guide.space4 : 0
            anchors.right: parent.right
            page: content.page
            y: group1.isNarrow ? image.height + Guide.space3 : 0
        }
    }
    PageText {
        id: body2
        anchors.left: parent.left
        anchors.right: parent.right
        page: content.page
    }
    PageText {
        id: faqAndSupport
        anchors.left: parent.left
        anchors.right: parent.right
        page: content.page
        underlinesLinks: false
    }
    Label {
        id: imageReference
        anchors.left: parent.left
        anchors.right: parent.right
        color: content.page?.fontColor ?? Theme.color.tileFontColor
        font.pixelSize: Guide.captionText
        wrapMode: Text.Wrap
    }
    Column {
        id: links
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space2
    }
}
