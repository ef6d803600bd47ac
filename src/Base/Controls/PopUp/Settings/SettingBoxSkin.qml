import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Settings

/// The settings on tablets and desktops, with a choice of backgrounds.
SettingRows {
    id: rows
    property alias backgroundScroller: strip
    property alias backgroundSelectionControl: backgroundRow
    property alias btnScrollBackgroundBack: back
    property alias btnScrollBackgroundForward: forward
    property alias dgBackgroundSelection: backgrounds
    property alias divScrollBack: dividerBack
    property alias divScrollForward: dividerForward

    implicitWidth: 790

    component Arrow: IconButton {
        anchors.verticalCenter: parent.verticalCenter
        skinClass: "ScrollArrowSkin"
    }

    additionalRows: SettingElement {
        id: backgroundRow
        iconSource: "iconPic"
        label: Texts.get("Setting.Background")
        width: rows.width

        settingControl: Row {
            spacing: Guide.space1

            Arrow {
                id: back
                accessibleName: Texts.get("Access.Previous")
                iconSource: "iconScrollBack"
            }
            VDividingRule {
                id: dividerBack
                height: strip.height
            }
            Flickable {
                id: strip
                boundsBehavior: Flickable.StopAtBounds
                clip: true
                contentHeight: height
                contentWidth: backgrounds.width
                flickableDirection: Flickable.HorizontalFlick
                height: 58
                // Seven thumbnails, or all where that takes no more than the arrows.
                width: back.shown ? 7 * 58 : contentWidth

                DataGroup {
                    id: backgrounds
                    height: strip.height
                    layout: ListLayout { horizontal: true }
                    width: implicitWidth
                }
            }
            VDividingRule {
                id: dividerForward
                height: strip.height
            }
            Arrow {
                id: forward
                accessibleName: Texts.get("Command.Next")
                iconSource: "iconScrollForward"
            }
        }
    }
}
