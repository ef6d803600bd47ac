import QtQuick
import Varn.Components
import App.Settings

/// The settings on phones.
Skin {
    property alias btnChangeCZVLicenseClasses: rows.btnChangeCZVLicenseClasses
    property alias btnChangeHaulmarkLicenseClasses: rows.btnChangeHaulmarkLicenseClasses
    property alias btnDeleteAccount: rows.btnDeleteAccount
    property alias btnMediaCache: rows.btnMediaCache
    property alias btnMediaCacheInfo: rows.btnMediaCacheInfo
    property alias btnNativeVideoInfo: rows.btnNativeVideoInfo
    property alias btnQuestionMaterialUpgrade: rows.btnQuestionMaterialUpgrade
    property alias btnResetStatusContainer: rows.btnResetStatusContainer
    property alias btnStreamingQuestionVideoInfo: rows.btnStreamingQuestionVideoInfo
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
    implicitWidth: 960

    SettingRows {
        id: rows
        width: parent.width
    }
}
