import QtQuick
import Varn.Components
import App.InfoPages

/// A page of information. On a ground of its own it keeps clear of the edges.
Skin {
    id: skin
    property alias cntInfoPage: content
    property alias cntLinks: content.cntLinks
    property alias fctLink: content.fctLink
    property alias grpBody1: content.grpBody1
    property InfoPage hostComponent
    property alias imageDisplay: content.imageDisplay
    property alias lblImageReference: content.lblImageReference
    property alias lblTitle: content.lblTitle
    property alias rtxtBody1: content.rtxtBody1
    property alias rtxtBody2: content.rtxtBody2
    property alias rtxtFaqAndSupport: content.rtxtFaqAndSupport

    readonly property real padding: ground.visible ? Guide.space4 : 0
    property real topPadding: padding

    implicitHeight: Math.max(Guide.target, content.implicitHeight + topPadding + padding)
    implicitWidth: 600

    FillRectangle {
        id: ground
        anchors.left: parent.left
        anchors.right: parent.right
        fill: skin.hostComponent?.backgroundColor
        // It is painted also while it is hidden, and terms of use are as tall as many screens.
        height: fill === undefined ? 0 : parent.height
        radius: Guide.controlCorner
        visible: content.visible && fill !== undefined
    }
    InfoPageContent {
        id: content
        anchors.margins: skin.padding
        anchors.top: parent.top
        anchors.topMargin: skin.topPadding
        page: skin.hostComponent
    }
}
