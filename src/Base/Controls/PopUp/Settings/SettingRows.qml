import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Design
import App.FormControls
import App.Settings

/// All settings and commands below one another, and at the end a notice for those who are offline: the skins of the
/// settings, which may add rows of their own.
Skin {
    id: rows
    property alias additionalRows: settings.data
    property alias btnChangeCZVLicenseClasses: changeQualification
    property alias btnChangeHaulmarkLicenseClasses: changeClass
    property alias btnDeleteAccount: deleteAccount
    property alias btnMediaCache: mediaCache
    property alias btnMediaCacheInfo: mediaCacheInfo
    property alias btnNativeVideoInfo: nativeVideoInfo
    property alias btnQuestionMaterialUpgrade: upgrade
    property alias btnResetStatusContainer: reset
    property alias btnStreamingQuestionVideoInfo: streamingInfo
    property alias extendedAdditionalTrainingButton: extendedTraining
    property alias extendedAdditionalTrainingControl: extendedTrainingRow
    property alias grpMediaCache: mediaCacheGroup
    property alias grpOfflineModeInfo: offlineNotice
    property SettingBox hostComponent
    property alias nativeVideoButton: nativeVideo
    property alias nativeVideoControl: nativeVideoRow
    property alias streamingQuestionVideoButton: streaming
    property alias streamingQuestionVideoControl: streamingRow
    property alias volumeControl: volumeRow
    property alias volumeSlider: volume

    readonly property int commandCount: mediaCacheGroup.visible
        + [upgrade, reset, changeClass, changeQualification, deleteAccount].filter(command => command.shown).length
    readonly property int columns: Guide.phone || commandCount < 3 ? 2 : 3
    readonly property real buttonWidth: (width - 2 * Guide.cardPadding - (columns - 1) * Guide.space3) / columns

    implicitHeight: content.height

    component SettingCommand: SettingButton { height: Guide.phone ? 72 : 52 }

    Column {
        id: content
        width: parent.width

        EmptyNotice {
            title: Texts.get("Setting.None")
            visible: rows.commandCount === 0 && settings.height === 0 && !offlineNotice.visible
            width: parent.width
        }
        Column {
            id: settings
            width: parent.width

            SettingElement {
                id: volumeRow
                iconSource: "iconVolumeHigh"
                label: Texts.get("Access.Volume")
                width: parent.width

                settingControl: Row {
                    spacing: Guide.space3

                    SWFSymbol {
                        anchors.verticalCenter: parent.verticalCenter
                        fill: Theme.color.toolButtonIconFill
                        height: Guide.menuIcon
                        source: "iconVolumeLow"
                        width: height
                    }
                    HSlider {
                        id: volume
                        accessibleName: Texts.get("Access.Volume")
                        width: Guide.phone ? 380 : 300
                    }
                    SWFSymbol {
                        anchors.verticalCenter: parent.verticalCenter
                        fill: Theme.color.toolButtonIconFill
                        height: Guide.menuIcon
                        source: "iconVolumeHigh"
                        width: height
                    }
                }
            }
            SettingElement {
                id: extendedTrainingRow
                iconSource: "iconExtendedAdditionalTraining"
                label: Texts.get("Setting.ExtendedAdditionalTraining")
                width: parent.width

                settingControl: ToggleButton {
                    id: extendedTraining
                    accessibleName: extendedTrainingRow.label
                }
            }
            SettingElement {
                id: nativeVideoRow
                iconSource: "iconPlayVideo"
                label: Texts.get("Setting.NativeVideo")
                width: parent.width

                settingControl: Row {
                    spacing: Guide.space3

                    ToggleButton {
                        id: nativeVideo
                        accessibleName: nativeVideoRow.label
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    InfoButton {
                        id: nativeVideoInfo
                        accessibleName: Texts.get("MessageBox.Information")
                    }
                }
            }
            SettingElement {
                id: streamingRow
                iconSource: "iconVideo"
                label: Texts.get("Setting.StreamingQuestionVideo")
                width: parent.width

                settingControl: Row {
                    spacing: Guide.space3

                    ToggleButton {
                        id: streaming
                        accessibleName: streamingRow.label
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    InfoButton {
                        id: streamingInfo
                        accessibleName: Texts.get("MessageBox.Information")
                    }
                }
            }
        }
        Flow {
            padding: Guide.cardPadding
            spacing: Guide.space3
            width: parent.width

            SettingCommand {
                id: upgrade
                iconSource: "iconNew"
                label: Texts.get("Setting.QuestionMaterialUpgrade")
                width: rows.buttonWidth
            }
            Row {
                id: mediaCacheGroup
                spacing: Guide.space1

                SettingCommand {
                    id: mediaCache
                    iconSource: "iconDownload"
                    label: Texts.get("Setting.MediaCache")
                    width: rows.buttonWidth - mediaCacheInfo.width - Guide.space1
                }
                InfoButton {
                    id: mediaCacheInfo
                    accessibleName: Texts.get("MessageBox.Information")
                    anchors.verticalCenter: parent.verticalCenter
                }
            }
            SettingCommand {
                id: reset
                destroys: true
                iconSource: "iconTrash"
                label: Texts.get("Setting.ResetStatus")
                width: rows.buttonWidth
            }
            SettingCommand {
                id: changeClass
                width: rows.buttonWidth
            }
            SettingCommand {
                id: changeQualification
                width: rows.buttonWidth
            }
            SettingCommand {
                id: deleteAccount
                destroys: true
                iconSource: "iconTrash"
                label: Texts.get("Setting.DeleteAccount")
                width: rows.buttonWidth
            }
        }
        Item {
            id: offlineNotice
            height: notice.height + Guide.cardPadding
            width: parent.width

            NotificationBar {
                id: notice
                anchors.left: parent.left
                anchors.leftMargin: Guide.cardPadding
                anchors.right: parent.right
                anchors.rightMargin: Guide.cardPadding
                iconSource: "iconOfflineIndicator"
                showActionButton: false
                text: Texts.get("Setting.Offline")
            }
        }
    }
}
