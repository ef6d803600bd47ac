import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Documents

/// The choices below one another.
Skin {
    id: skin
    property alias btnClose: abort
    property alias btnNo: no
    property alias btnYes: yes
    property DocumentsChangeBox hostComponent

    implicitHeight: choices.implicitHeight / hostComponent.scale
    implicitWidth: choices.implicitWidth / hostComponent.scale

    PhoneSized {
        host: skin.hostComponent

        Column {
            id: choices
            readonly property real buttonWidth: Math.max(Guide.phone ? 360 : 270, yes.implicitWidth, no.implicitWidth,
                                                         abort.implicitWidth)
            spacing: Guide.space3

            IconButton {
                id: yes
                iconScale: skin.hostComponent.yesIconScale
                iconSource: skin.hostComponent.yesIcon
                label: skin.hostComponent.yesText
                skinClass: "DocumentsChangeButtonSkin"
                width: choices.buttonWidth
            }
            IconButton {
                id: no
                iconScale: skin.hostComponent.noIconScale
                iconSource: skin.hostComponent.noIcon
                label: skin.hostComponent.noText
                skinClass: "DocumentsChangeButtonSkin"
                width: choices.buttonWidth
            }
            IconButton {
                id: abort
                iconScale: skin.hostComponent.abortIconScale
                iconSource: skin.hostComponent.abortIcon
                label: skin.hostComponent.abortText
                skinClass: "DocumentsChangeButtonSkin"
                width: choices.buttonWidth
            }
        }
    }
}
