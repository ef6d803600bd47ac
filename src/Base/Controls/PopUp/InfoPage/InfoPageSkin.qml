import QtQuick
import Varn.Components
import App.InfoPages

/// A page of information on tablets and desktops.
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

    implicitHeight: Math.max(Guide.target, content.implicitHeight)
    implicitWidth: 600

    InfoPageContent {
        id: content
        onLinkActivated: link => skin.hostComponent.openAddress(link)
    }
}
