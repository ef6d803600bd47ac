import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Settings

/// The settings on tablets and desktops, with a choice of backgrounds.
Skin {
    property alias backgroundScroller: strip
    property alias backgroundSelectionControl: backgroundRow
    property alias btnChangeCZVLicenseClasses: rows.btnChangeCZVLicenseClasses
    property alias btnChangeHaulmarkLicenseClasses: rows.btnChangeHaulmarkLicenseClasses
    property alias btnDeleteAccount: rows.btnDeleteAccount
    property alias btnMediaCache: rows.btnMediaCache
    property alias btnMediaCacheInfo: rows.btnMediaCacheInfo
    property alias btnNativeVideoInfo: rows.btnNativeVideoInfo
    property alias btnQuestionMaterialUpgrade: rows.btnQuestionMaterialUpgrade
    property alias btnResetStatusContainer: rows.btnResetStatusContainer
    property alias btnScrollBackgroundBack: back
    property alias btnScrollBackgroundForward: forward
    property alias btnStreamingQuestionVideoInfo: rows.btnStreamingQuestionVideoInfo
    property alias dgBackgroundSelection: backgrounds
    property alias divScrollBack: dividerBack
    property alias divScrollForward: dividerForward
    property alias extendedAdditionalTrainingButton: rows.extendedAdditionalTrainingButton
    property alias extendedAdditionalTrainingControl: rows.extendedAdditionalTrainingControl
    property alias grpMediaCache: rows.grpMediaCache
    property alias grpOfflineModeInfo: rows.grpOfflineModeInfo
    property SettingBox hostComponent
    property alias nativeVideoButton: rows.nativeVideoButton
    property alias nativeVideoControl: rows.nativeVideoControl
    property alias streamingQuestionVideoButton: rows.streamingQuestionVideoButton
    property alias streamingQuestionVideoControl: rows.streamingQuestionVideoControl
    property alias volumeControl: rows.volumeControl
    property alias volumeSlider: rows.volumeSlider

    implicitHeight: rows.implicitHeight
    implicitWidth: 790

    component Arrow: IconButton {
        anchors.verticalCenter: parent.verticalCenter
        skinClass: "ScrollArrowSkin"
    }

    SettingRows {
        id: rows
        width: parent.width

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
}
